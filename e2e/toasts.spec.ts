import { expect, journey } from './journey';

journey.use({ webRoot: 'dist/gallery' });

journey('a toast raised again stays up for its full time', async ({ page }) => {
  await page.goto('/?page=messages');
  const toast = page.getByRole('alert');
  await page.getByRole('button', { name: 'SUCCESS' }).tap();
  await expect(toast).toHaveText('Product was added to the cart');
  await page.waitForTimeout(2500);
  await page.getByRole('button', { name: 'ERROR ABOVE BUTTONS' }).tap();
  await expect(toast).toHaveText('This PIN is unknown');
  await page.waitForTimeout(3000);
  await expect(toast).toHaveText('This PIN is unknown');
  await expect(toast).toBeEmpty();
});
