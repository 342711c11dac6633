import { waitFor } from '@testing-library/react-native';
import { cartApi } from '@/api/cartApi';
import type { CheckoutOrder } from '@/api/records/checkout';
import type { PaymentStatus } from '@/api/records/payments';
import { Messages } from '@/app/Messages';
import { logout } from '@/features/account/logout';
import { userApi } from '@/features/account/userApi';
import { standIns, type PaymentAnswer } from '@/platform/standIns.web';
import { updateLocalOffers } from '@/store/cartActions';
import { getPaymentProvidersAttempt } from '@/store/paymentActions';
import { isProcessingPaymentStatus } from '@/store/processingPayments';
import { createStore, type AppStore } from '@/store/store';
import { EMAILS } from '../../../../backend/seeds/customers';
import { landmarks } from '../../../../backend/seeds/landmarks';
import { backend } from '../../../../test/backend';
import { sampleCartLine } from '../../../../test/samples';
import { signIn } from '../../../../test/signIn';
import { checkoutApi } from '../checkoutApi';
import { composeCheckoutOrder } from '../review/composeCheckoutOrder';
import { payNow } from './payNow';
import { placeOrder } from './placeOrder';

const PAY = '/sales/order/pay/';
const PROCESS = '/sales/payment/process';

let store: AppStore;

beforeEach(async () => {
  await backend.behave();
  await backend.forgetRequests();
  store = createStore();
  await signIn(store, EMAILS.business);
});

async function reviewOrder(): Promise<CheckoutOrder> {
  const { getShippingAddressList } = userApi.endpoints;
  const [shipping] = await store.dispatch(getShippingAddressList.initiate()).unwrap();
  if (!shipping) throw new Error('The customer has no address');
  store.dispatch(updateLocalOffers([sampleCartLine({ id: landmarks.offers.ordinary })]));
  await store.dispatch(cartApi.endpoints.getCart.initiate({ deliveryInfo: { shipping } }));
  const { offers: lines } = store.getState().cart;
  const offers = Object.fromEntries(lines.map(({ id, quantity }) => [id, quantity]));
  const { getCheckoutReview } = checkoutApi.endpoints;
  const { packages } = await store
    .dispatch(getCheckoutReview.initiate({ offers, shipping: shipping.id }))
    .unwrap();
  return composeCheckoutOrder(packages, lines, { shipping });
}

const place = (order: CheckoutOrder, providerId: string) =>
  store.dispatch(placeOrder({ order, providerId, untilInFront: async () => undefined }));

const getToast = () => store.getState().alert.timeoutAlertParams?.message;

/** What she is told when she wants to pay once more, from the wallet. */
async function payAgain(): Promise<string | undefined> {
  const orderId = store.getState().orders.createdOrder?.id ?? 0;
  const onStatus = jest.fn();
  await store.dispatch(payNow({ orderId, providerId: 'tarvel_wallet', onStatus }));
  return getToast();
}

const PAID = 'This order is already paid';
const UNDER_WAY = 'Your payment is still being processed';
const NEWLY_PAID = 'Your payment is successful! Order was paid.';

test.each<[provider: string, PaymentAnswer | undefined, PaymentStatus, again: string]>([
  ['razorpay', 'Pay', 'success', PAID],
  ['razorpay', 'Pending', 'pending', UNDER_WAY],
  ['razorpay', 'Cancel', 'failed', NEWLY_PAID],
  ['razorpay', 'Fail', 'failed', NEWLY_PAID],
  ['paytm', 'Pay', 'success', PAID],
  ['paytm', 'Pending', 'pending', UNDER_WAY],
  ['paytm', 'Cancel', 'failed', NEWLY_PAID],
  ['bank_transfer', undefined, 'success', PAID],
  ['tarvel_wallet', undefined, 'success', PAID],
])('an order paid by %s (%s) ends as %s', async (providerId, answer, status, again) => {
  if (answer) standIns.setPayment(answer);
  const order = await reviewOrder();
  expect(await place(order, providerId)).toBe(status);

  const { cart, orders } = store.getState();
  expect(cart).toMatchObject({ total: 0, subTotal: 0 });
  expect(orders.createdOrder).toMatchObject({
    paymentMethod: providerId,
    subTotal: order.subTotal,
  });
  // Who pays outside has paid before the order's own page knows.
  const isUnderWay = isProcessingPaymentStatus(
    orders.createdOrder?.id ?? 0,
    orders.processingPayments,
  );
  expect(isUnderWay).toBe(answer === 'Pay' || answer === 'Pending');
  expect(await payAgain()).toBe(again);
});

test.each([
  ['the payment can’t be started', { path: PAY, status: 500 as const }, 'razorpay'],
  ['the bank refuses', { path: PAY, body: { data: { success: false } } }, 'bank_transfer'],
  ['the wallet holds too little', { path: PAY, body: { paid: false } }, 'tarvel_wallet'],
  ['the backend can’t be told', { path: PROCESS, status: 500 as const }, 'razorpay'],
  ['nobody knows the provider', { path: PAY, body: {} }, 'barter'],
])('when %s, the order is there to be paid later', async (_case, fault, providerId) => {
  standIns.setPayment('Pay');
  const order = await reviewOrder();
  await backend.misbehave(fault);
  expect(await place(order, providerId)).toBe('failed');
  expect(store.getState().orders.createdOrder).not.toBeNull();
  expect(store.getState().cart.offers).toEqual([]);
});

test('nothing is ordered that she hasn’t reviewed', async () => {
  const order = await reviewOrder();
  store.dispatch(
    updateLocalOffers(store.getState().cart.offers.map((line) => ({ ...line, quantity: 5 }))),
  );
  expect(await place(order, 'razorpay')).toBeUndefined();
  expect(getToast()).toBe(Messages.cartChanged.title);
  expect(await backend.requests('/checkout/place-order')).toEqual([]);
});

test.each([
  ['refused', { status: 409 as const, body: { detail: 'Sold out', status: 409 } }, 'Sold out'],
  ['not answered', { body: 'nothing' }, expect.stringContaining('look into My Orders')],
])('an order that is %s isn’t paid, and the cart stays', async (_case, answer, message) => {
  const order = await reviewOrder();
  await backend.misbehave({ path: '/checkout/place-order', ...answer });
  expect(await place(order, 'tarvel_wallet')).toBeUndefined();
  expect(store.getState().alert.alertMessage).toEqual(message);
  expect(store.getState().cart.offers).toHaveLength(
    order.packages.flatMap(({ items }) => items).length,
  );
  expect(await backend.requests('/checkout/place-order')).toHaveLength(1);
  expect(await backend.requests(PAY)).toEqual([]);
});

test.each<[PaymentAnswer, string, told: PaymentStatus[], message: string]>([
  ['Pay', 'paytm', ['success'], NEWLY_PAID],
  ['Fail', 'paytm', ['failed'], 'Payment was not complete'],
  ['Fail', 'razorpay', ['failed'], 'Payment was not complete'],
  // The backend may know better than she does.
  ['Cancel', 'razorpay', ['failed', 'failed'], 'The payment was cancelled'],
])('who pays later is told how it went: %s with %s', async (answer, providerId, told, message) => {
  standIns.setPayment('Cancel');
  await place(await reviewOrder(), 'razorpay');
  standIns.setPayment(answer);
  const statuses: PaymentStatus[] = [];
  const orderId = store.getState().orders.createdOrder?.id ?? 0;
  store.dispatch(getPaymentProvidersAttempt(orderId));
  const onStatus = (status: PaymentStatus) => void statuses.push(status);
  await store.dispatch(payNow({ orderId, providerId, onStatus }));
  await waitFor(() => expect(getToast()).toBe(message));
  expect(statuses).toEqual(told);
  expect(store.getState().payment.orderId).toBeNull();
});

test('who signs out while she pays isn’t led to an order', async () => {
  standIns.setPayment('Pay');
  const order = await reviewOrder();
  await backend.misbehave({ path: PAY, isHeld: true });
  const placing = place(order, 'razorpay');
  await waitFor(() => expect(store.getState().orders.createdOrder).not.toBeNull());
  await store.dispatch(logout());
  expect(await placing).toBeUndefined();
});
