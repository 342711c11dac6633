import { expect, type Page } from '@playwright/test';
import { expectWell } from './expectWell';
import { lookAtScreen } from './lookAtScreen';

const ENTRIES = [
  'Orders',
  'Returns',
  'Documents',
  'Profile',
  'Wishlists',
  'Addresses',
  'Company/GST',
  'Garage',
  'Cart',
];

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();

/** Closes what is in front of the menu button, if anything is. */
async function uncoverMenu(page: Page) {
  const { controls } = await lookAtScreen(page);
  const find = (wanted: string) => controls.find(({ name }) => name === wanted);
  if (find('Menu')) return true;
  // A sheet that asks where she lives doesn't go before she has told it.
  const way = find('Close') ?? find('TRY AGAIN') ?? find('Pincode');
  if (way) await page.touchscreen.tap(way.x, way.y);
  else await page.keyboard.press('Escape');
  if (way?.isField) {
    await page.keyboard.insertText('682031');
    await page.keyboard.press('Enter');
  }
  return false;
}

async function openMenu(page: Page) {
  await expect(async () => {
    await expect.poll(() => uncoverMenu(page), { intervals: [300] }).toBe(true);
    await button(page, 'Menu').tap({ timeout: 5000 });
    await expect(page.getByRole('link', { name: 'Instagram' })).toBeInViewport({ timeout: 5000 });
  }).toPass({ timeout: 60_000 });
}

/** Once the backend is well, every page that the menu leads to shows what it is for. */
export async function reachEverything(page: Page) {
  await openMenu(page);
  const isGuest = await button(page, 'Sign In').isVisible();
  for (const name of isGuest ? ['Cart'] : ENTRIES) {
    // A link that she has opened before may still lead on, and closes the menu.
    await expect(async () => {
      await openMenu(page);
      await button(page, name).tap({ timeout: 5000 });
    }).toPass({ timeout: 90_000 });
    await expectWell(page);
    const retry = button(page, 'TRY AGAIN');
    if (await retry.isVisible()) await retry.tap();
    await expect(retry).toBeHidden();
  }
}
