import type { Page } from '@playwright/test';
import type { BackendControl } from '../backend/BackendControl';
import { EMAILS } from '../backend/seeds/customers';
import { landmarks } from '../backend/seeds/landmarks';
import type { ServerCart } from '../src/api/records/cart';
import { PAYMENT_MESSAGES } from '../src/features/checkout/paymentMessages';
import { fillCart, goToPayment, openFromMenu } from './checkoutSteps';
import { button } from './controls';
import { expect, journey } from './journey';
import { startSignedIn } from './startSignedIn';
import { stopClock } from './stopClock';

const { ordinary, withTwoInStock } = landmarks.offers;
const PLACE = '/checkout/place-order';
const PAY = '/sales/order/pay/';

const NOWHERE = { x: 0, y: 0, width: 0, height: 0 };

const placeOrder = (page: Page) => button(page, /^PLACE ORDER/);
const payNow = (page: Page) => button(page, /^PAY NOW/);
const message = (page: Page) => page.getByRole('alertdialog');
const providersSheet = (page: Page) => page.getByRole('dialog', { name: 'Razorpay (test)' });

async function openOrdersFrom(page: Page) {
  await message(page).getByRole('link', { name: 'My Orders' }).tap();
  await expect(button(page, /^Open order|^#/).first()).toBeVisible();
}

/** The order is placed, but its answer is late. */
async function placeSlowly(page: Page, backend: BackendControl) {
  await fillCart(backend, EMAILS.plain, { [ordinary]: 2 });
  await startSignedIn(page, backend);
  await goToPayment(page);
  await backend.misbehave({ path: PLACE, isCarriedOut: true, isHeld: true });
  await placeOrder(page).tap();
  await expect.poll(() => backend.requests(PLACE)).toHaveLength(1);
}

journey('whoever leaves a slow order can’t place it twice', async ({ page, backend }) => {
  await placeSlowly(page, backend);

  await openFromMenu(page, 'Orders');
  await button(page, 'Home').tap();
  await button(page, 'CHECKOUT').tap();
  await button(page, 'PROCEED').tap();
  await button(page, 'CONTINUE').tap();
  await expect(placeOrder(page)).toBeDisabled();
  await backend.behave();

  await expect(message(page)).toContainText('was placed, but it is not paid yet');
  await openOrdersFrom(page);
  await expect(payNow(page)).toHaveCount(1);
  await openFromMenu(page, 'Cart');
  await expect(page.getByText('Shopping cart is empty')).toBeVisible();
  expect(await backend.requests(PLACE)).toHaveLength(1);
});

journey('an order that was paid elsewhere isn’t paid once more', async ({ page, backend }) => {
  await fillCart(backend, EMAILS.plain, { [ordinary]: 2 });
  await startSignedIn(page, backend);
  await goToPayment(page);
  await backend.misbehave({ path: PLACE, isHeld: true });
  await placeOrder(page).tap();
  await openFromMenu(page, 'Orders');
  await backend.behave();

  // The checkout waits for her, and so does its payment sheet.
  await payNow(page).tap();
  await page.getByRole('radio', { name: 'Bank transfer' }).tap();
  await button(page, 'CONFIRM').tap();
  await expect(page.getByText(PAYMENT_MESSAGES.pending)).toBeVisible();
  await openFromMenu(page, 'Cart');
  await expect(page.getByText('This order is already paid')).toBeVisible();
  await expect(page.getByText('Payment failed')).toBeHidden();
  await expect(payNow(page)).toBeHidden();
  await expect(providersSheet(page)).toBeHidden();
});

journey('what was under way when the app ended isn’t begun anew', async ({ page, backend }) => {
  await placeSlowly(page, backend);
  await page.reload();
  await expect(message(page)).toContainText('could not find out whether your order was placed');
  await openOrdersFrom(page);
  await expect(payNow(page)).toHaveCount(1);
  await backend.behave();

  // The system ends the app while she is in her bank's.
  await payNow(page).tap();
  await button(page, 'CONFIRM').tap();
  await expect(providersSheet(page)).toBeVisible();
  await page.reload();
  await expect(message(page)).toBeHidden();
  await openFromMenu(page, 'Orders');
  await expect(page.getByText('Payment Processing')).toBeVisible();
  await expect(payNow(page)).toBeHidden();
});

journey('answers that are lost are told as what they are', async ({ page, backend }) => {
  await fillCart(backend, EMAILS.business, { [ordinary]: 1 });
  await startSignedIn(page, backend, EMAILS.business);
  await goToPayment(page);
  await backend.misbehave({ path: '/checkout/cart', times: 1, status: 500 });
  await placeOrder(page).tap();
  await button(page, 'PROCEED').tap();
  await button(page, 'CONTINUE').tap();
  await backend.misbehave({ path: PLACE, times: 1, isCarriedOut: true, isCutOff: true });
  await placeOrder(page).tap();
  await expect(message(page)).toContainText('could not find out whether your order was placed');
  await openOrdersFrom(page);

  await backend.misbehave({ path: PAY, times: 1, isCarriedOut: true, status: 504 });
  const count = await payNow(page).count();
  await payNow(page).first().tap();
  await page.getByRole('radio', { name: 'tarvel Wallet' }).tap();
  await button(page, 'CONFIRM').tap();
  await expect(page.getByText(PAYMENT_MESSAGES.pending).first()).toBeVisible();
  await expect(payNow(page)).toHaveCount(count - 1);
  expect(await backend.requests(PLACE)).toHaveLength(1);
});

journey('nothing is ordered that she hasn’t seen', async ({ page, backend }) => {
  await fillCart(backend, EMAILS.plain, { [ordinary]: 1, [withTwoInStock]: 1 });
  await startSignedIn(page, backend);
  // There is only one way to pay, so that the order needs no press at the last step.
  await page.route('**/checkout/cart', async (route) => {
    const response = await route.fetch();
    const cart = (await response.json()) as ServerCart;
    await route.fulfill({ response, json: { ...cart, payments: cart.payments.slice(0, 1) } });
  });
  await page.goto('/');
  await button(page, 'CHECKOUT').tap();
  await backend.misbehave({ path: '/checkout/review', isHeld: true });
  const { x, y, width, height } = (await button(page, 'PROCEED').boundingBox()) ?? NOWHERE;
  await stopClock(page);
  await button(page, 'PROCEED').tap();
  // Her finger falls twice, and finds another button there.
  await expect(button(page, 'CONTINUE')).toBeAttached();
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  await page.clock.resume();
  await button(page, 'CONTINUE').tap();
  await backend.behave();
  await expect(page.getByText('Grand Total')).toBeVisible();
  // As long as the button takes no second press.
  await page.waitForTimeout(1000);
  expect(await backend.requests(PLACE)).toEqual([]);

  await page.evaluate(() => standIns?.setPayment('Pay'));
  await button(page, 'CONTINUE').tap();
  await expect(page.getByText(PAYMENT_MESSAGES.success)).toBeVisible();
  expect(await backend.requests(PLACE)).toHaveLength(1);
});
