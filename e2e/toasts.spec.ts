/*
 * Checks on the gallery build, with the page's clock stopped, that a new toast doesn't inherit the
 * remaining time of the one it replaces.
 */
import { expect, journey } from './journey';
import { stopClock } from './stopClock';

journey.use({ webRoot: 'dist/gallery' });

journey('a toast that replaces another one stays for its full time', async ({ page }) => {
  await page.goto('/?page=messages');
  // The page also shows message boxes.
  const toast = page.getByRole('alert').last();
  await expect(toast).toBeEmpty();
  await stopClock(page);
  await page.getByRole('button', { name: 'SUCCESS' }).tap();
  await expect(toast).toHaveText('Product was added to the cart');
  await page.clock.runFor(2500);
  await page.getByRole('button', { name: 'ERROR ABOVE BUTTONS' }).press('Enter');
  await expect(toast).toHaveText('This PIN is unknown');
  // This is 5500 ms after the first toast but 3000 ms after the second. At 4500 ms the second must
  // be gone.
  await page.clock.runFor(3000);
  await expect(toast).toHaveText('This PIN is unknown');
  await page.clock.runFor(1500);
  await expect(toast).toBeEmpty();
});
