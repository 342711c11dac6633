/*
 * Looks up cars by number plate: typed, read from an uploaded photo, or read from one taken with
 * the camera, and also leaves for the manual search. The shared setup signs a customer in and taps
 * through the menu to the number plate search, where each test starts. The photo tests answer the
 * browser's file chooser with a file that is named after the expected plate.
 */
import type { Page } from '@playwright/test';
import { seedIds } from '../backend/seeds/seedIds';
import { button, toast } from './controls';
import { expect, journey } from './journey';
import { startSignedIn } from './startSignedIn';

const { plates } = seedIds;

journey.beforeEach(async ({ page, backend }) => {
  // An init script takes effect at the next navigation, so it has to be registered before `goto`.
  await page.addInitScript(() => {
    globalThis.standInSettings = { permissions: { camera: 'granted' } };
  });
  await startSignedIn(page, backend);
  await page.goto('/');
  await button(page, 'Menu').tap();
  await button(page, 'Search by').tap();
  await button(page, 'Number Plate').tap();
});

const plateField = (page: Page) => page.getByLabel('Number plate', { exact: true });

journey('a number plate finds a car, after a choice of its variant', async ({ page, backend }) => {
  await plateField(page).focus();
  // Paste the plate with spaces. `fill` would ignore a `maxLength`, which could cut off its end.
  await page.keyboard.insertText(plates.severalVariants.toLowerCase().replace(/../g, '$& '));
  // The field has to undo the changes: a plate such as MH12AB1234 would be pasted as "mh 12 ab 12
  // 34 ", and must come out in capitals without spaces.
  await expect(plateField(page)).toHaveValue(plates.severalVariants);
  await plateField(page).press('Enter');
  await expect(page.getByText('Select the variant of your car (3)')).toBeVisible();
  await button(page, /D13A/).tap();
  await expect(button(page, 'Remove Maruti Suzuki Swift 1.3/Diesel')).toBeVisible();

  await button(page, 'SEARCH PARTS').tap();
  await expect(plateField(page)).toBeHidden();
  // Poll, because the request may reach the backend only after the field has disappeared.
  await expect.poll(() => backend.requests('/lookwell?vehicle=')).toHaveLength(1);
});

journey('a car is found by a photo of its number plate', async ({ page }) => {
  // Begin to wait before the taps, as an event that fires earlier would be missed. Don't await it
  // yet: the chooser opens only after the taps below.
  const dialog = page.waitForEvent('filechooser');
  await button(page, 'Find parts by number plate photo').tap();
  await button(page, 'UPLOAD PHOTO').tap();
  const photo = { name: `${plates.knownCar}.jpg`, mimeType: 'image/jpeg', buffer: Buffer.from('') };
  await (await dialog).setFiles(photo);
  await expect(toast(page, 'Number plate recognized')).toBeVisible();
  await expect(plateField(page)).toHaveValue(plates.knownCar);

  // The photo has only filled in the field. This tap looks up the car, and here no variant has to
  // be chosen first.
  await button(page, 'Search by number plate').tap();
  await expect(button(page, 'Remove Maruti Suzuki Swift 1.2/Petrol')).toBeVisible();
  await expect(button(page, 'SEARCH PARTS')).toBeVisible();
});

journey('the number plate is read from a photo taken with the camera', async ({ page }) => {
  await button(page, 'Find parts by number plate photo').tap();
  await button(page, 'TAKE PHOTO').tap();
  // The chooser is expected from the next tap, not from the one above, so it is early enough to
  // start waiting here.
  const dialog = page.waitForEvent('filechooser');
  await button(page, 'Take photo').tap();
  await (
    await dialog
  ).setFiles({
    name: `${plates.electricCar}.jpg`,
    mimeType: 'image/jpeg',
    buffer: Buffer.from(''),
  });
  await expect(plateField(page)).toHaveValue(plates.electricCar);
  await expect(button(page, 'Take photo')).toBeHidden();
});

journey('a car can be chosen manually instead of by number plate', async ({ page }) => {
  await button(page, 'Enter car details manually').tap();
  await expect(page.getByRole('dialog', { name: 'Search by Vehicle' })).toBeVisible();
});
