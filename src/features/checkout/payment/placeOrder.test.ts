/*
 * Runs checkout and pay-now against a store and a test backend, from the review of the cart to the
 * payment's status. A test reviews an order, sets what the provider's sheet will answer and which
 * requests go wrong, places the order, and then reads the status, the store, the alerts and the
 * requests that the backend received. Faults for the cart, the placement or the payment are set
 * after the review, which would otherwise run into them itself. The helpers share one store
 * variable, which is replaced before each test, and the order last created in that store. Many
 * tests end with a second payment, as its toast tells whether the order still counted as unpaid.
 */
import { waitFor } from '@testing-library/react-native';
import { REHYDRATE } from 'redux-persist';
import { cartApi } from '@/api/cartApi';
import type { CartOffer } from '@/api/records/cart';
import type { PaymentStatus } from '@/api/records/payments';
import { refetchQuery } from '@/api/refetchQuery';
import { Messages } from '@/config/Messages';
import { logout, signOutWhenExpired } from '@/features/account/logout';
import { userApi } from '@/features/account/userApi';
import { paytm, razorpay } from '@/platform/payments';
import { standIns, type PaymentChoice } from '@/platform/standIns.web';
import { hideAlert } from '@/store/alertSlice';
import { updateLocalOffers } from '@/store/cartActions';
import { initialState } from '@/store/checkoutReducer';
import { getPaymentProvidersAttempt } from '@/store/paymentActions';
import { isProcessingPaymentStatus, setOrderProcessingPayment } from '@/store/processingPayments';
import { createStore, type AppStore } from '@/store/store';
import { EMAILS } from '../../../../backend/seeds/customers';
import { seedIds } from '../../../../backend/seeds/seedIds';
import { backend } from '../../../../test/backend';
import { requestAsCustomer } from '../../../../test/requestAsCustomer';
import { sampleCartLine } from '../../../../test/samples';
import { signIn } from '../../../../test/signIn';
import { waitForRequests } from '../../../../test/waitForRequests';
import { addProductToCart } from '../addProductToCart';
import { checkoutApi } from '../checkoutApi';
import { watchLostOrders } from '../lostOrder';
import { PAYMENT_MESSAGES } from '../paymentMessages';
import { composeCheckoutOrder, type ReviewedOrder } from '../review/composeCheckoutOrder';
import { closePayNow } from './closePayNow';
import { payNow } from './payNow';
import { placeOrder } from './placeOrder';

// Both are set up once, when the module loads and before the first store exists. They take no
// store, so a test can replace its store without repeating them.
signOutWhenExpired();
watchLostOrders();

const LIST = '/sales/order/list';
/**
 * Ends with a slash because the order's id and the provider's follow, as in
 * /sales/order/pay/12/razorpay. The backend helper finds requests by a part of their path, so this
 * one text covers the payments of any order.
 */
const PAY = '/sales/order/pay/';
const PROCESS = '/sales/payment/process';

const ordinary = sampleCartLine({ id: seedIds.offers.ordinary });
/**
 * In hundredths, as the Paytm amount below shows: 100_050 stands for 1000.50. The line in the cart
 * and the backend's offer both take this value, so that pricing the cart doesn't change it.
 */
const OTHER_PRICE = 100_050;
/**
 * A second line that stays out of the order unless a test passes it to reviewOrder with a
 * quantity, or adds it to the cart after the review.
 */
const other = sampleCartLine({
  id: seedIds.offers.withTwoInStock,
  quantity: 1,
  price: OTHER_PRICE,
});

/**
 * The helpers read this variable when they are called, so a test may sign another customer in to a
 * new store and go on using them.
 */
let store: AppStore;

beforeEach(async () => {
  // Tests count requests from here on, so those of the test before must be gone.
  await backend.forgetRequests();
  // Undoes what an earlier test has changed in the offers, such as a stock of 3. A stock of 0
  // doesn't mean sold out here: the tests order two pieces with it.
  const change = { stockQuantity: 0, isDisabled: false };
  await backend.changeOffer(ordinary.id, change);
  await backend.changeOffer(other.id, { ...change, price: OTHER_PRICE });
  store = createStore();
  await signIn(store, EMAILS.business);
});

/**
 * Brings the store to the point where a customer has reviewed the cart, and returns the order as
 * the review shows it. The steps build on each other: the address is needed for pricing, and the
 * priced lines for the packages.
 */
async function reviewOrder(...changed: CartOffer[]): Promise<ReviewedOrder> {
  const { getShippingAddressList } = userApi.endpoints;
  const [shipping] = await store.dispatch(getShippingAddressList.initiate()).unwrap();
  if (!shipping) throw new Error('The customer has no address');
  // Another test may have left the other line in the account's cart.
  const lines = [ordinary, { ...other, quantity: 0 }, ...changed];
  // The map keeps the last line of an id, so the lines passed in win. With other at quantity 1
  // passed in, the list holds other twice, at 0 and at 1, and 1 remains.
  store.dispatch(updateLocalOffers([...new Map(lines.map((line) => [line.id, line])).values()]));
  await store.dispatch(cartApi.endpoints.getCart.initiate({ deliveryInfo: { shipping } }));
  // Read only after the pricing, so that the review gets the lines and quantities as the cart
  // holds them then, as an object from id to quantity.
  const { offers: priced } = store.getState().cart;
  const offers = Object.fromEntries(priced.map(({ id, quantity }) => [id, quantity]));
  const { getCheckoutReview } = checkoutApi.endpoints;
  const { packages } = await store
    .dispatch(getCheckoutReview.initiate({ offers, shipping: shipping.id }))
    .unwrap();
  return composeCheckoutOrder(packages, priced, { shipping });
}

/**
 * A checkout that stays in front and has the focus at once, so placeOrder doesn't wait for the
 * customer. Tests of a checkout that was left override single functions of it.
 */
const here = { isInFront: () => true, waitForFocus: async () => true, onCanSkipResult: () => {} };

/**
 * Gives a promise of the payment's status, which is undefined if the order wasn't placed or its
 * result is no longer shown. While another order is being placed, the call itself gives undefined,
 * without a promise.
 */
const place = (order: ReviewedOrder, providerId: string, screen = here) =>
  store.dispatch(placeOrder({ order, providerId, screen }));

/**
 * Asks about the order created last. Without one it asks for id 0 instead of failing.
 */
function isBeingPaid(): boolean {
  const { createdOrder, processingPayments } = store.getState().orders;
  return isProcessingPaymentStatus(createdOrder?.id ?? 0, processingPayments);
}

/**
 * Toasts are kept apart from alerts: a toast's text is in timeoutAlertParams, an alert's in
 * alertMessage. It is undefined while there is no toast.
 */
const getToast = () => store.getState().alert.timeoutAlertParams?.message;

/** Tries to pay for the order again, from the wallet, and expects this toast. */
async function expectPayAgain(toast: string) {
  // The wallet suits this check because it opens no sheet: payNow goes on with it even if no
  // pay-now sheet is open for the order, where it would stop for Razorpay or Paytm.
  const orderId = store.getState().orders.createdOrder?.id ?? 0;
  await store.dispatch(payNow({ orderId, providerId: 'tarvel_wallet', onStatus: () => {} }));
  // payNow doesn't wait for the step that shows the result, so the toast can come after its
  // promise has resolved.
  await waitFor(() => expect(getToast()).toBe(toast));
}

/**
 * Changes every line in all packages but leaves the order's totals as they were. The review then
 * differs from the cart in just the given fields.
 */
const withLines = (change: Partial<CartOffer>) => (order: ReviewedOrder) => ({
  ...order,
  packages: order.packages.map((entry) => ({
    ...entry,
    items: entry.items.map((line) => ({ ...line, ...change })),
  })),
});

/**
 * These two toasts tell the outcomes of a second payment apart: the first means that the order
 * already counted as being paid, the second that it was unpaid until now.
 */
const UNDER_WAY = PAYMENT_MESSAGES.pending;
const NEWLY_PAID = PAYMENT_MESSAGES.success;

// The spies are made inside the test, so the table holds functions. Razorpay gets the total as a
// number in hundredths, Paytm as text with two decimals: 123450 becomes '1234.50'.
test.each([
  ['razorpay', () => jest.spyOn(razorpay, 'open'), (total: number) => total],
  [
    'paytm',
    () => jest.spyOn(paytm, 'startTransaction'),
    (total: number) => (total / 100).toFixed(2),
  ],
])('the shop and %s get the order as it was reviewed', async (providerId, watch, toAmount) => {
  standIns.setPayment('Pay');
  const opened = watch();
  store = createStore();
  await signIn(store, EMAILS.plain);
  const { getShippingAddressList, getBillingAddressList } = userApi.endpoints;
  // Takes the second shipping address, while reviewOrder prices the cart for the first. The pin
  // expected below therefore shows that the placement prices the cart again, for the address in
  // the order.
  const [, shipping] = await store.dispatch(getShippingAddressList.initiate()).unwrap();
  const [billing] = await store.dispatch(getBillingAddressList.initiate()).unwrap();
  const reviewed = withLines({ reference: 'Blue Swift' })(await reviewOrder());
  if (!shipping || !billing) throw new Error('The customer has too few addresses');
  const order = { ...reviewed, address: { shipping, billing }, isDisabledReplacements: true };
  // Drops the pricing request of the review, so that the first cart request found below is the one
  // that placeOrder sends.
  await backend.forgetRequests();
  expect(await place(order, providerId)).toBe('success');

  const [priced] = await backend.requests('/checkout/cart');
  expect(JSON.parse(priced?.body ?? '')).toMatchObject({ pin: String(shipping.pin) });
  const [placed] = await backend.requests('/checkout/place-order');
  expect(JSON.parse(placed?.body ?? '')).toEqual({
    packages: [
      {
        packageId: expect.any(Number),
        offers: [{ id: ordinary.id, qty: 2, reference: 'Blue Swift' }],
        deliveryOption: { type: 'standard', option: { id: 'standard' } },
      },
    ],
    shipping: shipping.id,
    billing: billing.id,
    isDisabledReplacements: true,
  });
  const amount = toAmount(order.grandTotal);
  expect(opened.mock.calls).toEqual([[expect.objectContaining({ amount })]]);
});

// The last column is the toast of a second payment. Only a failed payment leaves the order open to
// one; a pending payment blocks it just as a successful one does.
test.each<[provider: string, PaymentChoice | undefined, PaymentStatus, again: string]>([
  ['razorpay', 'Pay', 'success', UNDER_WAY],
  ['razorpay', 'Pending', 'pending', UNDER_WAY],
  ['razorpay', 'Cancel', 'failed', NEWLY_PAID],
  ['razorpay', 'Fail', 'failed', NEWLY_PAID],
  ['paytm', 'Pay', 'success', UNDER_WAY],
  ['paytm', 'Pending', 'pending', UNDER_WAY],
  ['paytm', 'Cancel', 'failed', NEWLY_PAID],
  ['bank_transfer', undefined, 'success', UNDER_WAY],
  ['tarvel_wallet', undefined, 'success', UNDER_WAY],
])('an order paid by %s (%s) ends as %s', async (providerId, answer, status, again) => {
  // The bank and the wallet open no sheet, so there is no answer to choose. The id 'bank_transfer'
  // finds its provider because it contains the name 'bank'.
  if (answer) standIns.setPayment(answer);
  const order = await reviewOrder();
  expect(await place(order, providerId)).toBe(status);

  const { cart, orders } = store.getState();
  // The cart is empty even if the payment failed: its lines belong to the order, which exists from
  // then on and can be paid later.
  expect(cart).toMatchObject({ total: 0, subTotal: 0 });
  expect(orders.createdOrder).toMatchObject({
    paymentMethod: providerId,
    subTotal: order.subTotal,
  });
  // The order counts as being paid before the shop confirms it.
  expect(isBeingPaid()).toBe(status !== 'failed');
  await expectPayAgain(again);
});

test('a pending Paytm payment of an older order is reported', async () => {
  // Cancelling leaves an order that exists and is unpaid, as a later payment needs.
  standIns.setPayment('Cancel');
  await place(await reviewOrder(), 'paytm');
  const orderId = store.getState().orders.createdOrder?.id ?? 0;
  standIns.setPayment('Pending');
  // Puts the store in the state of an open pay-now sheet for this order without loading any
  // providers. Otherwise payNow would take the sheet as closed and wouldn't open Paytm's.
  store.dispatch(getPaymentProvidersAttempt(orderId));
  await store.dispatch(payNow({ orderId, providerId: 'paytm', onStatus: () => {} }));
  await waitFor(() => expect(getToast()).toBe(UNDER_WAY));
});

// In these cases it is clear that nothing was paid. With paid: false, for example, the wallet's
// result is failed. No provider's name is part of 'barter', so payWithProvider falls back to
// failed as well.
test.each([
  ['the payment can’t be started', { path: PAY, status: 500 as const }, 'razorpay'],
  ['the bank refuses', { path: PAY, body: { data: { success: false } } }, 'bank_transfer'],
  ['the wallet holds too little', { path: PAY, body: { paid: false } }, 'tarvel_wallet'],
  ['the wallet is refused', { path: PAY, status: 409 as const }, 'tarvel_wallet'],
  ['nobody knows the provider', { path: PAY, body: {} }, 'barter'],
])('when %s, the order exists and can be paid again at once', async (_case, fault, providerId) => {
  standIns.setPayment('Pay');
  const order = await reviewOrder();
  await backend.misbehave(fault);
  expect(await place(order, providerId)).toBe('failed');
  expect(store.getState().orders.createdOrder).not.toBeNull();
  expect(store.getState().cart.offers).toEqual([]);
  // The second payment uses the same path, so the fault has to end before it.
  await backend.behave();
  await expectPayAgain(NEWLY_PAID);
});

// Here the money may have been taken though the shop's answer is missing or unusable, so the order
// must stay blocked. The status 'authorised' has no entry in PAYMENT_MESSAGES, so readResult drops
// it and the pending result takes its place. With isProcessed the backend does its work before the
// answer fails.
test.each([
  ['the wallet is cut off', { path: PAY, isProcessed: true, isCutOff: true }, 'tarvel_wallet'],
  ['the wallet’s response is empty', { path: PAY, body: 'null' }, 'tarvel_wallet'],
  ['the bank times out', { path: PAY, isProcessed: true, status: 504 as const }, 'bank_transfer'],
  ['the shop fails to process a payment', { path: PROCESS, status: 500 as const }, 'razorpay'],
  ['the shop’s response is unreadable', { path: PROCESS, body: 'nothing' }, 'paytm'],
  ['the shop’s status is unknown', { path: PROCESS, body: { status: 'authorised' } }, 'paytm'],
])('when %s, the payment counts as pending', async (_case, fault, providerId) => {
  standIns.setPayment('Pay');
  const order = await reviewOrder();
  await backend.misbehave(fault);
  expect(await place(order, providerId)).toBe('pending');
  expect(isBeingPaid()).toBe(true);
  // A missing confirmation isn't shown as an error: processPayment raises an alert only for a
  // cancelled payment.
  expect(store.getState().alert.alertState).toBe(false);
});

const unchanged = (order: ReviewedOrder) => order;
const CHANGED = Messages.cartChanged.title;

describe('an order is placed only if the cart still matches the review', () => {
  // Changes the local cart after the review, without a check for a line with the same id.
  const add = (line: CartOffer) =>
    store.dispatch(updateLocalOffers([...store.getState().cart.offers, line]));

  // The columns are the name, a change to the reviewed order, a change to the cart or the backend,
  // and the toast of a refusal, where undefined means placed. Changing the review stands for a
  // changed shop: with quantity 5 in the review and 2 in the cart, the two differ either way.
  // Prices that can't be loaded don't stop the order.
  test.each<[string, (order: ReviewedOrder) => ReviewedOrder, () => unknown, string | undefined]>([
    ['placed: nothing has changed', unchanged, () => undefined, undefined],
    [
      'placed: a removed line isn’t synced yet',
      unchanged,
      () => add({ ...other, quantity: 0 }),
      undefined,
    ],
    [
      'placed: the review has left a line out',
      (order) => ({ ...order, leftOut: [other.id] }),
      () => add(other),
      undefined,
    ],
    [
      'refused: the review has left everything out',
      (order) => ({ ...order, packages: [], leftOut: [ordinary.id] }),
      () => undefined,
      CHANGED,
    ],
    ['refused: there is more of a part', withLines({ quantity: 5 }), () => undefined, CHANGED],
    [
      'refused: delivery has another price',
      withLines({ deliveryPrice: 1 }),
      () => undefined,
      CHANGED,
    ],
    [
      'refused: the platform takes another fee',
      withLines({ serviceChargePrice: 1 }),
      () => undefined,
      CHANGED,
    ],
    ['refused: a part was added', unchanged, () => add(other), CHANGED],
    [
      'placed: the prices can’t be loaded',
      unchanged,
      () => backend.misbehave({ path: '/checkout/cart', status: 500 }),
      undefined,
    ],
    [
      'placed: the pricing gets no response',
      unchanged,
      () => backend.misbehave({ path: '/checkout/cart', isCutOff: true }),
      undefined,
    ],
  ])('%s', async (_case, changeReview, changeCart, refusal) => {
    const order = await reviewOrder();
    // Comes after the review, so that the review doesn't know of the change, and before the
    // placement, which has to notice it.
    await changeCart();
    expect(await place(changeReview(order), 'bank_transfer')).toBe(refusal ? undefined : 'success');
    if (refusal) expect(getToast()).toBe(refusal);
    expect(await backend.requests('/checkout/place-order')).toHaveLength(refusal ? 0 : 1);
    // The flag has to be cleared after a refusal too, not only after an order.
    expect(store.getState().checkout.isFetching).toBe(false);
  });
});

test('if the checkout was left, an alert says that the order was not placed', async () => {
  const order = await reviewOrder();
  // The checkout is neither in front nor focused again, so the refusal appears as an alert instead
  // of the toast that the tests above expect.
  const away = { ...here, isInFront: () => false, waitForFocus: async () => false };
  expect(await place(withLines({ price: 1 })(order), 'bank_transfer', away)).toBeUndefined();
  expect(store.getState().alert.alertMessage).toMatch(/^Your order was not placed/);
});

test.each([
  [{ STATUS: 'PENDING' }, 'pending'],
  [{ STATUS: 'TXN_FAILURE' }, 'failed'],
  ['nothing', 'failed'],
])('with Paytm’s response %j an order’s payment is %s', async (answer, status) => {
  jest.spyOn(paytm, 'startTransaction').mockResolvedValueOnce(answer);
  expect(await place(await reviewOrder(), 'paytm')).toBe(status);
  expect(isBeingPaid()).toBe(status === 'pending');
});

test('a business customer’s wallet payment raises the turnover at once', async () => {
  // payWithProvider loads the cart again only if the profile in the store is a business
  // customer's, so the profile must be there before the payment.
  await store.dispatch(userApi.endpoints.getProfile.initiate()).unwrap();
  const order = await reviewOrder();
  const { turnover } = store.getState().cart;
  expect(await place(order, 'tarvel_wallet')).toBe('success');
  // The cart is loaded again without anyone waiting for it, so the new turnover can arrive after
  // the result. It grows by the subtotal, not by the grand total.
  await waitFor(() => expect(store.getState().cart.turnover).toBe(turnover + order.subTotal));
});

test('one order is placed at a time, and removes only its own lines from the cart', async () => {
  const oilFilter = sampleCartLine({ id: 10 * seedIds.parts.withMaskedNumber, quantity: 1 });
  const order = await reviewOrder(oilFilter);
  // The ordered lines without the oil filter. They are added again during the placement, so the
  // filter alone should vanish from the cart entirely.
  const addedAgain = order.packages.flatMap(({ items }) =>
    items.filter(({ id }) => id !== oilFilter.id),
  );
  const PLACE = '/checkout/place-order';
  // The order is made at once, but its response waits until behave() is called. That leaves time
  // to change the cart in between.
  await backend.misbehave({ path: PLACE, isProcessed: true, isHeld: true });
  const placing = place(order, 'bank_transfer');
  // Tried twice: here right after the first call, and below once the request has reached the shop.
  // The block has to cover both moments.
  expect(place(order, 'bank_transfer')).toBeUndefined();
  await waitFor(async () => expect(await backend.requests(PLACE)).toHaveLength(1));
  expect(place(order, 'bank_transfer')).toBeUndefined();

  await backend.forgetRequests();
  store.dispatch(
    addProductToCart([...addedAgain.map((line) => ({ ...line, quantity: 1 })), other]),
  );
  await waitFor(async () => expect(await backend.requests('/checkout/sync-cart')).toHaveLength(1));
  await backend.behave();
  expect(await placing).toBe('success');
  const getLeft = () =>
    new Map(store.getState().cart.offers.map((line) => [line.id, line.quantity]));
  // Only the ordered pieces may go. Of the ordinary part 2 were ordered and 1 was added meanwhile,
  // so 1 is left; the other part was not in the order and keeps its 1.
  const left = new Map([...addedAgain, other].map(({ id }) => [id, 1]));
  expect(getLeft()).toEqual(left);
  // The sync during the placement has put the ordered lines back into the account's cart.
  await store.dispatch(refetchQuery(cartApi.endpoints.getCart, undefined));
  expect(getLeft()).toEqual(left);
});

test('ordered lines don’t return from a shop that leaves them in the account’s cart', async () => {
  const order = await reviewOrder();
  const reply = { id: 7_000_001, number: '2027/1' };
  // The invented reply takes the place of the real placement, so the account's cart keeps the
  // lines. The payment needs an invented reply too, as the backend has no order with this id.
  await backend.misbehave({ path: '/checkout/place-order', body: reply });
  await backend.misbehave({ path: PAY, body: { paid: true } });
  expect(await place(order, 'tarvel_wallet')).toBe('success');
  await store.dispatch(refetchQuery(cartApi.endpoints.getCart, undefined));
  expect(store.getState().cart.offers).toEqual([]);
});

// A refusal with 409 is certain, so its reason stands alone. After the other answers the order may
// exist, and the message says so, following the shop's reason if there is one.
test.each([
  ['a refusal', { status: 409 as const, body: { detail: 'Sold out', status: 409 } }, 'Sold out'],
  ['invalid JSON', { body: 'nothing' }, expect.stringContaining('Your order may have been placed')],
  ['a gateway time-out', { status: 504 as const }, expect.stringContaining('My Orders</a>')],
  [
    'a server error with a reason',
    { status: 503 as const, body: { detail: 'Too much to do', status: 503 } },
    expect.stringMatching(/^Too much to do.*Your order may have been placed.*My Orders<\/a>/),
  ],
  [
    'a server error without a reason',
    { status: 500 as const, body: 'nothing' },
    expect.stringMatching(/^Your order may have been placed/),
  ],
])('after %s the order isn’t paid, and the cart stays', async (_case, answer, message) => {
  // No other test orders these parts together, so that no earlier order passes for this one.
  const order = await reviewOrder({ ...other, quantity: 1 });
  await backend.misbehave({ path: '/checkout/place-order', ...answer });
  expect(await place(order, 'tarvel_wallet')).toBeUndefined();
  expect(store.getState().alert.alertMessage).toEqual(message);
  // The order may not exist, so its lines must not be lost from the cart.
  expect(store.getState().cart.offers).toHaveLength(
    order.packages.flatMap(({ items }) => items).length,
  );
  // Exactly one request: a repeated one could place the order twice.
  expect(await backend.requests('/checkout/place-order')).toHaveLength(1);
  expect(await backend.requests(PAY)).toEqual([]);
});

// The third column lists the calls of onStatus in order. A cancelled Razorpay payment gives
// 'failed' as soon as the sheet closes, and again with the shop's answer to the report.
test.each<[PaymentChoice, string, calls: PaymentStatus[], message: string]>([
  ['Pay', 'paytm', ['success'], NEWLY_PAID],
  ['Fail', 'paytm', ['failed'], 'Payment was not complete'],
  ['Fail', 'razorpay', ['failed'], 'Payment was not complete'],
  // The shop responds to the report of a cancelled payment, which gives a second status.
  ['Cancel', 'razorpay', ['failed', 'failed'], 'The payment was cancelled'],
])('a later payment shows its result: %s with %s', async (answer, providerId, calls, message) => {
  standIns.setPayment('Cancel');
  await place(await reviewOrder(), 'razorpay');
  standIns.setPayment(answer);
  const statuses: PaymentStatus[] = [];
  const orderId = store.getState().orders.createdOrder?.id ?? 0;
  store.dispatch(getPaymentProvidersAttempt(orderId));
  const onStatus = (status: PaymentStatus) => void statuses.push(status);
  await store.dispatch(payNow({ orderId, providerId, onStatus }));
  await waitFor(() => expect(getToast()).toBe(message));
  // Checked after the toast, which payWithProvider shows last, so the list of statuses is complete
  // by now.
  expect(statuses).toEqual(calls);
  // payNow has closed the pay-now sheet before the provider's opened.
  expect(store.getState().payment.orderId).toBeNull();
});

test('the late result of one order’s payment doesn’t change the state of another’s', async () => {
  standIns.setPayment('Pay');
  // Stops the first order after its sheet was paid, while the shop's answer to the report is
  // outstanding.
  await backend.misbehave({ path: PROCESS, isHeld: true });
  const first = place(await reviewOrder(), 'razorpay');
  await waitFor(async () => expect(await backend.requests(PROCESS)).toHaveLength(1));

  // A failed Razorpay payment sends no report, so the second order can finish while that path is
  // still held.
  standIns.setPayment('Fail');
  expect(await place(await reviewOrder(), 'razorpay')).toBe('failed');
  const { payment } = store.getState();
  expect(payment.paymentResultFetching).toBe(false);
  await backend.behave();
  expect(await first).toBe('success');
  // Compares the object itself, not its contents: the late result of the first order may not even
  // replace the payment state with an equal copy.
  expect(store.getState().payment).toBe(payment);
});

test('a late failure to load one order’s providers doesn’t close the sheet for the next order', async () => {
  await place(await reviewOrder(), 'tarvel_wallet');
  const { createdOrder } = store.getState().orders;
  const { getPaymentProviders } = checkoutApi.endpoints;
  const PROVIDERS = '/payment/providers/';
  // Applies to one request only. The delay lets the second order's providers load first, so that
  // the failure arrives when the sheet belongs to that order.
  await backend.misbehave({ path: PROVIDERS, times: 1, delayMs: 500, status: 500 });
  const former = store.dispatch(getPaymentProviders.initiate(1));
  await waitFor(async () => expect(await backend.requests(PROVIDERS)).toHaveLength(1));
  await store.dispatch(getPaymentProviders.initiate(createdOrder?.id ?? 0));
  // The checks below mean something only once the late failure has come in.
  await former;
  expect(store.getState().payment.orderId).toBe(createdOrder?.id);
  expect(store.getState().alert.alertState).toBe(false);
});

test('a pay-now sheet that was closed early can be opened at once again', async () => {
  const { getPaymentProviders } = checkoutApi.endpoints;
  await backend.misbehave({ path: '/payment/providers/', times: 1, isHeld: true });
  // With forceRefetch the second call sends its own request, though it asks for the same order as
  // the one that was closed.
  const loadProviders = () =>
    store.dispatch(getPaymentProviders.initiate(1, { forceRefetch: true }));
  const aborted = loadProviders();
  store.dispatch(closePayNow());
  expect(store.getState().payment.orderId).toBeNull();
  await aborted;
  const loading = loadProviders();
  // Checked before the response is released: the sheet opens with the request, not with its
  // result.
  expect(store.getState().payment.orderId).toBe(1);
  await backend.behave();
  await loading;
});

describe('an order whose response was lost', () => {
  const PLACE = '/checkout/place-order';
  const oilFilter = sampleCartLine({ id: 10 * seedIds.parts.withMaskedNumber, quantity: 1 });
  /** Places an order whose response is lost. The first search for it fails, too. */
  const loseResponse = async () => {
    await backend.misbehave({ path: PLACE, times: 1, isProcessed: true, isCutOff: true });
    // Without this, the search for the order right after the lost response could find it. Now it
    // is left to the next attempt to place an order.
    await backend.misbehave({ path: LIST, times: 1, status: 500 });
    expect(await place(await reviewOrder(), 'bank_transfer')).toBeUndefined();
    expect(getMessage()).toContain('Your order may have been placed');
  };
  const getMessage = () => store.getState().alert.alertMessage;
  const getLines = () => store.getState().cart.offers.map(({ id }) => id);

  test('isn’t placed again, and only its own lines leave the cart and the account', async () => {
    await loseResponse();
    // The review syncs the ordered lines to the account's cart once more.
    expect(await place(await reviewOrder(oilFilter), 'bank_transfer')).toBeUndefined();
    expect(getMessage()).toMatch(/^Your order #\S+ was placed/);
    // Still the one request of the lost order: the second attempt found that order and sent none.
    expect(await backend.requests(PLACE)).toHaveLength(1);
    expect(await backend.requests(PAY)).toEqual([]);

    await store.dispatch(refetchQuery(cartApi.endpoints.getCart, undefined));
    expect(getLines()).toEqual([oilFilter.id]);
    // The lost order has been reported by now, so it no longer holds up the next one.
    expect(await place(await reviewOrder(oilFilter), 'bank_transfer')).toBe('success');
  });

  test('is found though the phone’s clock is an hour behind the shop’s', async () => {
    // Keeps the real function, because the replacement would otherwise call itself. It returns a
    // time 3_600_000 ms, or one hour, too early.
    const { now } = Date;
    const clock = jest.spyOn(Date, 'now').mockImplementation(() => now() - 3_600_000);
    await loseResponse();
    // Only the placement ran with the wrong clock; the search below runs with the right one.
    clock.mockRestore();
    expect(await place(await reviewOrder(), 'bank_transfer')).toBeUndefined();
    expect(getMessage()).toMatch(/^Your order #\S+ was placed/);
  });

  test('is found though it has taken its own pieces out of the stock', async () => {
    // Of 3 pieces the lost order takes 2, so the cart can hold 1 at most. The lost order must be
    // recognised though the cart's quantity now differs from it.
    await backend.changeOffer(seedIds.offers.ordinary, { stockQuantity: 3 });
    await loseResponse();
    // One piece is left, so the cart has to change.
    const remaining = await reviewOrder({ ...ordinary, quantity: 1 });
    expect(await place(remaining, 'bank_transfer')).toBeUndefined();
    expect(getMessage()).toContain('Some of the ordered parts are still in your cart');
    expect(await backend.requests(PLACE)).toHaveLength(1);
    // The customer has been told of the first order, so placing the remaining piece now counts as
    // a wish for another.
    expect(await place(remaining, 'bank_transfer')).toBe('success');
  });

  test.each([
    ['fails to load', { status: 500 as const }],
    ['times out', { isHeld: true }],
  ])('doesn’t block another order when the orders list %s', async (_case, fault) => {
    await loseResponse();
    // Has no limit on its times, so the search keeps failing. An order must not wait for it
    // without end.
    await backend.misbehave({ path: LIST, ...fault });
    expect(await place(await reviewOrder(), 'bank_transfer')).toBe('success');
  });
});

test('an order that gets its response doesn’t load the orders list', async () => {
  expect(await place(await reviewOrder(), 'bank_transfer')).toBe('success');
  // The search is for lost responses only, and an ordinary order doesn't pay for it with a
  // request.
  expect(await backend.requests(LIST)).toEqual([]);
});

/** A checkout that the customer has left: it is focused again after `comeBack()`. */
function leaveCheckout() {
  let comeBack = () => {};
  // A promise runs its function at once, so comeBack already resolves it when the return below
  // reads the variable. Before that it does nothing.
  const isBack = new Promise<boolean>((resolve) => (comeBack = () => resolve(true)));
  return { comeBack, away: { ...here, waitForFocus: () => isBack } };
}

test.each(['razorpay', 'paytm', 'tarvel_wallet'])(
  'an order that is paid elsewhere before its response arrives isn’t paid by %s, too',
  async (providerId) => {
    standIns.setPayment('Pay');
    const order = await reviewOrder();
    const PLACE = '/checkout/place-order';
    await backend.misbehave({ path: PLACE, isProcessed: true, isHeld: true });
    const { comeBack, away } = leaveCheckout();
    const placing = place(order, providerId, away);
    await waitFor(async () => expect(await backend.requests(PLACE)).toHaveLength(1));

    // The order is in My Orders already and was paid there, but the shop doesn't know of the payment yet.
    const sendRequest = await requestAsCustomer(EMAILS.business);
    // The path climbs out of the helper's base path to reach the orders list. With a limit of 1 it
    // gives the order that was just placed.
    const list = await sendRequest('POST', '/../../../v2/customer/api/sales/order/list', {
      limit: 1,
      filters: {},
    });
    const [{ id }] = (list.body as { data: [{ id: number }] }).data;
    // Marks the order in this store as being paid, which is what a payment on another screen would
    // leave behind.
    store.dispatch(setOrderProcessingPayment(id));
    await backend.behave();
    comeBack();
    expect(await placing).toBe('pending');
    expect(store.getState().orders.createdOrder?.id).toBe(id);
    // Razorpay and Paytm would report a payment here. For the wallet, the request that starts the
    // payment is the whole payment, so the next check looks for that one.
    expect(await backend.requests(PROCESS)).toEqual([]);
    expect(await backend.requests('/tarvel_wallet')).toEqual([]);
  },
);

test('after a sign-out, the next customer doesn’t pay for the order', async () => {
  const order = await reviewOrder();
  const { comeBack, away } = leaveCheckout();
  const placing = place(order, 'razorpay', away);
  // The order must exist before the sign-out. The placement then waits for the checkout's focus,
  // and goes on only when the next customer is signed in.
  await waitFor(() => expect(store.getState().orders.createdOrder).not.toBeNull());
  await store.dispatch(logout());
  await signIn(store, EMAILS.plain);
  comeBack();
  expect(await placing).toBeUndefined();
  expect(await backend.requests(PAY)).toEqual([]);
});

test('after a sign-out before the response, an alert says that the order may exist', async () => {
  const order = await reviewOrder();
  const PLACE = '/checkout/place-order';
  await backend.misbehave({ path: PLACE, isProcessed: true, isHeld: true });
  const placing = place(order, 'razorpay');
  await waitFor(async () => expect(await backend.requests(PLACE)).toHaveLength(1));
  await store.dispatch(logout());
  expect(await placing).toBeUndefined();
  expect(store.getState().alert.alertMessage).toContain('Your order may have been placed');
  // The late end of the placement must not write to the checkout state that the sign-out has
  // cleared.
  expect(store.getState().checkout).toEqual(initialState);
});

test('a sign-out during the payment doesn’t open the success page', async () => {
  standIns.setPayment('Pay');
  const order = await reviewOrder();
  // The payment's start is not released in this test, so the placement has to end without the
  // shop's answer.
  await backend.misbehave({ path: PAY, isHeld: true });
  const placing = place(order, 'razorpay');
  await waitFor(() => expect(store.getState().orders.createdOrder).not.toBeNull());
  await store.dispatch(logout());
  expect(await placing).toBeUndefined();
});

test('an order whose checkout was closed is reported once, not again at the next start', async () => {
  const closed = { ...here, waitForFocus: async () => false };
  expect(await place(await reviewOrder(), 'tarvel_wallet', closed)).toBeUndefined();
  expect(store.getState().alert.alertMessage).toMatch(/^Your order #\S+ was placed/);
  // Lets outstanding requests finish, so that none of them can raise an alert after the one above
  // is hidden.
  await waitForRequests(store);
  store.dispatch(hideAlert());
  // Stands for the next start of the app, when the saved state is loaded. An order that was
  // already reported must not come up again.
  store.dispatch({ type: REHYDRATE });
  expect(store.getState().alert.alertState).toBe(false);
});

test.each([
  ['also in its body', undefined],
  ['only as the HTTP status', {}],
])('no order is sent if its pricing answers with a 403, %s', async (_where, body) => {
  const order = await reviewOrder();
  // An undefined body leaves the error's usual body, which repeats the status. An empty object
  // leaves only the HTTP status to go by. Unlike other pricing errors, this one stops the order.
  await backend.misbehave({ path: '/checkout/cart', status: 403, body });
  expect(await place(order, 'razorpay')).toBeUndefined();
  const expired = Messages.sessionExpiredError.body;
  await waitFor(() => expect(store.getState().alert.alertMessage).toBe(expired));
  expect(await backend.requests('/checkout/place-order')).toEqual([]);
});

test.each([
  ['start', PAY],
  ['result', PROCESS],
])(
  'if the session has expired at the %s of a payment, an alert names the order',
  async (_stage, path) => {
    standIns.setPayment('Pay');
    const order = await reviewOrder();
    await backend.misbehave({ path, status: 403 });
    await place(order, 'razorpay');
    // The customer is signed out in the middle of a payment, so the alert has to say that the
    // order exists, not only that the session is over.
    await waitFor(() =>
      expect(store.getState().alert.alertMessage).toMatch(/^Your order #\S+ was placed/),
    );
    expect(store.getState().user.access_token).toBeNull();
  },
);
