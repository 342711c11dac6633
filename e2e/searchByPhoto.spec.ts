/*
 * Checks that a photo which is too large, isn't recognized or fails leaves the user able to try
 * another, until one leads to a search for the part it shows.
 */
import type { Page } from '@playwright/test';
import { button, toast } from './controls';
import { expect, journey } from './journey';
import { pickFile } from './pickFile';
import { startSearch } from './searchSteps';

/**
 * The content is nothing but zeros, so uploads differ just in name and size.
 */
const upload = (page: Page, name: string, size = 100) =>
  pickFile(page, 'UPLOAD PHOTO', { name, mimeType: 'image/jpeg', buffer: Buffer.alloc(size) });

journey.beforeEach(({ page }) => startSearch(page, 'Photo'));

journey('after photos that aren’t recognized, another one succeeds', async ({ page, backend }) => {
  const tooltip = page.getByRole('dialog', {
    name: 'Upload a photo of the part from your gallery',
  });
  // The introduction has to be stepped through before the upload button is used.
  await tooltip.getByRole('button', { name: 'Next' }).tap();
  await button(page, 'OK').tap();

  // One byte above the limit: 10 × 1024 × 1024 + 1 = 10,485,761. The app must refuse it by itself,
  // so no request for a prediction may follow.
  await upload(page, 'large.jpg', 10 * 1024 * 1024 + 1);
  // A toast lies over the buttons until it is touched.
  await toast(page, /no bigger than 10MB/).tap();
  expect(await backend.requests('/predict')).toEqual([]);

  await upload(page, 'nothing.jpg');
  const search = page.getByRole('dialog', { name: 'Search', exact: true });
  await expect(search.getByText('Search Examples')).toBeVisible();
  await toast(page, /couldn’t recognize the image/).tap();

  await upload(page, 'failing.jpg');
  await toast(page, /couldn’t recognize the image/).tap();

  await upload(page, 'slow-oil-filter.jpg');
  await expect(page.getByText('Uploading photo')).toBeVisible();
  await expect(button(page, 'Remove Oil Filter')).toBeVisible();
  await expect(search.getByRole('textbox', { name: 'Search' })).toHaveValue('Oil Filter');
});
