/*
 * Exercises the page of prepared returns: how parts are grouped into packages, how a package's
 * address, comment and shipping are set, and how packages are sent when a request or its response
 * fails. The returns are either added by hand with `add` or put into the browser's storage by
 * `startWithPrepared`, which is quicker when the grouping itself isn't tested. `complete` sends
 * them, and the recorded requests then show whether a package was sent more than once.
 */
import type { Page } from '@playwright/test';
import { EMAILS } from '../backend/seeds/customers';
import { button, tapUntil, toast } from './controls';
import { expect, journey } from './journey';
import { openOrders } from './orderSteps';
import { CREATE_RETURN, openPreparedReturns, startWithPrepared } from './returnSteps';
import { startSignedIn } from './startSignedIn';

/**
 * Every package has one such heading, so counting them counts the packages.
 */
const cards = (page: Page) => page.getByRole('heading', { name: /^Return Package #/ });
const selfShipping = (page: Page) => page.getByRole('radio', { name: 'Self shipping' });

/** Adds a part to the prepared returns, by default in the smallest quantity. */
async function add(page: Page, part: string, quantity?: string) {
  // The last step waits for the part's Remove button, so the next call starts once this part is in
  // a package.
  await button(page, 'ADD ITEMS').tap();
  await button(page, `Add ${part}`).first().tap();
  await page.getByRole('combobox', { name: 'Select reason' }).tap();
  await page.getByRole('radio', { name: 'I no longer need the part' }).tap();
  if (quantity) await page.getByRole('textbox', { name: 'Quantity' }).fill(quantity);
  await button(page, 'ADD').tap();
  await expect(button(page, `Remove ${part}`)).toBeVisible();
}

/**
 * The double click stands for an impatient user: the second click must not send the packages
 * again. The number of requests checked later would reveal it.
 */
async function complete(page: Page) {
  await button(page, 'COMPLETE RETURN').tap();
  await button(page, 'Confirm').dblclick();
}

journey('parts are gathered in a package for each seller', async ({ page, backend }) => {
  await openOrders(page, backend);
  await openPreparedReturns(page);
  await expect(page.getByText('No parts were prepared for return yet')).toBeVisible();
  await add(page, 'Spark Plug Maruti Suzuki Swift');
  await add(page, 'Front Bumper Maruti Suzuki Swift');
  await add(page, 'Front Brake Pad Set Maruti Suzuki Swift', '2');
  await expect(cards(page)).toHaveCount(2);
  // The price of four spark plugs, and the refund after the courier's fee.
  await expect(page.getByText('₹1,212.00')).toHaveCount(2);
  // The refund is ₹1,212.00 less a fee of ₹118.00. In the other package nothing is taken off, so
  // its price and refund are the same amount and that text is found twice.
  await expect(page.getByText('₹1,094.00')).toBeVisible();
  // The shop picks up its own parts free of charge.
  await expect(page.getByText('₹3,162.00')).toHaveCount(2);

  // The packages must come back from storage after a reload.
  await page.reload();
  await openPreparedReturns(page);
  await expect(cards(page)).toHaveCount(2);
  // The bumper and the brake pads share a package. Removing the first changes its total, and
  // removing the second empties it, so the whole package disappears and one is left.
  await button(page, /^Remove Front Bumper/).tap();
  await expect(page.getByText('₹3,162.00')).toBeHidden();
  await button(page, /^Remove Front Brake/).tap();
  await expect(cards(page)).toHaveCount(1);
});

journey('packages for three sellers are sent, each once', async ({ page, backend }) => {
  await startWithPrepared(page, backend, ['Fuel Filter', 'Spark Plug', 'Front Bumper']);
  await expect(cards(page)).toHaveCount(3);
  await expect(page.getByText('Free').first()).toBeVisible();

  // The packages still have the customer's former address.
  await expect(page.getByText(/5 Old Mill Lane/)).toHaveCount(3);
  const address = button(page, /^Pickup address/);
  await address.first().tap();
  // Saving before an address is picked must give a message and leave the choice open for the next
  // step.
  await button(page, 'SAVE').tap();
  await expect(toast(page, 'Selected address')).toBeVisible();
  await page.getByRole('radio', { name: /Mumbai Pune Road/ }).tap();
  await tapUntil(button(page, 'SAVE'), address.filter({ hasText: 'Mumbai Pune Road' }));
  // The new address applies to the first package alone, so two of the three keep the former one.
  await expect(page.getByText(/5 Old Mill Lane/)).toHaveCount(2);

  await button(page, 'Add comment').first().tap();
  await page.getByPlaceholder('Comment').fill('Please call before you come');
  await button(page, 'SAVE').tap();
  await expect(button(page, /^Comment/)).toContainText('Please call before you come');

  // The choice outlives the page, which is closed as soon as a part's page opens.
  await selfShipping(page).first().tap();
  await button(page, 'OK').tap();
  await button(page, /^Plot 12/).tap();
  await button(page, 'Close').tap();
  await expect(selfShipping(page).first()).toBeChecked();
  await button(page, /^Open Fuel Filter/).tap();
  await expect(cards(page)).toHaveCount(0);
  await button(page, 'Back').tap();
  await openPreparedReturns(page);
  await expect(selfShipping(page).first()).toBeChecked();
  // The way of shipping belongs to a single package: the second one is unaffected by the choice
  // made for the first.
  await expect(selfShipping(page).nth(1)).not.toBeChecked();

  // One of the three requests fails. The two created returns leave the list and the failed package
  // stays, so completing again sends just that one.
  await backend.misbehave({ path: CREATE_RETURN, status: 500, times: 1 });
  await complete(page);
  await expect(toast(page, /^1 out of 3 returns could not be created/)).toBeVisible();
  await expect(cards(page)).toHaveCount(1);
  await complete(page);
  await expect(page.getByText(/^You’ve sent the return request successfully/)).toBeVisible();
  await expect(cards(page)).toHaveCount(3);
  // Three requests and one retry make 4, but there are 3 different ids, as the retry repeats the
  // id of the failed package. A new id at each attempt would give 4 here.
  const ids = (await backend.requests(CREATE_RETURN)).map(({ body }) => JSON.parse(body).id);
  expect(ids).toHaveLength(4);
  expect(new Set(ids).size).toBe(3);
  await expect(page.getByText('1 ITEM • 4 QTY')).toBeVisible();

  // The created returns are still shown after the map was open.
  await button(page, /^Return destination/).tap();
  await button(page, 'Close').tap();
  // Waiting starts before the tap, or a quick download could be missed.
  const download = page.waitForEvent('download');
  await button(page, 'Download / Print').tap();
  expect((await download).suggestedFilename()).toMatch(/^self-ship-label-\d+\.pdf$/);
  await expect(toast(page, /^File self-ship-label-.* saved to Downloads$/)).toBeVisible();
});

journey('a return whose response is lost is created only once', async ({ page, backend }) => {
  await startWithPrepared(page, backend, ['Fuel Filter']);
  await page.route(
    `**${CREATE_RETURN}`,
    async (route) => {
      // The request does reach the backend, which creates the return, but its response is dropped.
      // The app sees a network failure and can't tell whether the return exists. The route applies
      // once, so the second attempt runs normally.
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
  await complete(page);
  await expect(page.getByText(/^Your return may have been created already/)).toBeVisible();
  await complete(page);
  await expect(page.getByText('1 ITEM • 1 QTY')).toBeVisible();

  // Two fuel filters were ordered, so one can still be returned.
  await button(page, 'ADD ITEMS').tap();
  const sheet = page.getByRole('dialog', { name: 'Add items' });
  const item = sheet.getByRole('button', { name: /^Open Fuel Filter Maruti/ });
  // Two ordered less one returned leaves 1. A return created twice would have used up both. The
  // quantity stands beside the button, so the check looks at the button's parent.
  await expect(item.locator('..')).toContainText('× 1');
  await sheet.getByRole('button', { name: 'Page 2' }).tap();
  await expect(item).toBeHidden();
  await sheet
    .getByRole('button', { name: /^Open order/ })
    .first()
    .tap();
  await expect(page.getByRole('heading', { name: /^Order #/ })).toBeVisible();
});

// The page itself still opens and explains the suspension, but offers no way to add parts.
journey('no return can be prepared while returns are suspended', async ({ page, backend }) => {
  await startSignedIn(page, backend, EMAILS.withoutReturns);
  const orders = `${backend.url}/u/profile/order/list`;
  await page.goto(`/?link=${encodeURIComponent(orders)}`);
  await openPreparedReturns(page);
  await expect(page.getByText(/^Self-return option is suspended/)).toBeVisible();
  await expect(button(page, 'ADD ITEMS')).toBeHidden();
});
