/*
 * Drives the filter sheet of the catalogue in a browser, starting from a list of 64 results that
 * openOilFilters opens through a deep link. The tests hold the sheet to two ways of working:
 * values ticked or typed under its tabs wait for APPLY, while a category or a car takes effect as
 * soon as it is chosen. Outcomes are read from the result count, from the buttons that name the
 * active filters, and from the requests that the backend recorded.
 */
import type { Page } from '@playwright/test';
import type { BackendControl } from '../backend/BackendControl';
import { seedIds } from '../backend/seeds/seedIds';
import { openCatalogue, parts, results } from './catalogueSteps';
import { button } from './controls';
import { expect, journey } from './journey';
import { pickCar } from './pickCar';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });
/**
 * Callers anchor the pattern with ^ and leave its end open, so a label may carry more text after
 * the name. The pattern /./ matches whatever checkbox has a name.
 */
const value = (page: Page, name: RegExp) => page.getByRole('checkbox', { name });

/** Lists the 64 oil filters of all cars. */
async function openOilFilters(page: Page, backend: BackendControl) {
  await openCatalogue(page, backend, `/catalog/${seedIds.categories.lowest}-oil-filter/`);
  const question = page.getByRole('dialog', { name: 'Select your Car' });
  // The question about the car covers the list, so it has to be gone before the tests press
  // anything beneath it.
  await question.getByRole('button', { name: 'Close' }).tap();
  await expect(question).toBeHidden();
  await expect(results(page, 64)).toBeVisible();
}

journey('APPLY sets all chosen filters, and RESET removes them', async ({ page, backend }) => {
  await openOilFilters(page, backend);
  await button(page, 'FILTERS').tap();
  await expect(button(page, 'RESET')).toBeHidden();
  await tab(page, 'ORIGIN').tap();
  await value(page, /^Aftermarket/).tap();
  await tab(page, 'BRAND').tap();
  await page.getByPlaceholder('Filter Brand').fill('nair');
  // Waits until the typed text has narrowed the brands to one; before that, the tap could land on
  // a row that is about to move.
  await expect(value(page, /./)).toHaveCount(1);
  await value(page, /^Clenair/).tap();
  await tab(page, 'PRICE').tap();
  await page.getByLabel('Price from').fill('2000');
  // Leaving the tab and coming back shows that the rejected price is still reported, not just at
  // the moment of typing.
  await tab(page, 'BRAND').tap();
  await tab(page, 'PRICE').tap();
  await expect(page.getByText("Price 'from' can't be higher than price 'to'")).toBeVisible();
  await expect(button(page, 'APPLY')).toBeDisabled();
  await page.getByLabel('Price from').fill('120');
  await page.getByLabel('Price to').fill('900');
  await button(page, 'APPLY').tap();

  await expect(button(page, 'AFTERMARKET')).toBeVisible();
  await expect(button(page, 'CLENAIR')).toBeVisible();
  // allTextContents does not wait, and a loop over an empty list would pass without checking
  // anything.
  await expect(parts(page)).not.toHaveCount(0);
  for (const text of await parts(page).allTextContents()) {
    expect(text).toContain('Brand Clenair');
    // Takes the first rupee amount of the row: "₹1,250" gives "1,250", then 1250. A row without a
    // price gives NaN, which fails both comparisons.
    const price = Number(/₹([\d,]+)/.exec(text)?.[1]?.replace(',', ''));
    expect(price).toBeGreaterThanOrEqual(120);
    expect(price).toBeLessThanOrEqual(900);
  }

  await button(page, '₹120-₹900').tap();
  await expect(page.getByLabel('Price from')).toHaveValue('120');
  // RESET needs no APPLY after it. The category stays, as it came with the link and is not one of
  // the chosen values.
  await button(page, 'RESET').tap();
  await expect(results(page, 64)).toBeVisible();
  await expect(button(page, 'OIL FILTER')).toBeVisible();
  await expect(button(page, 'CLENAIR')).toBeHidden();
});

journey('closing the filters changes nothing', async ({ page, backend }) => {
  await openOilFilters(page, backend);
  // Opening the list has already requested parts. Without this, the empty array expected below
  // could not be met.
  await backend.forgetRequests();
  await button(page, 'FILTERS').tap();
  await tab(page, 'ORIGIN').tap();
  await value(page, /^OEM/).tap();
  await button(page, 'CLOSE').tap();
  await expect(results(page, 64)).toBeVisible();
  expect(await backend.requests('/catalog/part/list')).toEqual([]);

  // The failure lasts until behave(), so the sheet cannot recover before TRY AGAIN is pressed.
  await backend.misbehave({ path: '/catalog/aggregation/', status: 500 });
  await button(page, 'FILTERS').tap();
  await expect(page.getByText('Could not load data')).toBeVisible();
  await expect(button(page, 'APPLY')).toBeHidden();
  await backend.behave();
  await button(page, 'TRY AGAIN').tap();
  await tab(page, 'ORIGIN').tap();
  // The tick set before CLOSE was dropped, not kept for the next opening.
  await expect(value(page, /^OEM/)).not.toBeChecked();
});

journey('a chosen category or car applies at once, without APPLY', async ({ page, backend }) => {
  await openOilFilters(page, backend);
  await button(page, 'SELECT CAR').tap();
  await pickCar(page, { 'Car Maker': 'Maruti Suzuki', 'Model Line': 'Swift' });
  // The car is only half chosen here, and the sheet must still be open. The modification, picked
  // last, is what closes it.
  await expect(button(page, 'APPLY')).toBeVisible();
  await pickCar(page, { Year: '2019', Modification: /Petrol/ });
  await expect(button(page, /^MARUTI SUZUKI SWIFT/)).toBeVisible();
  await expect(results(page, 64)).toBeHidden();

  await button(page, 'OIL FILTER').tap();
  // Names are matched with their case, so this entry is not confused with the AIR FILTER button
  // that appears once it is chosen.
  await button(page, 'Air Filter').tap();
  await expect(button(page, 'AIR FILTER')).toBeVisible();
  await expect(button(page, /^MARUTI SUZUKI SWIFT/)).toBeVisible();

  // The sort order is set before the car is replaced, to show that a new car does not put it back
  // to the default.
  await button(page, 'SORT').tap();
  await page.getByRole('radio', { name: 'Price: Low to High' }).tap();
  await button(page, 'FILTERS').tap();
  await button(page, 'Maruti Suzuki 800 0.8 1987').tap();
  await expect(button(page, /^MARUTI SUZUKI 800/)).toBeVisible();
  await button(page, 'SORT').tap();
  await expect(page.getByRole('radio', { name: 'Price: Low to High' })).toBeChecked();
});
