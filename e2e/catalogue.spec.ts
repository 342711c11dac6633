import { seedIds } from '../backend/seeds/seedIds';
import { openDeepLink, openCatalogue, parts, results } from './catalogueSteps';
import { button, goBackAgain } from './controls';
import { expect, journey } from './journey';

const { categories } = seedIds;
const LIST = '/catalog/part/list';

journey(
  'a list loads page by page, and keeps its scroll position while a part is open',
  async ({ page, backend }) => {
    const getRequestedPages = async () =>
      (await backend.requests(LIST)).map(({ path }) =>
        new URL(path, backend.url).searchParams.get('page[offset]'),
      );
    const scrollToTheEnd = async () => {
      await parts(page).last().hover();
      await page.mouse.wheel(0, 20_000);
    };
    await openCatalogue(page, backend, '/brands/21-clenair/');
    await expect(results(page, 93)).toBeVisible();

    await scrollToTheEnd();
    await expect.poll(getRequestedPages).toEqual(['1', '2']);
    await backend.misbehave({ path: LIST, status: 500, times: 1 });
    await scrollToTheEnd();
    await expect(button(page, 'Could not load data. Try again')).toBeVisible();
    await page.mouse.wheel(0, -3000);
    await scrollToTheEnd();
    await expect.poll(getRequestedPages).toEqual(['1', '2', '3', '3']);
    await expect(page.getByRole('progressbar')).toHaveCount(0);

    // Wait for the end of the scrolling, as a customer would before a tap.
    const waitForRest = () => page.waitForTimeout(500);
    await scrollToTheEnd();
    await waitForRest();
    const name = (await parts(page).last().textContent()) ?? '';
    const part = parts(page).filter({ hasText: name });
    await part.hover();
    await waitForRest();
    await part.tap();
    await expect(parts(page)).toHaveCount(0);
    const requestedPages = await getRequestedPages();
    await button(page, 'Back').tap();
    await expect(part).toBeInViewport();
    expect(await getRequestedPages()).toEqual(requestedPages);
  },
);

journey('sorting or filtering reloads a list from its first page', async ({ page, backend }) => {
  const prices = async () =>
    (await parts(page).allTextContents()).map((text) =>
      Number(/₹([\d,]+)/.exec(text)?.[1]?.replace(',', '')),
    );
  const requestsForPage = (number: number) => backend.requests(`offset%5D=${number}`);
  /** Scrolls to the second page, calls `change`, and expects the list to reload from the first page. */
  const changeFarDown = async (change: () => Promise<void>) => {
    await parts(page).last().hover();
    await page.mouse.wheel(0, 20_000);
    await expect.poll(() => requestsForPage(2)).not.toEqual([]);
    await backend.forgetRequests();
    await change();
    await expect.poll(() => requestsForPage(1)).toHaveLength(1);
  };
  await openCatalogue(page, backend, '/brands/39-city-auto-parts/');
  await expect(results(page, 190)).toBeVisible();

  await changeFarDown(async () => {
    await button(page, 'SORT').tap();
    await page.getByRole('radio', { name: 'Price: High to Low' }).tap();
  });
  await expect.poll(async () => (await prices())[0]).toBeGreaterThan(5000);
  const sortedPrices = await prices();
  expect(sortedPrices).toEqual(sortedPrices.toSorted((a, b) => b - a));

  const freeDelivery = page.getByRole('switch', { name: 'Only free delivery' });
  const fulfilled = page.getByRole('switch', { name: 'Only fulfilled by tarvel' });
  await changeFarDown(() => freeDelivery.tap());
  await expect(results(page, 190)).toBeHidden();
  await fulfilled.tap();
  await expect(freeDelivery).toBeChecked();
  await expect(fulfilled).toBeChecked();
  await expect(button(page, 'Free Delivery')).toHaveCount((await parts(page).count()) + 1);

  await freeDelivery.tap();
  await fulfilled.tap();
  await expect(results(page, 190)).toBeVisible();
  expect((await prices())[0]).toBe(sortedPrices[0]);
});

journey('Back restores an earlier catalogue with its filters', async ({ page, backend }) => {
  await openCatalogue(page, backend, '/brands/39-city-auto-parts/');
  await page.getByRole('switch', { name: 'Only free delivery' }).tap();
  await expect(results(page, 190)).toBeHidden();
  const count = await page.getByText(/results found/).textContent();

  await openDeepLink(page, backend, '/damaged_parts/');
  await expect(page.getByRole('heading', { name: 'Damaged Parts Catalog' })).toBeVisible();
  await expect(results(page, 41)).toBeVisible();
  await openDeepLink(page, backend, `/catalog/${categories.lowest}-oil-filter/m3-tata/`);
  await expect(button(page, 'OIL FILTER')).toBeVisible();

  await button(page, 'Back').tap();
  await expect(results(page, 41)).toBeVisible();
  await goBackAgain(page);
  await expect(page.getByText(count ?? '')).toBeVisible();
  await expect(page.getByRole('switch', { name: 'Only free delivery' })).toBeChecked();
  await expect(button(page, 'CITY AUTO PARTS')).toBeVisible();
});

journey('a partner’s category opens the partner’s site only once', async ({ page, backend }) => {
  const opened = () => page.evaluate(() => globalThis.standIns?.recorder.calls('links', 'open'));
  await openCatalogue(page, backend, '/brands/39-city-auto-parts/');
  await expect(results(page, 190)).toBeVisible();
  await openDeepLink(page, backend, `/catalog/${categories.redirected}-dash-camera/`);
  await expect(page.getByText(/redirected to our Partner site/)).toHaveCount(1);
  await page.getByRole('link', { name: 'press here' }).tap();
  await expect(page.getByText(/redirected to our Partner site/)).toHaveCount(0);
  expect(await opened()).toEqual([['https://partner.tarvel.example/dash-cameras']]);
  await button(page, 'Back').tap();
  await expect(results(page, 190)).toBeVisible();
  expect(await opened()).toHaveLength(1);
});
