/*
 * Chooses a car by hand or from the garage and follows it into service kits and the parts search.
 * openSearch leads to the form by way of the side menu, and pickCar fills it. The tests check when
 * the form keeps its car, when it forgets it, and that a kit's page follows a change of car.
 */
import type { Page } from '@playwright/test';
import { button } from './controls';
import { expect, journey } from './journey';
import { BOLERO, pickCar } from './pickCar';
import { startSignedIn } from './startSignedIn';

async function openSearch(page: Page) {
  await button(page, 'Menu').tap();
  await button(page, 'Search by').tap();
  await button(page, 'Car').tap();
}

journey('a car chosen in four steps can be used for kits and parts', async ({ page, backend }) => {
  await startSignedIn(page, backend);
  await page.goto('/');
  await openSearch(page);
  await pickCar(page, BOLERO);
  await button(page, 'SERVICE KIT').tap();
  // String names must match in full, so SERVICE KIT on the previous press did not also find this
  // button.
  await button(page, 'OEM SERVICE KIT').tap();
  await expect(page.getByText(/^Service Kit For Mahindra Bolero/)).toBeVisible();

  await openSearch(page);
  // Using the car for a kit leaves the form filled in.
  await expect(page.getByRole('combobox', { name: 'Modification' })).toHaveText(/1.5 DI AC/);
  await button(page, 'SEARCH PARTS').tap();
  await expect.poll(() => backend.requests('/lookwell?vehicle=')).toHaveLength(1);
  await button(page, 'Close').tap();
  await openSearch(page);
  // A field showing its own name is empty: after the parts search, the car is no longer kept.
  await expect(page.getByRole('combobox', { name: 'Car Maker' })).toHaveText('Car Maker');
});

journey('a service kit is shown for another car', async ({ page, backend }) => {
  await startSignedIn(page, backend);
  await page.goto('/');
  await button(page, 'Garage').tap();
  await button(page, /^Open service kit of Maruti Suzuki/)
    .first()
    .tap();
  await button(page, 'OEM SERVICE KIT').tap();

  await page.getByRole('link', { name: 'Change Car' }).tap();
  await button(page, 'Select your car manually').tap();
  await pickCar(page, BOLERO);
  await expect(page.getByText(/^Service Kit For Mahindra Bolero/)).toBeVisible();

  // The change is made a second time, now from the garage, to show that a car picked by hand can
  // be replaced as well.
  await page.getByRole('link', { name: 'Change Car' }).tap();
  await button(page, 'Select your car from My Garage').tap();
  await button(page, /^Select car /)
    .first()
    .tap();
  await expect(page.getByText(/^Service Kit For Maruti Suzuki 800/)).toBeVisible();
});
