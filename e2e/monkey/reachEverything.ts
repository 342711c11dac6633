import { expect, type Page } from '@playwright/test';
import { expectUsable } from './expectUsable';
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

/** Returns whether the menu button can be tapped. If not, closes what covers it. */
async function uncoverMenu(page: Page) {
  const { controls } = await lookAtScreen(page);
  const find = (wanted: string) => controls.find(({ name }) => name === wanted);
  if (find('Menu')) return true;
  // The sheet that asks for the PIN code stays open until one is entered.
  const control = find('Close') ?? find('TRY AGAIN') ?? find('Pincode');
  if (control) await page.touchscreen.tap(control.x, control.y);
  else await page.keyboard.press('Escape');
  if (control?.isField) {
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

/** Opens every page of the menu, and waits until it is loaded. The backend must be free of faults. */
export async function reachEverything(page: Page) {
  await openMenu(page);
  const isGuest = await button(page, 'Sign In').isVisible();
  for (const name of isGuest ? ['Cart'] : ENTRIES) {
    // Retry: a link that was opened before may only now open its screen, which closes the menu.
    await expect(async () => {
      await openMenu(page);
      await button(page, name).tap({ timeout: 5000 });
    }).toPass({ timeout: 90_000 });
    await expectUsable(page);
    const retry = button(page, 'TRY AGAIN');
    if (await retry.isVisible()) await retry.tap();
    await expect(retry).toBeHidden();
  }
}
