/*
 * Drives the order pages in a browser through changes and faults: cancelling, paying, refetching
 * after an absence, saving a reference, following a replacement and reordering. A journey opens
 * seeded orders, acts through the page, and then checks the visible text, the requests recorded by
 * the backend, or both. Faults are set with `backend.misbehave` before the tap or return that
 * causes the request, and a held response stays out until `backend.behave()`. Payment results and
 * the app's move to the background come from the page's global `standIns`, which is set from
 * inside the page.
 */
import type { Page } from '@playwright/test';
import type { BackendControl } from '../backend/BackendControl';
import { EMAILS } from '../backend/seeds/customers';
import { ORDER_NUMBERS, orderNumberOf } from '../backend/seeds/orders';
import { seedIds } from '../backend/seeds/seedIds';
import type { OrderDetails } from '../src/api/records/orders';
import { PRESS_GUARD_MS } from '../src/config/waits';
import { requestAs } from './checkoutSteps';
import { button, tapUntil, toast } from './controls';
import { expect, journey } from './journey';
import { openOrders, orderCard, orderTitle, tab } from './orderSteps';

const { offers } = seedIds;
const { unpaid, unpaidInWork, inManyStates, inManyBoxes, toRepeat } = ORDER_NUMBERS;

/**
 * Searches the whole page rather than one sheet, so the caller must have exactly one form with a
 * reason open.
 */
async function chooseReason(page: Page, reason: string) {
  await page.getByRole('combobox', { name: 'Select reason' }).tap();
  await page.getByRole('radio', { name: reason }).tap();
}

journey('a whole order is cancelled, once', async ({ page, backend }) => {
  await openOrders(page, backend, unpaid);
  // Its items can't be cancelled one by one.
  await expect(button(page, 'CANCEL')).toBeHidden();
  await button(page, 'Cancel order').tap();
  const sheet = page.getByRole('dialog', { name: 'Cancel Order' });
  // Submitting without a reason must stop at the form: the request count at the end leaves no room
  // for a request from this tap.
  await sheet.getByRole('button', { name: 'CANCEL ORDER' }).tap();
  await expect(sheet.getByText('This field is required.')).toBeVisible();
  await chooseReason(page, 'Another reason');
  await sheet.getByPlaceholder('Comment').fill('The car was sold');

  // Fails one request only, so that the later attempt from the same sheet can succeed.
  await backend.misbehave({ path: '/sales/order/cancel', status: 500, times: 1 });
  const cancel = sheet.getByRole('button', { name: 'CANCEL ORDER' });
  // Tapped repeatedly because the same button was pressed a moment ago, and a button ignores
  // presses for a while after the last one.
  await tapUntil(cancel, sheet.getByText('The test asked for it'));
  // The failure must leave the form as it was, or the customer would have to type the comment
  // again.
  await expect(sheet.getByPlaceholder('Comment')).toHaveValue('The car was sold');

  // Lets the guard from the last press run out. Otherwise the double click could be ignored as a
  // whole, and no second request would be sent.
  await page.waitForTimeout(PRESS_GUARD_MS);
  await cancel.dblclick();
  await expect(toast(page, 'Order was cancelled')).toBeVisible();
  await expect(sheet).toBeHidden();
  await expect(page.getByText('(Cancelled)')).toBeVisible();
  await expect(button(page, 'Cancel order')).toBeHidden();
  // One request is the failed attempt and one is the double click. A count of 3 would mean that
  // both clicks got through.
  expect(await backend.requests('/sales/order/cancel')).toHaveLength(2);
});

journey('an item is cancelled although the response is lost', async ({ page, backend }) => {
  await openOrders(page, backend, unpaidInWork);
  await button(page, 'CANCEL').first().tap();
  await chooseReason(page, 'I ordered by mistake');
  // The item is cancelled, but the response is lost.
  const path = '/sales/order-item/cancel';
  // With no response to go by, the page can show the cancelled item only by asking the backend for
  // the order again.
  await backend.misbehave({ path, times: 1, isProcessed: true, isCutOff: true });
  await button(page, 'CANCEL ITEM').tap();
  await expect(toast(page, /^Your request may have gone through/)).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
  // Exact, because a plain text match ignores case and accepts parts of a text: it would also find
  // the counter "Cancel Requested: 4".
  await expect(page.getByText('Cancel requested', { exact: true }).first()).toBeVisible();
  await expect(page.getByText('Cancel Requested: 4')).toBeVisible();
});

journey('an unpaid order is paid on its own page', async ({ page, backend }) => {
  await openOrders(page, backend, unpaid);
  await tab(page, 'Payments').tap();
  // Has to be set before CONFIRM, since it decides how the payment sheet that follows will end.
  await page.evaluate(() => standIns?.setPayment('Pay'));
  await button(page, /^PAY NOW/).tap();
  await button(page, 'CONFIRM').tap();
  await expect(page.getByText('Received')).toBeVisible();
  await expect(button(page, /^PAY NOW/)).toBeHidden();
});

journey('changes made on another phone are shown on return', async ({ page, backend }) => {
  // Installed before the app opens, so that the app's timers and dates run on the clock that is
  // moved forward below.
  await page.clock.install();
  await openOrders(page, backend);
  await orderCard(page, unpaid).tap();
  const pay = button(page, /^PAY NOW/);
  // Proves that the order was shown as payable before the change; without this, its missing button
  // at the end would prove nothing.
  await expect(pay).toBeVisible();
  // Leaves a half-typed reference open, to show that new data arriving underneath doesn't wipe it.
  await button(page, 'Set reference').first().tap();
  await page.getByPlaceholder('Reference text').fill('For the Swift');

  await page.evaluate(() => standIns?.setInFront(false));
  // Goes to the backend directly, past the page, so the page can't know of the cancellation. The
  // order is looked up by its number first, because the cancel request takes its id.
  const order = await requestAs(backend, EMAILS.business, `/sales/order/${unpaid}/info`);
  const { id } = (await order.json()) as OrderDetails;
  const cancellation = { order_id: id, cancel_reason: { reason: 'price', note: '' } };
  await requestAs(backend, EMAILS.business, '/sales/order/cancel', cancellation);
  // An absence of 61 seconds is long enough for the app to fetch the order again when it returns.
  await page.clock.fastForward(61_000);
  await page.evaluate(() => standIns?.setInFront(true));
  // Asks only for presence in the document, because the reference input is still open at this
  // point.
  await expect(page.getByText('(Cancelled)')).toBeAttached();
  await expect(pay).toHaveCount(0);
  await expect(page.getByPlaceholder('Reference text')).toHaveValue('For the Swift');

  // Closes the reference input first; only then can Back be used to leave the order.
  await page.keyboard.press('Escape');
  await button(page, 'Back').tap();
  // Waits for another unpaid order, so that the list is known to be drawn. On a list that is still
  // empty, the next check would pass for the wrong reason.
  await expect(orderCard(page, unpaidInWork)).toBeVisible();
  await expect(orderCard(page, unpaid)).toHaveCount(0);
});

/** Leaves the app for `awayMs`, and returns to it. Needs `page.clock.install()`. */
async function comeBack(page: Page, backend: BackendControl, awayMs: number) {
  await page.evaluate(() => standIns?.setInFront(false));
  await page.clock.fastForward(awayMs);
  // Cleared while the app is still away, so that the requests counted afterwards are those caused
  // by the return.
  await backend.forgetRequests();
  await page.evaluate(() => standIns?.setInFront(true));
}

journey('a failed background refetch leaves the orders as they are', async ({ page, backend }) => {
  const list = '/sales/order/list';
  await page.clock.install();
  await openOrders(page, backend);
  await expect(tab(page, /^In-Progress/)).toHaveText('In-Progress (14)');

  // This path covers the list as well as the info of a single order. Holding the response gives
  // time to look at the page while the refetch is still running.
  await backend.misbehave({ path: '/sales/order/', isHeld: true, status: 500 });
  await comeBack(page, backend, 61_000);
  await expect.poll(() => backend.requests(list)).toHaveLength(1);
  // Checked while the response is held: a background refetch must not replace the orders with a
  // spinner.
  await expect(page.getByLabel('Loading')).toHaveCount(0);
  await backend.behave();
  // After the failed refetch, a short absence is enough for the next one.
  await expect(async () => {
    await comeBack(page, backend, 1000);
    await expect.poll(() => backend.requests(list), { timeout: 5000 }).toHaveLength(1);
  }).toPass();
  await expect(tab(page, /^In-Progress/)).toHaveText('In-Progress (14)');

  await orderCard(page, unpaid).tap();
  // The details must have loaded before the fault is set, otherwise this would test a failed first
  // load instead of a failed refetch.
  await expect(button(page, 'Set reference').first()).toBeVisible();
  await backend.misbehave({ path: '/sales/order/', isHeld: true, status: 500 });
  await comeBack(page, backend, 61_000);
  await expect.poll(() => backend.requests('/info')).toHaveLength(1);
  await expect(page.getByLabel('Loading')).toHaveCount(0);
  await backend.behave();
  // The order must still be usable after the failure, not merely visible.
  await button(page, 'Cancel order').tap();
  await expect(page.getByRole('dialog', { name: 'Cancel Order' })).toBeVisible();
  // The pattern matches a toast with any text, so a failed background refetch has to stay silent.
  await expect(toast(page, /./)).toHaveCount(0);
});

journey('a refetch keeps an order’s tab, and loads what had failed', async ({ page, backend }) => {
  const payments = page.getByText('Payment Created');
  const notice = button(page, 'TRY AGAIN');
  await page.clock.install();
  await openOrders(page, backend, inManyStates);
  await tab(page, 'Documents').tap();
  await expect(button(page, 'Download').first()).toBeVisible();
  await backend.misbehave({ path: '/documents', isHeld: true, status: 500 });
  await comeBack(page, backend, 61_000);
  await expect.poll(() => backend.requests('/documents')).toHaveLength(1);
  // The documents loaded earlier stay, and so does the open tab, while their refetch is held.
  await expect(button(page, 'Download').first()).toBeVisible();
  await backend.behave();

  // Here the first load fails, so the tab has nothing older to fall back on and shows the notice.
  await backend.misbehave({ path: '/payments', status: 500, times: 1 });
  await tab(page, 'Payments').tap();
  await expect(notice).toBeVisible();
  // Nobody presses TRY AGAIN: the return alone must load the payments and remove the notice.
  await comeBack(page, backend, 61_000);
  await expect(payments.first()).toBeVisible();
  await expect(notice).toBeHidden();
});

journey('a payment that ends late doesn’t change the open tab', async ({ page, backend }) => {
  await openOrders(page, backend);
  await page.evaluate(() => standIns?.setPayment('Pay'));
  await button(page, /^PAY NOW/)
    .first()
    .tap();
  // Holds the step after the payment sheet, so that the payment is still unfinished when the tab
  // is changed.
  await backend.misbehave({ path: '/sales/payment/process', isHeld: true });
  await button(page, 'CONFIRM').tap();
  await expect(page.getByRole('dialog', { name: 'Payment Method' })).toBeHidden();
  await tab(page, /^Cancelled/).tap();
  await expect(orderCard(page, orderNumberOf(48))).toBeVisible();
  // Forgets the list requests made so far. The one counted below then comes from the payment that
  // ends after `behave()`.
  await backend.forgetRequests();
  await backend.behave();
  await expect.poll(() => backend.requests('/sales/order/list')).toHaveLength(1);
  // The list was fetched again, yet the cancelled order is still shown and the unpaid one is not:
  // the late result didn't switch the tab back.
  await expect(orderCard(page, orderNumberOf(48))).toBeVisible();
  await expect(orderCard(page, unpaid)).toBeHidden();
});

journey('saving a reference far down keeps the scroll position', async ({ page, backend }) => {
  await openOrders(page, backend, inManyBoxes);
  const prompts = button(page, 'Set reference');
  await expect(prompts).toHaveCount(8);
  await prompts.last().tap();
  await page.getByPlaceholder('Reference text').fill('For the Swift');
  // Holding the items keeps the spinners on the page long enough to check the scroll position
  // during the reload.
  await backend.misbehave({ path: '/items', isHeld: true, times: 1 });
  await button(page, 'SAVE').tap();
  const spinners = page.getByLabel('Loading');
  // Loading may change the height of the page. The spot being edited must stay in view now, and
  // again once the items are back.
  await expect(spinners.last()).toBeInViewport();
  await backend.behave();
  await expect(spinners).toHaveCount(0);
  await expect(button(page, 'Edit reference: For the Swift')).toBeInViewport();
});

journey(
  'a replacement that was sent can be opened, and so can its shipment',
  async ({ page, backend }) => {
    await openOrders(page, backend, inManyStates);
    await tab(page, 'Dispatched: 1').tap();
    const replacement = button(page, /^Replaced with /);
    // The number of the new part is read from the button's label, so the journey doesn't depend on
    // a fixed number.
    const number = (await replacement.getAttribute('aria-label'))?.replace('Replaced with ', '');
    await replacement.tap();
    const dialog = page.getByRole('dialog', { name: 'Replaced part' });
    await dialog.getByRole('link', { name: number }).tap();
    await expect(dialog).toBeHidden();
    await expect(page.getByText('Front Brake Pad Set Maruti Suzuki Swift').first()).toBeVisible();
    await button(page, 'Back').tap();
    await expect(orderTitle(page, inManyStates)).toBeVisible();

    // The actions of the part open its box in another tab.
    await tab(page, 'Dispatched: 1').tap();
    await button(page, `Actions for ${number}`).tap();
    await button(page, 'Show shipment info').tap();
    await expect(tab(page, 'Shipments')).toHaveAttribute('aria-selected', 'true');
    const boxes = page.getByText(/^Box #/);
    await expect(boxes).toHaveCount(1);
    // Opened by hand, the tab shows all boxes.
    await tab(page, 'Payments').tap();
    await tab(page, 'Shipments').tap();
    // Polled, because `count()` answers at once and the boxes may not be drawn yet.
    await expect.poll(() => boxes.count()).toBeGreaterThan(1);
  },
);

journey('reordering adds the parts that are still available', async ({ page, backend }) => {
  await openOrders(page, backend, toRepeat);
  await button(page, 'Reorder Items').tap();
  const sheet = page.getByRole('dialog', { name: 'Reorder Items' });
  await expect(sheet.getByText('Not Available')).toHaveCount(1);
  await expect(sheet.getByText('Out of stock')).toHaveCount(1);
  await expect(sheet.getByText('Sold in packs of 4')).toBeVisible();

  // Leaving for the replacements closes the sheet, so it has to be opened again after Back.
  await sheet.getByRole('button', { name: 'View Replacements' }).tap();
  await expect(sheet).toBeHidden();
  await expect(page.getByRole('heading', { name: 'Aftermarket Replacement Parts' })).toBeVisible();
  await button(page, 'Back').tap();

  await button(page, 'Reorder Items').tap();
  await sheet.getByRole('button', { name: /^Add Front Brake Pad Set/ }).tap();
  await expect(sheet.getByText('ADDED TO CART')).toBeVisible();
  // A double click, because the second press must not add the parts once more.
  await sheet.getByRole('button', { name: 'ADD ALL ITEMS TO CART' }).dblclick();
  await expect(sheet).toBeHidden();
  await expect(page.getByRole('heading', { name: 'My Cart' })).toBeVisible();
  // One piece was in the cart before, one was added in the sheet: ADD ALL doesn't add the part again.
  const [, added] = await backend.requests('/checkout/sync-cart');
  // The request carries totals, not increments: 1 piece before plus 1 from the sheet gives 2. If
  // ADD ALL had added the part again, this would be 3.
  expect(JSON.parse(added?.body ?? '')).toMatchObject({ offers: { [offers.ordinary]: 2 } });
});
