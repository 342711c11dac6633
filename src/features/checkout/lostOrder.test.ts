/*
 * Checks how a lost order is searched for, reported and cleared from the cart. `beforeEach` sends
 * an order for two of three cart lines, and `markOrderLost` turns it into one to search for. The
 * search asks the simulated backend for the orders list, so a test sets that list first. It is
 * started directly through `findLostOrder`, or by the listeners for app start and a loaded list.
 * The backend and the sign-in are shared between tests, while the store is made anew.
 */
import { waitFor } from '@testing-library/react-native';
import { REHYDRATE } from 'redux-persist';
import type { OrderListEntry } from '@/api/records/orders';
import { signOutWhenExpired } from '@/features/account/logout';
import { auth } from '@/platform/auth';
import { clearUserInfo } from '@/store/accountActions';
import { updateLocalOffers } from '@/store/cartActions';
import {
  markOrderLost,
  receiveErrorCreateOrder,
  receiveOrder,
  requestCreateOrder,
} from '@/store/checkoutActions';
import { receiveOrdersList, setCreatedOrder } from '@/store/ordersActions';
import { signInExpired } from '@/store/signInExpired';
import { createStore, type AppStore } from '@/store/store';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { sampleCartLine, sampleOrder } from '../../../test/samples';
import { signIn } from '../../../test/signIn';
import { waitForRequests } from '../../../test/waitForRequests';
import { findLostOrder, watchLostOrders } from './lostOrder';

watchLostOrders();

const LIST = '/sales/order/list';
/**
 * In seconds. `isSame` accepts orders made less than 5 seconds before this and less than 300 after
 * it, so 20 later matches, while 60 before and 3600 later don't.
 */
const SENT_AT = 1_800_000_000;
const a = sampleCartLine({ id: 1, part: { id: 10 } });
const b = sampleCartLine({ id: 2, part: { id: 20 } });
const notOrdered = sampleCartLine({ id: 3, part: { id: 30 } });
const sent = requestCreateOrder({ lines: [a, b], sentAt: SENT_AT });

/**
 * The parts are listed in reverse; `listParts` sorts both sides to "10,20" before comparing.
 */
const listed: OrderListEntry = {
  id: 9001,
  order_number: '2027/9001',
  status: 'New',
  paid: false,
  // The shop may round the total, so it isn't compared.
  total: 1,
  need_pay_total: 1,
  createdat: SENT_AT + 20,
  event_history: [],
  items: [{ partId: 20 }, { partId: 10 }],
};

let store: AppStore;
beforeEach(async () => {
  await backend.behave();
  // Some tests count requests, so those of earlier tests must not be included.
  await backend.forgetRequests();
  store = createStore();
  store.dispatch(updateLocalOffers([a, b, notOrdered]));
  store.dispatch(sent);
});

/**
 * Takes unknown values, so that a test can put malformed entries into the list.
 */
const list = (...data: unknown[]) => backend.misbehave({ path: LIST, body: { data } });
const getLines = () => store.getState().cart.offers;
const getMessage = () => store.getState().alert.alertMessage;

test('a lost order is found once, and takes its lines out of the cart and the account', async () => {
  await signIn(store);
  store.dispatch(markOrderLost());
  // Malformed entries of the list are skipped.
  await list(null, { ...listed, items: {} }, listed);
  // Reading `status` of null, or calling `map` on `{}`, throws inside `isSame`, which then reports
  // no match and lets the search reach the good entry.
  expect(await store.dispatch(findLostOrder())).toBe(true);
  expect(getLines()).toEqual([notOrdered]);
  expect(getMessage()).toContain('#2027/9001 was placed');
  // `findLostOrder` resolves without waiting for the cart's sync, so the request may still be on
  // its way.
  await waitForRequests(store);
  const [update] = await backend.requests('/checkout/sync-cart');
  expect(JSON.parse(update?.body ?? '')).toMatchObject({ offers: { [a.id]: 0, [b.id]: 0 } });
  await auth.signOut();

  store.dispatch(updateLocalOffers([a, b]));
  // The order is still listed and the parts are in the cart again, but no lost order is left to
  // compare.
  expect(await store.dispatch(findLostOrder())).toBe(false);
  expect(getLines()).toEqual([a, b]);
});

// A line is removed only if its id and quantity are as sent. The first case keeps id 1 with one
// piece more; the second has id 4, so the sent id 1 isn't in the cart at all. Both still hold part
// 10, and the alert's hint goes by the part.
test.each([
  ['has another quantity', { ...a, quantity: a.quantity + 1 }],
  ['comes from another seller', { ...a, id: 4 }],
])('a line that %s since stays in the cart, and the alert says so', async (_change, line) => {
  store.dispatch(markOrderLost());
  store.dispatch(updateLocalOffers([line, b, notOrdered]));
  await list(listed);
  expect(await store.dispatch(findLostOrder())).toBe(true);
  expect(getLines()).toEqual([line, notOrdered]);
  expect(getMessage()).toContain('still in your cart');
});

test.each<[string, Partial<OrderListEntry>]>([
  ['was made a minute before', { createdat: SENT_AT - 60 }],
  ['was made an hour later', { createdat: SENT_AT + 3600 }],
  ['lacks a part', { items: [{ partId: 10 }] }],
  ['has a part more', { items: [{ partId: 10 }, { partId: 20 }, { partId: 30 }] }],
  ['doesn’t say what it holds', { items: null }],
  ['is cancelled', { status: 'Cancelled' }],
])('an order that %s isn’t the lost one', async (_difference, change) => {
  store.dispatch(markOrderLost());
  await list({ ...listed, ...change });
  expect(await store.dispatch(findLostOrder())).toBe(false);
  expect(getLines()).toEqual([a, b, notOrdered]);
});

type Action = Parameters<AppStore['dispatch']>[0];
/**
 * Holds only part 30, so the listed order can never pass for this one.
 */
const another = requestCreateOrder({ lines: [notOrdered], sentAt: SENT_AT + 60 });

// The flag tells whether the first order is still sought after the actions. A refusal or loss of a
// later order leaves the earlier one sought; a success or a sign-out ends the search.
test.each<[string, isSought: boolean, Action[]]>([
  ['its refusal', false, [receiveErrorCreateOrder()]],
  ['another order’s refusal', true, [markOrderLost(), another, receiveErrorCreateOrder()]],
  ['another order’s loss', true, [markOrderLost(), another, markOrderLost()]],
  [
    'another order’s success',
    false,
    [markOrderLost(), another, receiveOrder(sampleOrder([notOrdered]))],
  ],
  ['a sign-out', false, [markOrderLost(), clearUserInfo()]],
])('after %s, a sent order is searched for: %s', async (_case, isSought, actions) => {
  actions.forEach((action) => store.dispatch(action));
  await list(listed);
  expect(await store.dispatch(findLostOrder())).toBe(isSought);
  // With nothing to search for, `findLostOrder` returns before it asks the shop.
  expect(await backend.requests(LIST)).toHaveLength(isSought ? 1 : 0);
});

/**
 * Made 20 seconds after the second sending, which is at 60. The first listed order, at 20, is too
 * early for that sending, whose range starts at 55. So when it is listed alone, only the first
 * sending is settled, and the second stays sought for the next round.
 */
const second = { ...listed, id: 9002, order_number: '2027/9002', createdat: SENT_AT + 80 };

test.each([
  ['at once', [[second, listed]]],
  ['one after the other', [[listed], [second, listed]]],
])('two lost orders of the same parts are both reported, listed %s', async (_when, lists) => {
  store.dispatch(markOrderLost());
  store.dispatch(requestCreateOrder({ lines: [a, b], sentAt: SENT_AT + 60 }));
  store.dispatch(markOrderLost());
  const messages = [];
  for (const orders of lists) {
    await backend.behave();
    await list(...orders);
    expect(await store.dispatch(findLostOrder())).toBe(true);
    messages.push(getMessage());
  }
  // An exact comparison of the numbers, so an order named in both rounds would fail as well.
  expect(messages.join().match(/#\S+/g)?.sort()).toEqual(['#2027/9001', '#2027/9002']);
  expect(await store.dispatch(findLostOrder())).toBe(false);
});

test('loading the orders list finds a lost order, not one that is still being placed', async () => {
  // The listener fetches the newest orders itself and doesn't search the list in the action, so
  // the backend has to know the order too.
  await list(listed);
  store.dispatch(receiveOrdersList([listed], 1));
  // Gives a search that was wrongly started the time to show its alert.
  await waitForRequests(store);
  expect(getMessage()).toBeNull();
  store.dispatch(markOrderLost());
  store.dispatch(receiveErrorCreateOrder());
  store.dispatch(receiveOrdersList([listed], 1));
  await waitFor(() => expect(getMessage()).toContain('was placed'));
});

test.each([
  ['exists', () => list(listed), 'was placed'],
  ['can’t be found', () => list(), 'Your order may have been placed'],
])(
  'an interrupted order that %s is reported at the next start of the app',
  async (_case, respond, message) => {
    await respond();
    // The request from `beforeEach` is still unanswered, just as if the app had ended during the
    // placement.
    store.dispatch({ type: REHYDRATE });
    await waitFor(() => expect(getMessage()).toContain(message));
    // If the order is found, `resolveLostOrder` returns before `receiveErrorCreateOrder`, so the
    // placement has to be ended without that action.
    expect(store.getState().checkout).toMatchObject({ isFetching: false, sentOrder: null });
  },
);

test('an expired session closes the success page, and an alert names its order', async () => {
  // The alert waits for `logout.settled`, so the listener that signs out has to be registered as
  // well.
  signOutWhenExpired();
  await signIn(store);
  store.dispatch(setCreatedOrder(sampleOrder([a])));
  // The screen's name matters: `orders.createdOrder` is reported only while the main route is
  // 'SuccessOrder'.
  renderScreen(() => null, { store, name: 'SuccessOrder' });
  // Several requests may find the session expired.
  store.dispatch(signInExpired());
  store.dispatch(signInExpired());
  await waitFor(() => expect(store.getState().user.access_token).toBeNull());
  await waitForRequests(store);
  // The sign-out shows an alert of its own, so this one must come after it to be the one that
  // remains.
  expect(getMessage()).toContain('#55012 was placed');
});
