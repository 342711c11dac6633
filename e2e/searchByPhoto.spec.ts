import type { FileChooser, Page } from '@playwright/test';
import { expect, journey } from './journey';
import { startSearch } from './searchSteps';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

async function upload(page: Page, name: string, size = 100) {
  const choosers: FileChooser[] = [];
  page.once('filechooser', (chooser) => choosers.push(chooser));
  // The button takes no press that comes within a second of the last one.
  await expect(async () => {
    await button(page, 'UPLOAD PHOTO').tap();
    expect(choosers).toHaveLength(1);
  }).toPass();
  const photo = { name, mimeType: 'image/jpeg', buffer: Buffer.alloc(size) };
  await choosers[0]?.setFiles(photo);
}

journey.beforeEach(({ page }) => startSearch(page, 'Photo'));

/** A toast lies over the buttons until it is touched. */
const dismissToast = (page: Page, text: RegExp) =>
  page.getByRole('alert').filter({ hasText: text }).last().tap();

journey('photos that tell nothing are followed by one that does', async ({ page, backend }) => {
  const tooltip = page.getByRole('dialog', {
    name: 'Upload a photo of the part from your gallery',
  });
  await tooltip.getByRole('button', { name: 'Next' }).tap();
  await button(page, 'OK').tap();

  await upload(page, 'large.jpg', 10 * 1024 * 1024 + 1);
  await dismissToast(page, /no bigger than 10MB/);
  expect(await backend.requests('/predict')).toEqual([]);

  await upload(page, 'nothing.jpg');
  const search = page.getByRole('dialog', { name: 'Search', exact: true });
  await expect(search.getByText('Search Examples')).toBeVisible();
  await dismissToast(page, /couldn’t recognize the image/);

  await upload(page, 'failing.jpg');
  await dismissToast(page, /couldn’t recognize the image/);

  await upload(page, 'slow-oil-filter.jpg');
  await expect(page.getByText('Uploading photo')).toBeVisible();
  await expect(button(page, 'Remove Oil Filter')).toBeVisible();
  await expect(search.getByRole('textbox', { name: 'Search' })).toHaveValue('Oil Filter');
});
