import { seedIds } from '../backend/seeds/seedIds';
import { openDeepLink, openCatalogue, parts, results } from './catalogueSteps';
import { button, buyButton, tapUntil } from './controls';
import { expect, journey } from './journey';

const { categories, modifications } = seedIds;

const NO_PARTS = "We're sorry, there are no parts for this car in this category.";
const MAY_NOT_FIT = 'The parts below may not fit it.';
const FOR_OTHERS = `${NO_PARTS} ${MAY_NOT_FIT}`;
/** The facets that the shop returns for a search without results. */
const NO_FACETS = { category: null, car_maker: null, model_line: null, modification: null };

journey('if no parts fit the car, a notice says so in every search', async ({ page, backend }) => {
  // Earlier pages stay mounted below the current one: take the last notice.
  const notice = page.getByText(NO_PARTS).last();
  await backend.misbehave({ path: '/catalog/aggregation/', body: NO_FACETS });
  await openCatalogue(page, backend, '/catalog/3455-steering-shaft/20005-maruti_suzuki_alto-08/');
  await expect(notice).toContainText('continue search in the Original Catalogue');

  const sheet = page.getByRole('dialog', { name: 'Search', exact: true });
  await tapUntil(button(page, 'Search'), sheet);
  const field = sheet.getByRole('textbox', { name: 'Search' });
  await field.fill('maruti 800 1987 steering shaft');
  await field.press('Enter');
  await expect(sheet).toBeHidden();
  await expect(notice).toContainText('update the search conditions');
  await button(page, 'FILTERS').tap();
  await button(page, 'APPLY').tap();
  await expect(notice).toContainText('update the search conditions');

  await backend.behave();
  await openDeepLink(page, backend, '/catalog/3455-steering-shaft/');
  await button(page, /^Select car Maruti Suzuki Alto/).tap();
  await expect(notice).toContainText('continue search in the Original Catalogue');
});

journey('parts for other cars of the model line come with a notice', async ({ page, backend }) => {
  const { withoutOemCatalogue } = modifications;
  const path = `/catalog/3525-radiator/${withoutOemCatalogue}-maruti_suzuki_800-08/`;
  await openCatalogue(page, backend, path);
  await expect(page.getByText(FOR_OTHERS)).toBeVisible();
  await expect(page.getByText(/^Here is everything/)).toHaveCount(0);

  await parts(page).tap();
  await expect(parts(page)).toHaveCount(0);
  await button(page, 'Back').tap();
  await expect(page.getByText(FOR_OTHERS)).toBeVisible();

  // After a change of the filters, the chosen car is tried first again.
  await backend.forgetRequests();
  await button(page, 'FILTERS').tap();
  await button(page, 'APPLY').tap();
  await expect(page.getByText(FOR_OTHERS)).toBeVisible();
  const [list] = await backend.requests('/catalog/part/list');
  expect(decodeURIComponent(list?.path ?? '')).toContain(
    `filter[modification]=${withoutOemCatalogue}`,
  );
});

journey('parts for other makers come with a notice', async ({ page, backend }) => {
  await openCatalogue(page, backend, '/catalog/3337-glow-plug/m7-kia/');
  await expect(results(page, 12)).toBeVisible();
  await expect(page.getByText(FOR_OTHERS)).toBeVisible();
  await expect(button(page, 'SELECT CAR')).toBeVisible();

  // There are oil filters for this maker, but no damaged ones.
  await openDeepLink(
    page,
    backend,
    `/damaged_parts/${categories.lowest}-oil_filter/m1-maruti_suzuki/`,
  );
  const reason = "We're sorry, no parts for this car match your search.";
  await expect(page.getByText(`${reason} ${MAY_NOT_FIT}`)).toBeVisible();
});

journey('a part that fits every car is listed without a notice', async ({ page, backend }) => {
  const nothing = { items: null, list: { size: 0 } };
  await backend.misbehave({ path: '/catalog/part/list', body: nothing, times: 1 });
  const path = `/catalog/${categories.fittingEveryCar}-engine-oil/${modifications.swift}-maruti_suzuki_swift-13/`;
  await openCatalogue(page, backend, path);
  // The only result opens by itself.
  await expect(buyButton(page, 'ADD TO CART')).toBeVisible();
  await button(page, 'Back').tap();
  await expect(parts(page)).toHaveCount(1);
  await expect(page.getByText(NO_PARTS)).toHaveCount(0);
});
