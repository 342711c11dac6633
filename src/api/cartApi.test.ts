/*
 * Runs the `getCart` query against a test backend and checks what ends up in the cart state. A
 * test puts lines on the device with `hold`, prices them with `priceCart`, then compares the state
 * with the answer or with the bodies that the backend received. Faults set with `misbehave` hold,
 * delay or replace answers, so that the cart, the address or the account can change while a
 * request is under way. The helpers share the variable `store`, which is replaced before each
 * test, so they read it when called.
 */
import { act, waitFor } from '@testing-library/react-native';
import { auth } from '@/platform/auth';
import { recorder } from '@/platform/recorder.web';
import { clearUserInfo, getProfileInfoSuccess } from '@/store/accountActions';
import { clearCart, updateLocalOffers } from '@/store/cartActions';
import { CHECKOUT_STEPS } from '@/store/checkoutSteps';
import { createStore } from '@/store/store';
import { seedIds } from '../../backend/seeds/seedIds';
import { backend } from '../../test/backend';
import { renderNavigator } from '../../test/renderNavigator';
import { sampleCartLine, sampleProfile } from '../../test/samples';
import { signInNewCustomer } from '../../test/signInNewCustomer';
import { waitForRequests } from '../../test/waitForRequests';
import { cartApi } from './cartApi';
import { push } from './navigationService';
import type { ServerCart } from './records/cart';

const { ordinary: A, withTwoInStock: B } = seedIds.offers;
const CART = '/checkout/cart';
const REFERENCES = '/checkout/sync-reference';

let store = createStore();

const cart = () => store.getState().cart;
const hold = (...lines: Parameters<typeof sampleCartLine>[0][]) =>
  store.dispatch(updateLocalOffers(lines.map(sampleCartLine)));
/**
 * `getCart` returns a failure as `data`, so this promise resolves for an error response too. A
 * test that expects success must look at the cart or at the value.
 */
const priceCart = (...args: Parameters<typeof cartApi.endpoints.getCart.initiate>) =>
  store.dispatch(cartApi.endpoints.getCart.initiate(...args)).unwrap();
const bodies = async (path: string) =>
  (await backend.requests(path)).map(({ body }) => JSON.parse(body) as unknown);

beforeEach(async () => {
  // The query cache is part of the store, so a new store also keeps answers of one test from
  // serving the next.
  store = createStore();
  recorder.clear();
  await backend.forgetRequests();
});

afterEach(async () => {
  // The session is held by `auth`, outside the store, so replacing the store wouldn't end it.
  if (auth.currentUser) await auth.signOut();
});

test('a guest’s lines are priced for the delivery address, or else for the profile’s', async () => {
  // `toCartBody` leaves out lines with quantity 0, so the bodies below name only A. The price of 1
  // is there to be replaced by the backend's.
  hold({ id: A, quantity: 3, price: 1 }, { id: B, quantity: 0 });
  const [shipping] = [sampleProfile.addresses?.shipping];
  await priceCart({ deliveryInfo: { shipping: shipping && { ...shipping, pin: 682031 } } });
  store.dispatch(getProfileInfoSuccess(sampleProfile));
  // Without an address, the PIN of the last pricing is used.
  await priceCart({ updateReference: true });
  // Null skips the PIN of the last pricing, 682031, and falls through to the profile's 411001. The
  // three calls have different arguments, so none is answered from the cache.
  await priceCart({ deliveryInfo: null });
  // The PIN went in as a number, but `toCartBody` sends it as a string.
  expect(await bodies(CART)).toEqual(
    ['682031', '682031', '411001'].map((pin) => ({ offer: { [A]: 3 }, pin })),
  );
  // `toMatchObject` also compares the length of an array, so this shows that the line with
  // quantity 0 is gone after pricing.
  expect(cart()).toMatchObject({ offers: [{ id: A, quantity: 3 }], total: 3, isFetching: false });
  expect(cart().offers[0]?.price).toBeGreaterThan(1);
  expect(cart().cart?.payments).not.toHaveLength(0);
});

test('offer ids that come back as strings still match the lines of the cart', async () => {
  hold({ id: A, quantity: 1 });
  const { offers, ...others } = (await priceCart()) as ServerCart;
  // The price of 1 differs from the one just stored. The change is noticed only if the id, now a
  // string, is matched with the numeric id in the cart.
  const named = offers.map((line) => ({ ...line, id: String(line.id), price: 1 }));
  await backend.misbehave({ path: CART, body: { ...others, offers: named } });
  // The arguments equal those of the first call, so without `forceRefetch` the cached answer would
  // be used and the altered body never requested.
  await priceCart(undefined, { forceRefetch: true });
  expect(cart()).toMatchObject({ offers: [{ id: A }], priceChangedOffers: [{ id: A }] });
});

test('a line added while an older pricing is under way survives', async () => {
  await signInNewCustomer(store);
  hold({ id: A, quantity: 1 });
  await backend.misbehave({ path: CART, isHeld: true, times: 1 });
  const pricing = priceCart();
  // The cart may change only once the first body has arrived. Otherwise B could already be in it,
  // and the test would show nothing.
  await waitFor(async () => expect(await bodies(CART)).toHaveLength(1));
  hold({ id: B, quantity: 2, price: 1 }, { id: A, quantity: 1 });
  await backend.behave();
  await pricing;
  expect(new Map(cart().offers.map(({ id, quantity }) => [id, quantity]))).toEqual(
    new Map([
      [A, 1],
      [B, 2],
    ]),
  );
  expect(cart().offers.find(({ id }) => id === B)?.price).toBeGreaterThan(1);
  // The first answer is discarded because the cart has changed since it was requested; the loop in
  // `queryFn` then asks again with both lines.
  expect(await bodies(CART)).toHaveLength(2);
});

test('prices requested before an order was placed don’t bring its lines back', async () => {
  hold({ id: A, quantity: 1 });
  const body = await priceCart();
  await backend.forgetRequests();
  // The held answer repeats the earlier one, which has A, so storing it would bring the line back.
  // With `times: 1` the fault doesn't apply to the second request, which is sent for the emptied
  // cart.
  await backend.misbehave({ path: CART, isHeld: true, times: 1, body });
  const pricing = priceCart(undefined, { forceRefetch: true });
  await waitFor(async () => expect(await bodies(CART)).toHaveLength(1));
  store.dispatch(clearCart());
  await backend.behave();
  await pricing;
  expect(cart().offers).toEqual([]);
});

test('the cart keeps the prices for the last requested address, even if others arrive later', async () => {
  hold({ id: A, quantity: 1 });
  // Only the request for 400001, which starts first, is slow. If both ran side by side, its prices
  // would arrive last and replace those for 682031; `waitForOtherCartQueries` makes them take
  // turns.
  await backend.misbehave({ path: CART, delayMs: 100, times: 1 });
  const shipping = sampleProfile.addresses?.shipping;
  await Promise.all(
    [400001, 682031].map((pin) =>
      priceCart({ deliveryInfo: { shipping: shipping && { ...shipping, pin } } }),
    ),
  );
  expect(cart().cart).toMatchObject({ pin: { pin: '682031' } });
});

test.each([
  ['are listed', {}, 'Home', 1],
  ['are not listed with skipChangesCheck', { skipChangesCheck: true }, 'Home', 0],
  ['are left to the checkout screen below', {}, 'Checkout', 0],
] as const)('changed prices %s', async (_what, args, beneath, count) => {
  renderNavigator(['Home', 'Checkout'], []);
  // In the third case this puts one checkout step beneath the cart step, which is what keeps the
  // changes from being listed.
  act(() => push(beneath, { step: CHECKOUT_STEPS.REVIEW }));
  act(() => push('Checkout', { step: CHECKOUT_STEPS.CART }));
  hold({ id: A, quantity: 1 });
  await priceCart();
  // The price of 1 differs from the backend's, so the next pricing has exactly one change to list.
  hold({ id: A, quantity: 1, price: 1 });
  await act(() => priceCart(args, { forceRefetch: true }));
  expect(cart().priceChangedOffers).toHaveLength(count);
});

test('an edited reference reaches the account, even when that fails at first', async () => {
  const sendDirectly = await signInNewCustomer(store);
  // The account gets the line without a reference, so the one on the device differs from it and
  // has to be sent.
  await sendDirectly('POST', '/checkout/sync-cart', { offers: { [A]: 1 } });
  await backend.misbehave({ path: REFERENCES, status: 500, times: 1 });
  hold({ id: A, quantity: 1, reference: 'Blue Swift', needUpdateReference: true });
  await priceCart({ updateReference: true });
  // `receivePrices` doesn't wait for `sendReferences`, so the pricing can resolve while the
  // reference is still on its way.
  await waitForRequests(store);
  const edited = { reference: 'Blue Swift', needUpdateReference: true };
  expect(cart().offers).toMatchObject([edited]);

  // These arguments have a cache key of their own, so a request is sent without `forceRefetch`.
  // The flag still set on the line makes it send the reference again.
  await priceCart({ skipChangesCheck: true });
  await waitForRequests(store);
  expect(cart().offers).toMatchObject([{ ...edited, needUpdateReference: false }]);
  expect(await bodies(REFERENCES)).toEqual(Array(2).fill([{ id: A, value: 'Blue Swift' }]));
  // No lines are sent, so the reference in the answer can only come from the account's own cart.
  const { body } = await sendDirectly('POST', CART, { offer: {} });
  expect(body).toMatchObject({ offers: [{ reference: 'Blue Swift' }] });
});

test('a response without a list of offers is an empty cart', async () => {
  // Having `minimumOrderAmount` is enough for `isPricedCart`; a body with neither that nor
  // `offers` would count as invalid.
  await backend.misbehave({ path: CART, body: { minimumOrderAmount: 10_000 } });
  await priceCart();
  expect(cart()).toMatchObject({ cart: { offers: [] }, hasFailed: false });
});

test.each([
  ['an error response', { status: 500, body: { status: 500, detail: 'Closed' } } as const],
  ['an invalid response', { body: { parts: 'none' } }],
])('%s leaves the cart as it was', async (_what, fault) => {
  hold({ id: A, quantity: 1 });
  await priceCart();
  const before = cart();
  await backend.misbehave({ path: CART, ...fault });
  // The value is the failure itself, whose own `data` has the `detail`; hence the path
  // `data.detail` on a promise that resolves.
  await expect(priceCart(undefined, { forceRefetch: true })).resolves.toHaveProperty('data.detail');
  expect(cart()).toEqual({ ...before, hasFailed: true });
  expect(recorder.calls('crashLog', 'recordError')).toEqual([[expect.anything(), 'getCart']]);
});

test('prices that arrive after the customer has signed out are dropped', async () => {
  const sendDirectly = await signInNewCustomer(store);
  // The account's cart has B, so B would show up on the device if the late answer were stored.
  await sendDirectly('POST', '/checkout/sync-cart', { offers: { [B]: 1 } });
  hold({ id: A, quantity: 1 });
  await backend.misbehave({ path: CART, delayMs: 100 });
  // Not unwrapped: `abort` belongs to the promise that `dispatch` returns, and an unwrapped one
  // would reject once aborted.
  const pricing = store.dispatch(cartApi.endpoints.getCart.initiate());
  pricing.abort();
  store.dispatch(clearUserInfo());
  // Waits well past the delay of 100 ms, so that a late answer would have had time to reach the
  // cart.
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(cart().offers).toMatchObject([{ id: A }]);
  expect(cart().cart).toBeNull();
});
