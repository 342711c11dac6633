/*
 * Tests the form fields and their lists on the gallery's forms page, which is served from a build
 * of its own.
 */
import { expect, journey } from './journey';

journey.use({ webRoot: 'dist/gallery' });

journey('a list of 500 opens at its chosen row and renders few others', async ({ page }) => {
  await page.goto('/?page=forms');
  const field = page.getByRole('combobox', { name: 'Model line' });
  await field.tap();
  await expect(page.getByRole('radio', { name: 'Model line 420' })).toBeInViewport();
  await expect(page.getByRole('radio', { name: 'Model line 417' })).toBeInViewport();
  // The list has 500 rows; staying below 60 shows that only those near the chosen one are
  // rendered.
  expect(await page.getByRole('radio').count()).toBeLessThan(60);

  await page.getByRole('radio', { name: 'Model line 422' }).tap();
  await expect(field).toHaveText('Model line 422');
});

journey('CHECK shows an error, which goes once the text is valid', async ({ page }) => {
  await page.goto('/?page=forms');
  const email = page.getByPlaceholder('Email', { exact: true });
  const line = page.getByText('Please enter a valid email address.');
  await email.fill('asha@mail');
  await page.getByRole('button', { name: 'CHECK' }).tap();
  await expect(line).toBeVisible();
  await email.pressSequentially('.in');
  await expect(line).toBeHidden();
});

journey('a popular car maker shows in both parts of its list', async ({ page }) => {
  await page.goto('/?page=forms');
  await page.getByRole('combobox', { name: 'Car maker' }).tap();
  // Once among the popular makers, once in the alphabetical part.
  await expect(page.getByRole('radio', { name: 'Hyundai' })).toHaveCount(2);
});
