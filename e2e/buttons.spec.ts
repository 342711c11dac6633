import { expect, journey } from './journey';
import { stopClock } from './stopClock';

journey.use({ webRoot: 'dist/gallery' });

journey.beforeEach(async ({ page }) => {
  await page.goto('/?page=buttons');
  await expect(page.getByRole('status')).toHaveText('Pressed 0 times');
  await stopClock(page);
});

for (const name of ['ADD TO CART', 'Any content']) {
  journey(`a double tap on "${name}" acts once`, async ({ page }) => {
    const button = page.getByRole('button', { name });
    await button.tap();
    await button.tap();
    await expect(page.getByRole('status')).toHaveText('Pressed 1 times');
    await page.clock.runFor(1000);
    await button.tap();
    await expect(page.getByRole('status')).toHaveText('Pressed 2 times');
  });
}

journey('a long press acts like a short one', async ({ page }) => {
  await page.getByRole('button', { name: 'ADD TO CART' }).click({ delay: 400 });
  await expect(page.getByRole('status')).toHaveText('Pressed 1 times');
});

journey('two quick presses of the Enter key act once', async ({ page }) => {
  await page.getByRole('button', { name: 'ADD TO CART' }).focus();
  await page.keyboard.press('Enter');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('status')).toHaveText('Pressed 1 times');
});

journey('a disabled or loading button takes no press', async ({ page }) => {
  for (const name of ['CHECKOUT', 'SAVING']) {
    const button = page.getByRole('button', { name });
    await expect(button).toBeDisabled();
    await button.tap({ force: true });
  }
  await expect(page.getByRole('status')).toHaveText('Pressed 0 times');
});
