/*
 * Walks through the home page as a guest, a returning visitor, a business customer and a signed-in
 * one. Saved data and backend failures are set up before the page loads, or before it is returned
 * to, because the sections depend on both. The checks then compare what is visible with the
 * requests that were made and with what the browser has stored.
 */
import type { Page } from '@playwright/test';
import { EMAILS } from '../backend/seeds/customers';
import { seedIds } from '../backend/seeds/seedIds';
import { button, screensSeen } from './controls';
import { expect, journey } from './journey';
import { startAsGuest } from './startAsGuest';
import { startSignedIn } from './startSignedIn';

const { parts, plates } = seedIds;

/**
 * Exact matching applies to the string names; Playwright ignores it for a regular expression,
 * which is why the article can be found by the beginning of its name.
 */
const link = (page: Page, name: string | RegExp) => page.getByRole('link', { name, exact: true });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const banner = (page: Page) => link(page, 'Offer 1 of 3');
const brakes = (page: Page) => link(page, 'Brake System');
const brand = (page: Page) => link(page, 'Hyundai');
const article = (page: Page) => link(page, /^Ready for the monsoon/);

/**
 * The doubled backslash is an escape for a single one in the storage key. The same key is read
 * back in the journey about viewed parts, so both must change together.
 */
const startWithViewed = (page: Page, partIds: number[]) =>
  startAsGuest(page, { saved: { 'mmkv.default\\recently_viewed_parts': partIds } });

journey(
  'the home page opens each linked screen, and keeps its scroll position on return',
  async ({ page, backend }) => {
    await startAsGuest(page);
    await page.goto('/');
    await expect(heading(page, 'Why Choose Aftermarket Products ?')).toBeVisible();
    await expect(heading(page, 'Recently Viewed')).toBeHidden();
    await expect(heading(page, 'Latest Ordered Parts')).toBeHidden();

    await banner(page).tap();
    await expect(page.getByText(/results found/)).toBeVisible();
    await button(page, 'Back').tap();
    await brand(page).tap();
    await expect(button(page, 'HYUNDAI')).toBeVisible();
    await button(page, 'Back').tap();
    await brakes(page).tap();
    await expect(link(page, 'Brake Pads')).toBeVisible();
    await button(page, 'Back').tap();

    // Scroll up again: Playwright may have scrolled down for the earlier taps.
    await page.getByLabel('Search', { exact: true }).scrollIntoViewIfNeeded();
    // The article has to be out of view first, or finding it in view after closing would prove
    // nothing about the kept position.
    await expect(article(page)).not.toBeInViewport();
    await article(page).tap();
    await button(page, 'Close').tap();
    await expect(article(page)).toBeInViewport();
    // Four screens were opened and left by now, yet there is one request of each kind, so coming
    // back must not load the page's content again.
    expect(await backend.requests('/cms/slider/')).toHaveLength(1);
    expect(await backend.requests('/cms/page/list')).toHaveLength(1);

    // A ratio of 1 means the whole tile. It is partly or fully out of view here, so the menu's
    // Categories entry has to scroll to it.
    await expect(brakes(page)).not.toBeInViewport({ ratio: 1 });
    await button(page, 'Menu').tap();
    await button(page, 'Search by').tap();
    await button(page, 'Categories').tap();
    await expect(brakes(page)).toBeInViewport({ ratio: 1 });
  },
);

journey('a returning customer sees the parts that were viewed last', async ({ page, backend }) => {
  // The id 99 stands for a part that the backend doesn't return. Three ids go in, two cards come
  // out, and the stored list loses the 99.
  await startWithViewed(page, [parts.soldInFours, 99, parts.ordinary]);
  // On a low screen the viewed parts start below its edge, and aren't requested yet.
  await page.setViewportSize({ width: 412, height: 600 });
  await page.goto('/');
  // Waiting for a brand shows that the page has loaded; without it, the empty request list below
  // could simply mean that nothing had started.
  await expect(brand(page)).toBeVisible();
  expect(await backend.requests('/part/list')).toEqual([]);

  await brand(page).scrollIntoViewIfNeeded();
  const cards = button(page, /₹/);
  await expect(cards).toHaveText([/Spark Plug/, /Front Brake Pad Set/]);
  const saved = () =>
    page.evaluate(() => localStorage.getItem('mmkv.default\\recently_viewed_parts'));
  expect(await saved()).toBe(JSON.stringify([parts.soldInFours, parts.ordinary]));

  await cards.last().tap();
  await expect(button(page, 'Back')).toBeVisible();
  // Opening the last card moves its part to the front: spark plug, brake pads becomes brake pads,
  // spark plug, with no duplicate left behind.
  expect(await saved()).toBe(JSON.stringify([parts.ordinary, parts.soldInFours]));
});

journey('a business customer sees the parts that were ordered last', async ({ page, backend }) => {
  await startSignedIn(page, backend, EMAILS.business);
  await page.goto('/');
  await expect(heading(page, 'Latest Ordered Parts')).toBeVisible();
  await expect(heading(page, 'Why Choose Aftermarket Products ?')).toBeHidden();
  await expect(page.getByText(/^Estimated Delivery: \d\d \w{3}'\d\d$/).first()).toBeVisible();

  await expect(page.getByText(/^There are \d+ items in your cart/)).toBeVisible();
  await button(page, 'Close the cart reminder').tap();
  await button(page, 'Open order #80417').tap();
  // The screen may be registered a little after the tap, so the record of seen screens is polled.
  await expect.poll(() => screensSeen(page)).toContain('OrderInfo');

  // The failure begins while the order is open. The section must then vanish on return, which
  // means that its items are requested again, and the reminder closed earlier must stay closed.
  await backend.misbehave({ path: '/active-order-items', status: 500 });
  await button(page, 'Back').tap();
  await expect(banner(page)).toBeVisible();
  await expect(heading(page, 'Latest Ordered Parts')).toBeHidden();
  await expect(page.getByText(/in your cart/)).toBeHidden();
});

journey('sections that can’t be loaded are hidden, the rest works', async ({ page, backend }) => {
  // The failures are set together, and the caller awaits them all, so no request of the next load
  // can slip through to a working endpoint.
  const failAll = () =>
    Promise.all(
      ['/cms/', '/category/list', '/brand/list', '/part/list'].map((path) =>
        backend.misbehave({ path, status: 500 }),
      ),
    );
  await startWithViewed(page, [parts.ordinary]);
  await failAll();
  await page.goto('/');
  // The failed load raises a message that has to be dismissed before the page is used.
  await button(page, 'OK').tap();
  // The category heading stays although its tiles are missing, unlike the headings of articles and
  // viewed parts, which go with their content.
  await expect(heading(page, 'Search by Category')).toBeVisible();
  await expect(heading(page, 'Articles & Reviews')).toBeHidden();
  await expect(heading(page, 'Recently Viewed')).toBeHidden();
  await expect(banner(page)).toBeHidden();
  await expect(brakes(page)).toBeHidden();

  await backend.behave();
  await page.reload();
  // This successful visit also fills the saved categories and brands that the next step relies on.
  for (const piece of [banner, brakes, brand, article]) await expect(piece(page)).toBeVisible();
  await expect(heading(page, 'Recently Viewed')).toBeVisible();

  // Categories and brands are saved from the last visit, so they appear although all requests fail.
  await failAll();
  await page.reload();
  await expect(heading(page, 'Articles & Reviews')).toBeHidden();
  await expect(banner(page)).toBeHidden();
  await expect(brand(page)).toBeVisible();
  await brakes(page).tap();
  await expect(button(page, 'Back')).toBeVisible();
});

journey('a search begins in the field or with a tile', async ({ page, backend }) => {
  await startSignedIn(page, backend);
  await page.goto('/');
  const field = page.getByRole('textbox', { name: 'Search' });
  // Three characters are one short of the minimum. The refusal must leave the text in the field,
  // so the customer can go on typing.
  await field.fill('oil');
  await field.press('Enter');
  await expect(page.getByText('Your search request can’t be shorter than 4 symbols')).toBeVisible();
  await button(page, 'OK').tap();
  await expect(field).toHaveValue('oil');
  // The double space is deliberate: the search still has to recognise Oil Filter as one item.
  await field.fill('oil  filter');
  await button(page, 'Search for parts').tap();
  const sheet = page.getByRole('dialog', { name: 'Search', exact: true });
  await expect(sheet.getByRole('button', { name: 'Remove Oil Filter' })).toBeVisible();
  await sheet.getByRole('button', { name: 'Close', exact: true }).tap();
  await expect(sheet).toBeHidden();
  // Focusing the field again offers the accepted search as a button.
  await field.focus();
  await expect(button(page, 'oil filter')).toBeVisible();
  await button(page, 'Hide').tap();

  // The number plate sheet keeps its result. Only the home page's tile resets it.
  const plate = page.getByLabel('Number plate', { exact: true });
  // Locators are looked up anew at each use, so this one serves three checks: present after the
  // search, present when the sheet is reached through Car, and gone when it is reached through the
  // tile.
  const found = button(page, /^Remove Maruti Suzuki Swift/);
  const plateSheet = page.getByRole('dialog', { name: 'Search by Number Plate' });
  await button(page, 'Number Plate').tap();
  await plate.fill(plates.knownCar);
  await plate.press('Enter');
  await expect(found).toBeVisible();
  await plateSheet.getByRole('button', { name: 'Close', exact: true }).tap();
  await expect(plateSheet).toBeHidden();
  await button(page, 'Car').tap();
  await button(page, 'Search by Number Plate').tap();
  await expect(found).toBeVisible();
  await plateSheet.getByRole('button', { name: 'Close', exact: true }).tap();
  await expect(plateSheet).toBeHidden();
  await button(page, 'Number Plate').tap();
  // Seeing the input first proves that the sheet is open, so the missing result isn't just a sheet
  // that hasn't appeared yet.
  await expect(plate).toBeVisible();
  await expect(found).toBeHidden();
});
