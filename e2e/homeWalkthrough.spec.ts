import type { Page } from '@playwright/test';
import { expect, journey } from './journey';
import { startAsGuest } from './startAsGuest';
import { stopClock } from './stopClock';

journey.use({ hasSeenHomeTooltips: false });

journey.beforeEach(async ({ page }) => {
  await startAsGuest(page, { settings: { permissions: { notifications: 'granted' } } });
  await page.goto('/');
});

const tooltip = (page: Page, text: string | RegExp = /^Find parts by/) =>
  page.getByRole('dialog', { name: text });

const press = (page: Page, text: string, name: string) =>
  tooltip(page, text).getByRole('button', { name, exact: true }).tap();

/** Reloads the app, and waits far longer than a tooltip needs to appear. */
async function expectNoTooltip(page: Page) {
  await page.reload();
  await expect(page.getByRole('link', { name: 'Brake System' })).toBeVisible();
  await stopClock(page);
  await page.clock.runFor(5000);
  await expect(tooltip(page)).toBeHidden();
}

journey('a new customer is led through the ways to search, once', async ({ page }) => {
  // The second half of a double tap neither skips a tooltip nor hits what lies below.
  const next = tooltip(page, 'direct search').getByRole('button', { name: 'Next' });
  await next.tap({ trial: true });
  const { x, y } = await next.evaluate((element) => element.getBoundingClientRect());
  await page.touchscreen.tap(x + 10, y + 10);
  await page.touchscreen.tap(x + 10, y + 10);
  await expect(tooltip(page, 'CAR')).toBeVisible();

  // After a restart the walkthrough continues with the same tooltip.
  await page.reload();
  await press(page, 'CAR', 'Next');
  await press(page, 'PHOTO', 'Next');
  await press(page, 'NUMBER PLATE', 'Next');
  await expect(page.getByRole('link', { name: 'Brake System' })).toBeInViewport();
  await press(page, 'CATEGORY', 'OK');
  await expect(tooltip(page)).toBeHidden();
  await expectNoTooltip(page);
});

journey('a skipped walkthrough never appears again', async ({ page }) => {
  await press(page, 'direct search', 'Skip');
  await expect(tooltip(page)).toBeHidden();
  await expectNoTooltip(page);
});
