/*
 * Tests the list of orders with its tabs, and the ways to open a single order. Most tests open the
 * list as the business customer, then make the backend hold or fail the list's requests and count
 * those that arrived. Seeded indexes tell which order proves that a tab has loaded: 5 for
 * Delivered, 36 for Returned, 48 for Cancelled. A fault stays until `behave` is called, so each
 * test ends it before it expects orders again.
 */
import type { Page } from '@playwright/test';
import { EMAILS, PASSWORD } from '../backend/seeds/customers';
import { ORDER_NUMBERS, orderNumberOf } from '../backend/seeds/orders';
import { button } from './controls';
import { expect, journey } from './journey';
import { openOrders, orderCard, orderLink, orderTitle, tab } from './orderSteps';
import { passwordField, usernameField } from './signInSteps';
import { startSignedIn } from './startSignedIn';
import { stopClock } from './stopClock';

const LIST = '/sales/order/list';

/** Scrolls down until the card of an order is visible. */
async function scrollTo(page: Page, number: string) {
  // The wheel scrolls what is under the pointer, so move it over the list first.
  await page.mouse.move(200, 600);
  // One turn of the wheel may not be enough, as further pages load only on the way down. Each
  // attempt scrolls on and allows 300 ms for the card to appear.
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(orderCard(page, number)).toBeVisible({ timeout: 300 });
  }).toPass();
}

journey('each tab loads its orders to the end', async ({ page, backend }) => {
  await openOrders(page, backend);
  await expect(orderCard(page, ORDER_NUMBERS.unpaid)).toBeVisible();
  // `first` and `last` are indexes of the seeded orders.
  const tabs: [name: string, first: number, last: number, pages: number][] = [
    ['In-Progress (14)', 0, 14, 2],
    ['Delivered (22)', 5, 35, 3],
    ['Returned (12)', 36, 47, 2],
    ['Cancelled (11)', 48, 58, 2],
  ];
  for (const [name, first, last, pages] of tabs) {
    // Count from zero for each tab. Delivered then needs all 3 of its requests, but In-Progress
    // only 2 - 1 = 1, because its first page was loaded before this line.
    await backend.forgetRequests();
    await tab(page, name).tap();
    await expect(orderCard(page, orderNumberOf(first))).toBeVisible();
    await scrollTo(page, orderNumberOf(last));
    // The first tab is open already.
    expect(await backend.requests(LIST)).toHaveLength(first === 0 ? pages - 1 : pages);
  }
});

journey('a double tap on a tab opens no other one', async ({ page, backend }) => {
  await openOrders(page, backend);
  const delivered = tab(page, /^Delivered/);
  await expect(delivered).toHaveText('Delivered (22)');
  // Measure only now that the label has its count, since the text can change the tab's width. The
  // taps use fixed coordinates on purpose: a locator would follow the tab when it moves.
  const { x, y } = (await delivered.boundingBox()) ?? { x: 0, y: 0 };
  // Stop the clock, so that the second tap counts as part of a double tap even on a slow machine.
  await stopClock(page);
  await page.touchscreen.tap(x + 60, y + 10);
  // By now the next tab has moved to the same place.
  await page.waitForTimeout(350);
  // The 350 ms passed in real time, which let the tabs move, but not on the page's stopped clock.
  await page.touchscreen.tap(x + 60, y + 10);
  await page.clock.resume();
  await expect(orderCard(page, orderNumberOf(5))).toBeVisible();
  await expect(delivered).toHaveAttribute('aria-selected', 'true');
});

journey('a tab never shows the orders of another one', async ({ page, backend }) => {
  await openOrders(page, backend);
  await expect(orderCard(page, ORDER_NUMBERS.unpaid)).toBeVisible();
  await backend.misbehave({ path: LIST, isHeld: true });
  await tab(page, /^Delivered/).tap();
  // The count includes the request of the first tab: 1 + 1 = 2 here, and 3 after the next tap.
  // Waiting for each number makes sure that both held requests are pending together.
  await expect.poll(async () => (await backend.requests(LIST)).length).toBe(2);
  await tab(page, /^Cancelled/).tap();
  await expect.poll(async () => (await backend.requests(LIST)).length).toBe(3);
  // An answer for Delivered may still arrive from now on, while Cancelled is open. It must not
  // fill the open tab.
  await backend.behave();
  await expect(orderCard(page, orderNumberOf(48))).toBeVisible();
  await expect(orderCard(page, ORDER_NUMBERS.toRepeat)).toBeHidden();

  // If the next page fails, it can be retried, and the orders above stay.
  await backend.misbehave({ path: LIST, status: 500 });
  await page.mouse.move(200, 600);
  const again = button(page, 'Could not load data. Try again');
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(again).toBeVisible({ timeout: 300 });
  }).toPass();
  await backend.behave();
  await again.tap();
  // 58 is the last cancelled order, so loading has to go on to the end after the retry.
  await scrollTo(page, orderNumberOf(58));

  // Here the first page of a tab fails. There are no orders to keep, so a message with its own
  // button takes the place of the list.
  await backend.misbehave({ path: LIST, status: 500 });
  await tab(page, /^Returned/).tap();
  await expect(page.getByText('This service is currently not available.')).toBeVisible();
  await backend.behave();
  await button(page, 'TRY AGAIN').tap();
  await expect(orderCard(page, orderNumberOf(36))).toBeVisible();
});

journey('a tab loads even while requests of other tabs hang', async ({ page, backend }) => {
  await openOrders(page, backend);
  await expect(orderCard(page, ORDER_NUMBERS.unpaid)).toBeVisible();
  await backend.forgetRequests();
  await backend.misbehave({ path: LIST, isHeld: true });
  // Open more tabs than there are connections to a host: a browser has six, a phone five.
  const taps = [/^Delivered/, /^Returned/, /^Cancelled/, /^Delivered/, /^Returned/, /^Cancelled/];
  // Every tap has to send a new request, even for a tab that was opened before. The list has seven
  // taps: if the app kept all earlier requests open, the seventh would wait for a free connection
  // in the browser, and the count would stop at 6.
  for (const [index, name] of [...taps, /^Delivered/].entries()) {
    await tab(page, name).tap();
    await expect.poll(() => backend.requests(LIST), { timeout: 10_000 }).toHaveLength(index + 1);
  }
  await backend.behave();
  // The last tap was on Delivered, whose first order has index 5.
  await expect(orderCard(page, orderNumberOf(5))).toBeVisible();
});

journey('the list, a link and a push notification open an order', async ({ page, backend }) => {
  await openOrders(page, backend);
  await orderCard(page, ORDER_NUMBERS.unpaidInWork).tap();
  await expect(orderTitle(page, ORDER_NUMBERS.unpaidInWork)).toBeVisible();

  // The URL is passed as an argument, because a function given to `evaluate` can't see the test's
  // variables. The link arrives while another order is open, and has to replace it.
  await page.evaluate((url) => standIns?.openLink(url), orderLink(backend, ORDER_NUMBERS.pickedUp));
  await expect(orderTitle(page, ORDER_NUMBERS.pickedUp)).toBeVisible();
  await expect(page.getByText('Self Pickup Info')).toBeVisible();

  // Put the app into the background: a push notification that is tapped during use is ignored.
  await page.evaluate(() => standIns?.setInFront(false));
  const url = orderLink(backend, ORDER_NUMBERS.toRepeat);
  await page.evaluate((link) => standIns?.openPushMessage({ data: { url: link } }), url);
  await expect(orderTitle(page, ORDER_NUMBERS.toRepeat)).toBeVisible();
});

journey('a link to another account’s order offers to sign in there', async ({ page, backend }) => {
  const { unpaid } = ORDER_NUMBERS;
  // Without an email, the helper's default customer is signed in. The order belongs to the
  // business customer instead.
  await startSignedIn(page, backend);
  await page.goto(`/?link=${encodeURIComponent(orderLink(backend, unpaid))}`);
  const explanation = page.getByText(`You're trying to open order #${unpaid}`);
  await expect(explanation).toContainText(`Please sign in to ${EMAILS.business} to access it`);
  await button(page, 'CLOSE').tap();
  await expect(explanation).toBeHidden();
  // Closing the offer leads to the customer's own list, which has no orders in progress.
  await expect(page.getByText('No In-Progress orders')).toBeVisible();

  // A number that no order has must get a different answer from an order of another account: there
  // is no account to sign in to.
  await page.evaluate((url) => standIns?.openLink(url), orderLink(backend, 'nonsense'));
  await expect(page.getByText('Order was not found')).toBeVisible();
  await button(page, 'OK').tap();

  // The first offer was closed, so open the link again to accept it this time.
  await page.evaluate((url) => standIns?.openLink(url), orderLink(backend, unpaid));
  await button(page, 'RE-SIGN').tap();
  await usernameField(page).fill(EMAILS.business);
  await page.keyboard.press('Enter');
  await passwordField(page).fill(PASSWORD);
  await page.keyboard.press('Enter');
  await expect(orderCard(page, unpaid)).toBeVisible();
});
