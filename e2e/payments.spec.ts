/*
 * Checks that an order is placed once and paid once, even when responses are late or lost, the app
 * restarts, or the customer leaves midway. Most journeys fill a cart in the backend, sign in, walk
 * to the payment step and place the order under a scripted fault. They then compare the messages
 * and PAY NOW buttons on the page with the number of requests the backend received. Sheets of the
 * payment providers are either answered through `standIns` or removed by `loseSheet`, which can
 * deliver their result later.
 */
import type { Page } from '@playwright/test';
import type { BackendControl } from '../backend/BackendControl';
import { EMAILS, PASSWORD } from '../backend/seeds/customers';
import { seedIds } from '../backend/seeds/seedIds';
import type { ServerCart } from '../src/api/records/cart';
import { PRESS_GUARD_MS } from '../src/config/waits';
import { PAYMENT_MESSAGES } from '../src/features/checkout/paymentMessages';
import { fillCart, goToPayment, openFromMenu } from './checkoutSteps';
import { button } from './controls';
import { expect, journey } from './journey';
import { passwordField, enterUsername } from './signInSteps';
import { startSignedIn } from './startSignedIn';
import { stopClock } from './stopClock';

const { ordinary, withTwoInStock } = seedIds.offers;
const PLACE = '/checkout/place-order';
const PAY = '/sales/order/pay/';

/**
 * Stands in for a missing bounding box, so that the coordinates can be read without a null check.
 */
const NOWHERE = { x: 0, y: 0, width: 0, height: 0 };

const placeOrder = (page: Page) => button(page, /^PLACE ORDER/);
const payNow = (page: Page) => button(page, /^PAY NOW/);
const message = (page: Page) => page.getByRole('alertdialog');
/**
 * The space after the name is part of the pattern: it matches a sheet titled like "Razorpay
 * (test)".
 */
const providersSheet = (page: Page) => page.getByRole('dialog', { name: /^(Razorpay|Paytm) / });

async function openOrdersFrom(page: Page) {
  await message(page).getByRole('link', { name: 'My Orders' }).tap();
  // Waits until orders are drawn, on either layout of the page. Callers count PAY NOW buttons
  // next, and a count taken too early would be 0.
  await expect(button(page, /^Open order|^#/).first()).toBeVisible();
}

/** Places an order whose response is held back until `backend.behave()`. */
async function placeSlowly(page: Page, backend: BackendControl) {
  await fillCart(backend, EMAILS.plain, { [ordinary]: 2 });
  await startSignedIn(page, backend);
  await goToPayment(page);
  // The order exists in the backend at once, but the app doesn't learn of it. That gap is what the
  // callers test.
  await backend.misbehave({ path: PLACE, isProcessed: true, isHeld: true });
  await placeOrder(page).tap();
  // Makes sure that the request has left before the caller navigates away or reloads.
  await expect.poll(() => backend.requests(PLACE)).toHaveLength(1);
}

journey('an order that is still being placed can’t be placed again', async ({ page, backend }) => {
  await placeSlowly(page, backend);

  // Leaves the checkout and walks through it again, to reach the payment step a second time with
  // the first request still open.
  await openFromMenu(page, 'Orders');
  await button(page, 'Home').tap();
  await button(page, 'CHECKOUT').tap();
  await button(page, 'PROCEED').tap();
  await button(page, 'CONTINUE').tap();
  // The new visit to the step must know of the request started by the earlier one.
  await expect(placeOrder(page)).toBeDisabled();
  await backend.behave();

  await expect(message(page)).toContainText('was placed, but it is not paid yet');
  await openOrdersFrom(page);
  await expect(payNow(page)).toHaveCount(1);
  await openFromMenu(page, 'Cart');
  await expect(page.getByText('Shopping cart is empty')).toBeVisible();
  expect(await backend.requests(PLACE)).toHaveLength(1);
});

for (const provider of ['Razorpay', 'Paytm']) {
  journey(`an order that is already paid isn’t paid by ${provider}`, async ({ page, backend }) => {
    await fillCart(backend, EMAILS.plain, { [ordinary]: 2 });
    await startSignedIn(page, backend);
    await goToPayment(page);
    await page.getByRole('radio', { name: provider }).tap();
    // The held response gives time to leave the checkout, so the order is completed while another
    // page is open.
    await backend.misbehave({ path: PLACE, isHeld: true });
    await placeOrder(page).tap();
    await openFromMenu(page, 'Orders');
    await backend.behave();

    // The checkout opens its payment sheet only once it is focused again.
    await payNow(page).tap();
    await page.getByRole('radio', { name: 'Bank transfer' }).tap();
    await button(page, 'CONFIRM').tap();
    await expect(page.getByText(PAYMENT_MESSAGES.pending)).toBeVisible();
    // Focusing the checkout makes it continue with its payment. It must then find the order paid
    // and show neither a failure nor a provider's sheet.
    await openFromMenu(page, 'Cart');
    await expect(page.getByText('This order is already paid')).toBeVisible();
    await expect(page.getByText('Payment failed')).toBeHidden();
    await expect(payNow(page)).toBeHidden();
    await expect(providersSheet(page)).toBeHidden();
  });
}

journey('a restart repeats neither a pending order nor a payment', async ({ page, backend }) => {
  await placeSlowly(page, backend);
  // The reload throws away what the page held in memory, and the response is still held. The app
  // must find out by itself that the order was placed.
  await page.reload();
  await expect(message(page)).toContainText('was placed');
  await openOrdersFrom(page);
  await expect(payNow(page)).toHaveCount(1);
  await backend.behave();

  // The system may end the app while the bank's app is in front.
  await payNow(page).tap();
  await button(page, 'CONFIRM').tap();
  await expect(providersSheet(page)).toBeVisible();
  await page.reload();
  await expect(message(page)).toBeHidden();
  await openFromMenu(page, 'Orders');
  await expect(page.getByText('Payment Processing')).toBeVisible();
  // The provider never reported a result, so the payment may still arrive. Offering to pay again
  // could charge the customer twice.
  await expect(payNow(page)).toBeHidden();
});

journey('lost responses show that the result is still unknown', async ({ page, backend }) => {
  await fillCart(backend, EMAILS.business, { [ordinary]: 1 });
  await startSignedIn(page, backend, EMAILS.business);
  await goToPayment(page);
  // Three faults at once, each used up by one request: the order is placed but its response is
  // lost, and the cart and the order list fail too. The app then has nothing to tell it whether
  // the order exists, so it may only say that it may have been placed.
  await backend.misbehave({ path: '/checkout/cart', times: 1, status: 500 });
  await backend.misbehave({ path: PLACE, times: 1, isProcessed: true, isCutOff: true });
  await backend.misbehave({ path: '/sales/order/list', times: 1, isCutOff: true });
  await placeOrder(page).tap();
  await expect(message(page)).toContainText('Your order may have been placed');
  await openOrdersFrom(page);
  // The list can be loaded by now, so the vague message gives way to a definite one.
  await expect(message(page)).toContainText('was placed');
  await button(page, 'OK').tap();

  await backend.misbehave({ path: PAY, times: 1, isProcessed: true, status: 504 });
  // This customer can have other unpaid orders, so the count is compared with the one before:
  // exactly one button must disappear, although the payment was answered with 504.
  const count = await payNow(page).count();
  await payNow(page).first().tap();
  await page.getByRole('radio', { name: 'tarvel Wallet' }).tap();
  await button(page, 'CONFIRM').tap();
  await expect(page.getByText(PAYMENT_MESSAGES.pending).first()).toBeVisible();
  await expect(payNow(page)).toHaveCount(count - 1);
  expect(await backend.requests(PLACE)).toHaveLength(1);
});

journey('a double tap never places an order before its review', async ({ page, backend }) => {
  await fillCart(backend, EMAILS.plain, { [ordinary]: 1, [withTwoInStock]: 1 });
  await startSignedIn(page, backend);
  // Leave only one payment provider: then the order is placed as soon as the payment step opens.
  await page.route('**/checkout/cart', async (route) => {
    const response = await route.fetch();
    const cart = (await response.json()) as ServerCart;
    await route.fulfill({ response, json: { ...cart, payments: cart.payments.slice(0, 1) } });
  });
  // Opens the app anew, so that it loads the cart through the route above.
  await page.goto('/');
  await button(page, 'CHECKOUT').tap();
  // Without the review, CONTINUE has nothing to confirm yet and must stay disabled.
  await backend.misbehave({ path: '/checkout/review', isHeld: true });
  // Measured before the tap, because PROCEED is gone afterwards and its place is needed for the
  // second tap.
  const { x, y, width, height } = (await button(page, 'PROCEED').boundingBox()) ?? NOWHERE;
  // With time standing still, the second tap surely falls within the time of a double tap, however
  // slow the test runs.
  await stopClock(page);
  await button(page, 'PROCEED').tap();
  // The second half of a double tap on PROCEED hits CONTINUE.
  await expect(button(page, 'CONTINUE')).toBeAttached();
  // A raw touch at the middle of the old button. A tap through a locator would wait until CONTINUE
  // is enabled and so miss the case.
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  await page.clock.resume();
  await expect(button(page, 'CONTINUE')).toBeDisabled();
  await backend.behave();
  await expect(page.getByText('Grand Total')).toBeVisible();
  // Gives a wrongly accepted tap the time to place an order before the requests are checked.
  await page.waitForTimeout(PRESS_GUARD_MS);
  expect(await backend.requests(PLACE)).toEqual([]);

  await page.evaluate(() => standIns?.setPayment('Pay'));
  // A deliberate press now goes all the way: with one provider there is nothing to choose, so the
  // order is placed and paid at once.
  await button(page, 'CONTINUE').tap();
  await expect(page.getByText(PAYMENT_MESSAGES.success)).toBeVisible();
  expect(await backend.requests(PLACE)).toHaveLength(1);
});

journey('an order whose payment is refused is paid in another way', async ({ page, backend }) => {
  await fillCart(backend, EMAILS.business, { [ordinary]: 1 });
  await startSignedIn(page, backend, EMAILS.business);
  await goToPayment(page);
  const detail = 'Your credit is used up';
  // Refuses the payment but not the order, so the order exists and is still unpaid.
  await backend.misbehave({ path: PAY, times: 1, status: 409, body: { detail, status: 409 } });
  await page.getByRole('radio', { name: 'tarvel Wallet' }).tap();
  await placeOrder(page).tap();
  await expect(page.getByText('Payment failed')).toBeVisible();
  // The reason given by the backend must reach the customer, not just a general failure.
  await expect(page.getByText(detail).first()).toBeVisible();

  // Pays the order that already exists, instead of placing another one.
  await payNow(page).tap();
  await page.getByRole('radio', { name: 'Bank transfer' }).tap();
  await button(page, 'CONFIRM').tap();
  await expect(page.getByText(PAYMENT_MESSAGES.success)).toBeVisible();
  await expect(payNow(page)).toBeHidden();
});

/** Removes the provider's sheet without a result. The returned function sends the result later. */
async function loseSheet(page: Page) {
  // A handle keeps pointing to this element after its removal, whereas a locator would search the
  // page again and find nothing.
  const sheet = await providersSheet(page).elementHandle();
  await sheet?.evaluate((element) => element.remove());
  // Tells the app that it is in front again, as after a return from the provider without an
  // answer.
  await page.evaluate(() => standIns?.setInFront(true));
  return (result: string) =>
    sheet?.evaluate((element, label) => {
      const buttons = [...element.querySelectorAll('button')];
      // The button is no longer in the document, but a scripted click still runs its handler, so
      // the result arrives late.
      buttons.find(({ textContent }) => textContent === label)?.click();
    }, result);
}

/**
 * Ways to leave the wait for a silent provider, each paired with the result that arrives
 * afterwards. `continues` marks the case in which the customer has also left the pending message
 * by then.
 */
const WAYS_TO_LEAVE = [
  {
    name: 'the back key',
    skipResult: async (page: Page) => {
      await page.keyboard.press('Escape');
      // An impatient second press: the success page that has just opened must ignore it.
      await page.keyboard.press('Escape');
    },
    provider: 'Razorpay',
    result: 'Pay',
    expectedText: PAYMENT_MESSAGES.success,
  },
  {
    name: 'a tap on an earlier step',
    skipResult: (page: Page) => button(page, 'Review').tap(),
    provider: 'Paytm',
    result: 'Fail',
    expectedText: PAYMENT_MESSAGES.failed,
  },
  {
    name: 'opening the cart',
    skipResult: (page: Page) => openFromMenu(page, 'Cart'),
    provider: 'Razorpay',
    continues: true,
    result: 'Cancel',
    expectedText: 'The payment was cancelled',
  },
];

for (const { name, skipResult, provider, continues, result, expectedText } of WAYS_TO_LEAVE) {
  journey(`${name} leaves a payment whose provider doesn’t respond`, async ({ page, backend }) => {
    await fillCart(backend, EMAILS.plain, { [ordinary]: 2 });
    await startSignedIn(page, backend);
    await goToPayment(page);
    await page.getByRole('radio', { name: provider }).tap();
    await placeOrder(page).tap();
    const sendResult = await loseSheet(page);
    await skipResult(page);
    // With no result, the order counts as pending and offers no second payment.
    await expect(page.getByText(PAYMENT_MESSAGES.pending)).toBeVisible();
    await expect(payNow(page)).toBeHidden();

    if (continues) await button(page, 'CONTINUE SHOPPING').tap();
    await sendResult(result);
    // The late result must replace the pending state with one message, not be dropped or shown
    // twice.
    await expect(page.getByText(expectedText)).toHaveCount(1);
    // Wait as long as a second message would take to appear.
    await page.waitForTimeout(1000);
    await expect(page.getByText(expectedText)).toHaveCount(1);
    // Neither leaving nor the late result may start another payment.
    expect(await backend.requests(PAY)).toHaveLength(1);
  });
}

journey('a late payment doesn’t disturb the next customer’s order', async ({ page, backend }) => {
  // Both carts are filled up front, because the second customer signs in on the same page and goes
  // straight to the checkout.
  await fillCart(backend, EMAILS.plain, { [ordinary]: 2 });
  await fillCart(backend, EMAILS.business, { [ordinary]: 1 });
  await startSignedIn(page, backend);
  await goToPayment(page);
  await placeOrder(page).tap();
  const sendResult = await loseSheet(page);
  await openFromMenu(page, 'Logout');

  await enterUsername(page, EMAILS.business);
  await passwordField(page).fill(PASSWORD);
  await page.keyboard.press('Enter');
  await button(page, 'PROCEED TO CHECKOUT').last().tap();
  await button(page, 'PROCEED').tap();
  await button(page, 'CONTINUE').tap();
  await expect(placeOrder(page)).toBeVisible();
  // The first customer's result arrives while the second one is about to pay.
  await sendResult('Fail');
  await placeOrder(page).tap();
  // The second order still opens its own sheet, so the failure wasn't taken for a result of this
  // order.
  await expect(providersSheet(page)).toBeVisible();
});
