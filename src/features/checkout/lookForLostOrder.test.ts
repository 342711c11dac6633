/*
 * Plays the loss of an order's answer against a real store and judges the outcome by the cart.
 * Before each test the cart is filled and a request is left unanswered; the test then dispatches
 * what happens next and loads an orders list, which sets off the search. If an entry is
 * recognised, the ordered lines leave the cart; if not, the cart stays as it was.
 */
import type { OrderListEntry } from '@/api/records/orders';
import { auth } from '@/platform/auth';
import { clearUserInfo } from '@/store/accountActions';
import { receiveCartProducts, updateLocalOffers } from '@/store/cartActions';
import {
  receiveErrorCreateOrder,
  receiveOrder,
  requestCreateOrder,
  startPlacement,
} from '@/store/checkoutActions';
import { receiveOrdersList } from '@/store/ordersActions';
import { createStore, type AppStore } from '@/store/store';
import { backend } from '../../../test/backend';
import { sampleCartLine, sampleOrder } from '../../../test/samples';
import { settle } from '../../../test/settle';
import { signIn } from '../../../test/signIn';
import { lookForLostOrder } from './lookForLostOrder';
import { toSoughtOrder } from './payment/toSoughtOrder';

// Once is enough for the stores of all tests, as the listeners aren't registered with a particular
// store.
lookForLostOrder();

/**
 * In seconds, like `createdat`: an hour later is 3600 more.
 */
const PRESSED_AT = 1_800_000_000;
const a = sampleCartLine({ id: 1, part: { id: 10 } });
const b = sampleCartLine({ id: 2, part: { id: 20 } });
/**
 * Not part of the order, so it has to stay in the cart even when the order is found.
 */
const hers = sampleCartLine({ id: 3 });
const order = sampleOrder([a], [b]);

/**
 * Matches the sought order, though its parts come in another sequence: 20 before 10.
 */
const listed: OrderListEntry = {
  id: 9001,
  order_number: '2027/9001',
  status: 'New',
  paid: false,
  total: order.grandTotal,
  need_pay_total: order.grandTotal,
  createdat: PRESSED_AT + 20,
  event_history: [],
  items: [{ partId: 20 }, { partId: 10 }],
};
const former: OrderListEntry = { ...listed, id: 9000, createdat: PRESSED_AT - 20 };

let store: AppStore;
beforeEach(() => {
  store = createStore();
  store.dispatch(updateLocalOffers([a, b, hers]));
  // The former order's id is noted with the request. The case that reuses this id keeps the
  // matching time of 20 seconds after the press, so only the id can rule it out.
  const known = { formerIds: [former.id], sentAt: PRESSED_AT };
  store.dispatch(requestCreateOrder(toSoughtOrder(order, known)));
});

const loadOrders = (...orders: OrderListEntry[]) =>
  store.dispatch(receiveOrdersList(orders, orders.length));
const getLines = () => store.getState().cart.offers;

test('is found when her orders are loaded, and takes its lines out of the cart', () => {
  // Ends the placement. While it runs, `look` ignores loaded orders.
  store.dispatch(receiveErrorCreateOrder());
  loadOrders(listed, former);
  expect(getLines()).toEqual([hers]);
  const { message } = store.getState().alert.timeoutAlertParams ?? {};
  expect(message).toContain('#2027/9001 was placed after all');
  // What she adds again is hers.
  store.dispatch(updateLocalOffers([a, b]));
  // The same list finds nothing now, because the first match ended the search.
  loadOrders(listed, former);
  expect(getLines()).toEqual([a, b]);
});

test('leaves the cart of her account as well', async () => {
  await signIn(store);
  store.dispatch(receiveErrorCreateOrder());
  loadOrders(listed);
  await settle(store);
  const [sent] = await backend.requests('/checkout/sync-cart');
  // Removed lines are sent with quantity 0, not just left out.
  expect(JSON.parse(sent?.body ?? '')).toMatchObject({ offers: { [a.id]: 0, [b.id]: 0 } });
  await auth.signOut();
});

// Each case changes one property of the matching entry, so that property alone must prevent the
// match.
test.each<[string, Partial<OrderListEntry>]>([
  ['was there before', { id: former.id }],
  ['was made a minute before', { createdat: PRESSED_AT - 60 }],
  ['was made an hour later', { createdat: PRESSED_AT + 3600 }],
  ['has another total', { total: order.grandTotal + 1 }],
  ['lacks a part', { items: [{ partId: 10 }] }],
  ['has a part more', { items: [{ partId: 10 }, { partId: 20 }, { partId: 30 }] }],
  ['doesn’t say what it holds', { items: null }],
  ['is cancelled', { status: 'Cancelled' }],
])('isn’t taken for one that %s', (_difference, change) => {
  store.dispatch(receiveErrorCreateOrder());
  loadOrders({ ...listed, ...change });
  expect(getLines()).toEqual([a, b, hers]);
});

type Action = Parameters<AppStore['dispatch']>[0];
const more = { ...a, quantity: a.quantity + 1 };

// The actions follow the unanswered request of `beforeEach`. With none, the placement is still
// running when the matching order is loaded.
test.each<[string, Action[]]>([
  ['it is refused', [receiveErrorCreateOrder(true)]],
  ['she changes a line of it', [receiveErrorCreateOrder(), updateLocalOffers([more, b, hers])]],
  [
    'she takes one out and puts it back',
    [receiveErrorCreateOrder(), updateLocalOffers([b, hers]), updateLocalOffers([a, b, hers])],
  ],
  ['she signs out', [receiveErrorCreateOrder(), clearUserInfo()]],
  ['another one is answered', [requestCreateOrder(), receiveOrder(sampleOrder([hers]))]],
  ['its answer may still come', []],
])('isn’t looked for once %s', (_case, actions) => {
  actions.forEach((action) => store.dispatch(action));
  const lines = getLines();
  loadOrders(listed);
  // `toBe` asks for the very same array, so even replacing the cart by an equal one would fail.
  expect(getLines()).toBe(lines);
});

test('leaves a line alone that couldn’t be had any more and that she has added again', () => {
  // Here the shop's answer takes `a` out of the cart, not the customer. The search therefore goes
  // on and still removes `b`, but `a` counts as added anew.
  const priced = { offers: [b, hers], minimumOrderAmount: 0, turnover: 0, payments: [] };
  [
    receiveErrorCreateOrder(),
    receiveCartProducts({ ...priced, disabledOffersIds: [a.id] }),
    updateLocalOffers([a, b, hers]),
    // A press that came to nothing ends no search.
    startPlacement(),
    receiveErrorCreateOrder(),
  ].forEach((action) => store.dispatch(action));
  loadOrders(listed);
  expect(getLines()).toEqual([a, hers]);
});
