import { expect, journey } from './journey';

journey('the first screen shows what the backend answers', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByText('Maruti Suzuki')).toBeVisible();
});

journey('a failing backend shows a text, not a blank page', async ({ page, backend }) => {
  await backend.misbehave({ path: '/car-maker-list', status: 500 });
  await page.goto('/');
  await expect(page.getByText('Something went wrong. Please try again later.')).toBeVisible();
});

journey('on a wide window the app stands in a phone-sized column', async ({ page }) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await page.goto('/');
  const phone = page.locator('iframe');
  await expect(phone.contentFrame().getByText('Maruti Suzuki')).toBeVisible();
  expect((await phone.boundingBox())?.width).toBe(412);
});
