/*
 * Tests the search sheet: searches by words, car, part number and voice, the questions that narrow
 * a search down, and what is kept after a failure. Each journey begins with the sheet open, as
 * `startSearch` runs before it. A search that ends in a list or a part closes the sheet, so a
 * further one needs `openSheet` before `search`. Questions and categories, in contrast, are
 * answered within the sheet.
 */
import type { Page } from '@playwright/test';
import { button, toast } from './controls';
import { expect, journey } from './journey';
import { searchBy, startSearch } from './searchSteps';

const sheet = (page: Page) => page.getByRole('dialog', { name: 'Search', exact: true });
/**
 * `exact` keeps a category apart from longer names that contain it.
 */
const choice = (page: Page, name: string) => sheet(page).getByRole('button', { name, exact: true });
/** A category above the present one. */
const breadcrumb = (page: Page, name: string) =>
  sheet(page).getByRole('link', { name, exact: true });
const field = (page: Page) => sheet(page).getByRole('textbox', { name: 'Search' });

/** Opens the search sheet with the header's icon. */
async function openSheet(page: Page) {
  // The sheet of the previous search may still be closing. Going on at once could fill in the old
  // field instead of the new one.
  await expect(sheet(page)).toBeHidden();
  await button(page, 'Search').tap();
}
/**
 * `fill` replaces what is in the field, so earlier words needn't be cleared first.
 */
async function search(page: Page, words: string) {
  await field(page).fill(words);
  await field(page).press('Enter');
}

journey.beforeEach(({ page }) => startSearch(page, 'Text'));

journey(
  'a search leads through questions to a list, and Back runs the same search again',
  async ({ page, backend }) => {
    await search(page, 'pad swift 2012');
    await button(page, 'Front Brake Pad Set').tap();
    await button(page, 'Diesel').tap();
    await expect(page.getByText(/^\d+ results found/)).toBeVisible();
    await expect(sheet(page)).toBeHidden();

    // Clears the record of the first search, so that the single request expected below can come
    // only from going back.
    await backend.forgetRequests();
    await button(page, 'Back').tap();
    await expect(field(page)).toHaveValue('pad swift 2012');
    // The car recognized in the words is shown again, and so is a category that wasn't chosen: the
    // search is back at its first question, before the two answers.
    await expect(button(page, 'Remove Maruti Suzuki Swift 1.3/Diesel')).toBeVisible();
    await expect(button(page, 'Rear Brake Pad Set')).toBeVisible();
    expect(await backend.requests('/lookwell?term=pad+swift+2012&vehicle=')).toHaveLength(1);

    await button(page, 'Close').tap();
    await expect(sheet(page)).toBeHidden();
  },
);

journey('a search for a car alone offers the tree of all categories', async ({ page }) => {
  await search(page, 'maruti swift 2012 diesel');
  await expect(page.getByText('Select the required category of part:')).toBeVisible();
  // Buttons lead down the tree and links lead back up. After going up to Brake System, one of its
  // other categories can be chosen, and All Categories returns to the top.
  await choice(page, 'Brake System').tap();
  await choice(page, 'Brake Pads').tap();
  await breadcrumb(page, 'Brake System').tap();
  await choice(page, 'Disc Brakes').tap();
  await breadcrumb(page, 'All Categories').tap();
  await choice(page, 'Maintenance Service Parts').tap();
  await expect(breadcrumb(page, 'All Categories')).toBeVisible();
});

journey('a part number finds several parts, none, or opens the only one', async ({ page }) => {
  await search(page, 'STO500');
  const list = page.getByText('26 results found for "STO500"');
  await expect(list).toBeVisible();

  await openSheet(page);
  await search(page, 'ZZZZ9999');
  await expect(page.getByText('No results found for "ZZZZ9999"')).toBeVisible();
  // The empty result is a page of its own, so Back leads to the earlier list.
  await button(page, 'Back').tap();
  await expect(list).toBeVisible();

  await openSheet(page);
  // This number fits one part, so its page opens directly and shows the stock instead of a list of
  // results.
  await search(page, 'EK-45/08');
  await expect(page.getByText('Fuel Filter Maruti Suzuki Swift').first()).toBeVisible();
  await expect(page.getByText('16 in stock')).toBeVisible();
});

journey(
  'a search by part number that fails leaves the list as it was',
  async ({ page, backend }) => {
    await search(page, 'STO500');
    const list = page.getByText('26 results found for "STO500"');
    await expect(list).toBeVisible();
    // Makes the next search by part number fail with the given status, and runs it. The sheet must
    // close whatever the status, so what each status leaves on the page can be checked afterwards.
    const fail = async (status: 400 | 403 | 422 | 429 | 500) => {
      await backend.misbehave({ path: '/part/search', status, times: 1 });
      await openSheet(page);
      await search(page, 'EK4508');
      await expect(sheet(page)).toBeHidden();
    };

    await fail(500);
    await expect(toast(page, 'The test asked for it')).toBeVisible();
    await expect(list).toBeVisible();

    // A 400 counts as nothing found and opens an empty result, which is why Back is needed here.
    // The other statuses leave the list in place, under a message or a prompt.
    await fail(400);
    await expect(page.getByText('No results found for "EK4508"')).toBeVisible();
    await button(page, 'Back').tap();
    await expect(list).toBeVisible();

    const prompt = page.getByRole('alertdialog');
    // With `as const` the statuses keep their literal types, which `fail` requires; as plain
    // numbers they wouldn't compile.
    for (const [status, text] of [
      [403, 'Please sign in to search by part number.'],
      [422, 'You should be signed in to recharge your points.'],
      [429, 'You have used up your free searches. Please sign in to go on searching.'],
    ] as const) {
      await fail(status);
      await expect(prompt).toContainText(text);
      await button(page, 'CLOSE').tap();
      await expect(prompt).toBeHidden();
      await expect(list).toBeVisible();
    }
  },
);

journey('the typed words are kept while the search service is down', async ({ page, backend }) => {
  // Without `times` the failure lasts until `behave` is called, so a repeated request would fail
  // too.
  await backend.misbehave({ path: '/lookwell', status: 502, body: 'Bad gateway' });
  await search(page, 'oil filter');
  const message = 'Service temporarily unavailable. Try again later';
  await expect(toast(page, message)).toBeVisible();
  await expect(sheet(page)).toBeHidden();

  await backend.behave();
  // The sheet is opened anew through the menu and must still hold the words, so that Enter alone
  // repeats the search.
  await searchBy(page, 'Text');
  await expect(field(page)).toHaveValue('oil filter');
  await field(page).press('Enter');
  await expect(button(page, 'Remove Oil Filter')).toBeVisible();
});

journey('earlier searches take the place of the examples, until hidden', async ({ page }) => {
  // The script runs before the app's own code at the next load, hence the reload. The page was
  // already opened before the journey began, without any earlier searches.
  await page.addInitScript(() => {
    const terms = ['oil filter', 'brake pads', 'clutch kit', 'wiper blade', 'EK4508'];
    const manualSearchList = terms.map((term) => ({ term }));
    localStorage.setItem('root\\user', JSON.stringify({ onboarding: true, manualSearchList }));
  });
  await page.reload();
  await searchBy(page, 'Text');
  await expect(sheet(page).getByText('Search Examples')).toBeHidden();
  // The whole button must be visible: five earlier searches may not push it out of view.
  await expect(choice(page, 'Hide')).toBeInViewport({ ratio: 1 });
  await choice(page, 'Hide').tap();
  await expect(sheet(page).getByText('Search Examples')).toBeVisible();
});

journey('spoken words are searched for, and offered again later', async ({ page }) => {
  // The words to be heard are set before the microphone button is tapped, as listening starts with
  // that tap.
  await page.evaluate(() => globalThis.standIns?.setSpeech('maruti oil filter'));
  await sheet(page).getByRole('button', { name: 'Search by voice' }).tap();
  await expect(page.getByText('Listening...')).toBeVisible();
  await expect(page.getByText('Select the model (16)')).toBeVisible();
  await expect(field(page)).toHaveValue('maruti oil filter');

  // Another search comes in between, so the spoken words are no longer the current ones. Emptying
  // the field then brings up the earlier searches, and choosing the spoken one must lead to the
  // same question with 16 models.
  await search(page, 'brake');
  await expect(page.getByText(/^Select the part category/)).toBeVisible();
  await field(page).fill('');
  await button(page, 'maruti oil filter').tap();
  await expect(page.getByText('Select the model (16)')).toBeVisible();
});
