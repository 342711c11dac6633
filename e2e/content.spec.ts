/*
 * Reads the shop's policy pages inside the app, reached through the side menu by openPage. One
 * test covers layout, embedded content and links between pages; the other makes a page fail once
 * and opens it again.
 */
import type { Page } from '@playwright/test';
import { button, tapUntil } from './controls';
import { expect, journey } from './journey';
import { startAsGuest } from './startAsGuest';

const heading = (page: Page, name: string) => page.getByText(name, { exact: true });

async function openPage(page: Page, name: string) {
  await button(page, 'Menu').tap();
  await button(page, 'Legal & Others').tap();
  await button(page, name).tap();
}

journey('the shop’s policies are read inside the app', async ({ page }) => {
  await startAsGuest(page);
  await page.goto('/');
  await openPage(page, 'Return Policy');
  const cells = ['The part came damaged', '3', 'We do'];
  // Positions are compared because text alone would not reveal cells stacked on top of each other.
  // Equal y values leave one entry in the set, distinct x values leave three. Were all boxes
  // missing, the x check would fail with one entry.
  const places = await Promise.all(
    cells.map((text) => page.getByText(text, { exact: true }).first().boundingBox()),
  );
  // One row: side by side, at one height.
  expect(new Set(places.map((box) => box?.y)).size).toBe(1);
  expect(new Set(places.map((box) => box?.x)).size).toBe(cells.length);
  await expect(page.frameLocator('iframe').getByRole('heading')).toHaveText('Packing');

  await page.getByRole('link', { name: 'Buyers Policy' }).tap();
  await expect(heading(page, 'What we ask of you')).toBeVisible();
  await page.getByRole('link', { name: 'our people' }).tap();
  await expect(page.getByRole('heading', { name: 'Help & Support' })).toBeVisible();
  await button(page, 'Close').tap();
  await expect(button(page, 'Menu')).toBeVisible();
  // Close leaves the whole chain of linked pages, rather than stepping back to the first policy.
  await expect(page.getByText('The part came damaged')).toBeHidden();
});

journey('a page that fails to load closes, and opens on a retry', async ({ page, backend }) => {
  await startAsGuest(page);
  await page.goto('/');
  // Fails a single time, so the next opening succeeds without a call to behave().
  await backend.misbehave({ path: '/cms/page/investor', status: 500, times: 1 });
  await openPage(page, 'Investor Relations');
  await expect(page.getByText('The test asked for it')).toBeVisible();
  await expect(button(page, 'Menu')).toBeVisible();
  await button(page, 'Menu').tap();
  // The last column is beyond the edge of the screen.
  const table = page.getByText('Sellers', { exact: true });
  // The entry was pressed a moment ago and may still ignore presses, hence the repeats. The group
  // of legal pages is still unfolded, so it is not pressed again.
  await tapUntil(button(page, 'Investor Relations'), table);
  // Checked before scrolling, as the scroll proves nothing if the column was in view from the
  // start.
  await expect(table).not.toBeInViewport();
  await table.scrollIntoViewIfNeeded();
  await expect(table).toBeInViewport();
});
