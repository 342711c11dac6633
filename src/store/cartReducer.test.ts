/*
 * Runs sequences of actions through the cart reducer and checks the state they leave. Most tests
 * start from the initial state and share two lines, `a` and `b`, worth 1000 and 300. The order of
 * the actions matters: a pricing is compared with the lines only if an earlier one is still held,
 * and revisions count up with each edit, order or sign-out.
 */
import type { CartOffer, ServerCart } from '@/api/records/cart';
import { sampleCartLine, sampleOrder } from '../../test/samples';
import { clearUserInfo } from './accountActions';
import {
  clearCart,
  clearPreviousLines,
  clearUnavailableCartOffers,
  receiveCartProducts,
  receiveErrorCartProducts,
  receiveSyncedRevision,
  requestCartProducts,
  updateLocalOffers,
} from './cartActions';
import { cartReducer, type CartState, initialState } from './cartReducer';
import { receiveOrder } from './checkoutActions';

const a = sampleCartLine({ id: 1, quantity: 2, price: 500 });
const b = sampleCartLine({ id: 2, quantity: 1, price: 300 });

/**
 * A backend response with these lines. The order minimum differs from the reducer's initial 10000,
 * so a test can tell that it was taken over.
 */
const priced = (offers: CartOffer[], cart: Partial<ServerCart> = {}): ServerCart => ({
  offers,
  minimumOrderAmount: 50_000,
  turnover: 700,
  disabledOffersIds: [],
  payments: [],
  ...cart,
});

type CartAction = Parameters<typeof cartReducer>[1];
/**
 * `reduce` also passes an index and the array, which the reducer ignores.
 */
const cartAfter = (...actions: CartAction[]): CartState =>
  actions.reduce(cartReducer, initialState);

// The edit makes revision 1, and the pricing leaves it there. The total counts units, 2 + 1 = 3,
// and the subtotal is 2 × 500 + 300 = 1300.
test('the first priced cart brings the lines, the totals and no changes', () => {
  const cart = priced([a, b]);
  expect(
    cartAfter(updateLocalOffers([a]), requestCartProducts(), receiveCartProducts(cart)),
  ).toEqual({
    ...initialState,
    cart,
    offers: [a, b],
    revision: 1,
    total: 3,
    subTotal: 1300,
    minimumOrderAmount: 50_000,
    turnover: 700,
  });
});

// `b` is listed as disabled because the earlier pricing named its id; the later one names none.
// The reducer passes on the ids of the cart it held before.
test('a further priced cart tells what changed since the lines were last edited', () => {
  const { newOffers, unavailableOffers, disabledOffers } = cartAfter(
    receiveCartProducts(priced([a], { disabledOffersIds: [b.id] })),
    updateLocalOffers([a, b]),
    receiveCartProducts(priced([a])),
  );
  expect(newOffers).toEqual([]);
  expect(unavailableOffers).toEqual([b]);
  expect(disabledOffers).toEqual([b]);
});

// The second pricing returns 9 units with a stock of 4, which puts `a` on two lists. The third
// adds `b` but skips the comparison, so the lists stay.
test('a pricing that skips changes keeps those already listed, until the cart is left', () => {
  const actions = [
    receiveCartProducts(priced([a])),
    receiveCartProducts(priced([{ ...a, quantity: 9, stockQuantity: 4 }])),
    receiveCartProducts(priced([a, b]), true),
  ];
  const cart = cartAfter(...actions);
  expect(cart).toMatchObject({ priceChangedOffers: [{ id: a.id }], offers: [a, b] });

  // Leaving the cart empties the lists in `noChanges`, and `stockExceedOffers` isn't one of them.
  const afterLeaving = cartAfter(...actions, clearUnavailableCartOffers());
  expect(afterLeaving.priceChangedOffers).toEqual([]);
  expect(afterLeaving.stockExceedOffers).toHaveLength(1);
});

// Only `a` counts: 2 units at 500 make 1000.
test('removed lines stay until they are synced, and don’t count in the totals', () => {
  const offers = [a, { ...b, quantity: 0 }];
  expect(cartAfter(updateLocalOffers(offers))).toMatchObject({ offers, total: 2, subTotal: 1000 });
});

// The order takes all units of `a`, so its id is noted with the new revision 2. As that is above
// the synced revision 1, the removal is still pending.
test('an order removes its lines, and their removal is still to be synced', () => {
  const ordered = cartAfter(
    updateLocalOffers([a, b]),
    receiveSyncedRevision(1),
    receiveOrder(sampleOrder([a])),
  );
  expect(ordered).toMatchObject({
    offers: [b],
    removed: { [a.id]: 2 },
    revision: 2,
    syncedRevision: 1,
  });
});

// Removing `b` makes revision 2, and the sync of that revision takes the line out. The sign-out
// then raises the revision to 3, above the synced 2, so that the lines count as not synced.
test('a sign-out marks the lines as not synced and drops pending removals', () => {
  const signedOut = cartAfter(
    updateLocalOffers([a, b]),
    receiveSyncedRevision(1),
    updateLocalOffers([a, { ...b, quantity: 0 }]),
    receiveSyncedRevision(2),
    clearUserInfo(),
  );
  expect(signedOut).toMatchObject({ offers: [a], removed: {}, revision: 3, syncedRevision: 2 });
});

// The sign-out remembers 2 units of `a` and 1 of `b`. A line is cleared only while its quantity
// still matches, so `b` with 2 units stays.
test('clearing the previous customer’s lines keeps those that a guest has changed since', () => {
  const signedOut = [updateLocalOffers([a, b]), clearUserInfo()];
  const grown = { ...b, quantity: b.quantity + 1 };
  expect(cartAfter(...signedOut, clearPreviousLines()).offers).toEqual([]);
  expect(
    cartAfter(...signedOut, updateLocalOffers([a, grown]), clearPreviousLines()),
  ).toMatchObject({
    offers: [grown],
    total: grown.quantity,
  });
});

// The request sets `isFetching` and the error resets it, which leaves `hasFailed` as the only
// difference.
test('a failed pricing keeps the cart', () => {
  const loaded = cartAfter(receiveCartProducts(priced([a])));
  const failed = [requestCartProducts(), receiveErrorCartProducts(408)].reduce(cartReducer, loaded);
  expect(failed).toEqual({ ...loaded, hasFailed: true });
});

test('an emptied cart keeps the order minimum and compares nothing when it fills again', () => {
  const emptied = [receiveCartProducts(priced([a])), clearCart()];
  expect(cartAfter(...emptied)).toMatchObject({
    cart: null,
    offers: [],
    total: 0,
    minimumOrderAmount: 50_000,
    turnover: 700,
  });
  // Clearing sets `cart` to null, so this pricing counts as a first one: `b` isn't reported as
  // new, although the customer didn't add it.
  const filled = cartAfter(...emptied, updateLocalOffers([a]), receiveCartProducts(priced([a, b])));
  expect(filled.newOffers).toEqual([]);
});
