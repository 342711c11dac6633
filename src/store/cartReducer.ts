import { copyWithStructuralSharing } from '@reduxjs/toolkit/query';
import type { CartChanges, CartOffer, ServerCart } from '@/api/records/cart';
import type { Paise } from '@/api/records/parts';
import type { clearUserInfo } from './accountActions';
import type { ActionOf } from './ActionOf';
import {
  CLEAR_CART,
  CLEAR_FORMER_LINES,
  CLEAR_UNAVAILABLE_CART_OFFERS,
  LOG_OUT,
  RECEIVE_CART_PRODUCTS,
  RECEIVE_ERROR_CART_PRODUCTS,
  RECEIVE_ORDER,
  RECEIVE_SYNCED_REVISION,
  REQUEST_CART_PRODUCTS,
  SYNC_CART,
  SYNC_CART_ERROR,
  SYNC_CART_SUCCESS,
  UPDATE_LOCAL_OFFERS,
} from './actionTypes';
import type * as cartActions from './cartActions';
import type { receiveOrder, recoverLostOrders } from './checkoutActions';
import type { OrderedLine } from './checkoutReducer';
import { getCartChangedOffers } from './getCartChangedOffers';
import { getTotals } from './getTotals';

export interface CartState extends CartChanges {
  /** The cart as it was last priced. */
  cart: ServerCart | null;
  /** The lines as the customer has them now. */
  offers: CartOffer[];
  /** Counts the customer's changes of lines and quantities. */
  revision: number;
  /** The last revision that was synced to the account. */
  syncedRevision: number;
  /** Removed offers that the account's cart may still have: their ids, with the revision of the removal. */
  removed: Record<number, number>;
  /** The lines of the customer who last signed out: the offers' ids, with their quantities. */
  formerLines: Record<number, number>;
  /** The number of units, not of lines. */
  total: number;
  subTotal: Paise;
  isFetching: boolean;
  /** The last pricing has failed. */
  hasFailed: boolean;
  minimumOrderAmount: Paise;
  /** What the customer has bought so far; it decides the business tier. */
  turnover: Paise;
}

export const initialState: CartState = {
  cart: null,
  offers: [],
  revision: 0,
  syncedRevision: 0,
  removed: {},
  formerLines: {},
  unavailableOffers: [],
  priceChangedOffers: [],
  newOffers: [],
  disabledOffers: [],
  stockExceedOffers: [],
  total: 0,
  subTotal: 0,
  isFetching: false,
  hasFailed: false,
  minimumOrderAmount: 10000,
  turnover: 0,
};

export const busyFields = ['isFetching', 'hasFailed'] satisfies (keyof CartState)[];

/** Without `stockExceedOffers`: lines that exceed their stock stay listed until the next pricing. */
const noChanges = {
  unavailableOffers: [],
  priceChangedOffers: [],
  newOffers: [],
  disabledOffers: [],
} satisfies Partial<CartChanges>;

const haveSameQuantities = (some: CartOffer[], others: CartOffer[]) =>
  some.length === others.length &&
  some.every(({ id, quantity }) => others.some((o) => o.id === id && o.quantity === quantity));

/** Stores the lines as the customer has changed them. A removed line has a quantity of 0. */
function changeLines(state: CartState, offers: CartOffer[]): CartState {
  const revision = state.revision + (haveSameQuantities(state.offers, offers) ? 0 : 1);
  const removed = { ...state.removed };
  for (const { id, quantity } of offers) {
    if (quantity === 0) removed[id] ??= revision;
    else delete removed[id];
  }
  return { ...state, ...getTotals(offers), offers, revision, removed };
}

/**
 * Removes the ordered lines and keeps what was added since. The next sync removes the ordered lines from
 * the account, too: the shop may do that late or never, and the next pricing would bring them back.
 */
function removeOrdered(state: CartState, lines: OrderedLine[]): CartState {
  const revision = state.revision + 1;
  const removed = { ...state.removed };
  const ordered = new Map(lines.map(({ id, quantity }) => [id, quantity]));
  const offers = state.offers.flatMap((line) => {
    const quantity = line.quantity - (ordered.get(line.id) ?? 0);
    if (quantity > 0 || !ordered.has(line.id)) return [{ ...line, quantity }];
    removed[line.id] = revision;
    return [];
  });
  const changes = { ...noChanges, ...getTotals(offers), cart: null, offers, removed };
  return { ...state, ...changes, revision };
}

const getRemovedSince = ({ removed }: CartState, revision: number) =>
  Object.fromEntries(Object.entries(removed).filter(([, since]) => since > revision));

/**
 * A line leaves the cart when:
 * - the customer removes it (`UPDATE_LOCAL_OFFERS`). If they are signed in, it stays with a quantity of 0
 *   until their account's cart is synced (`RECEIVE_SYNCED_REVISION`);
 * - the backend prices the cart, and its response lacks the line (`RECEIVE_CART_PRODUCTS`);
 * - it was ordered (`RECEIVE_ORDER` and `recoverLostOrders`);
 * - another customer signs in (`CLEAR_FORMER_LINES`). A sign-out alone keeps the lines;
 * - the onboarding starts, which clears what an earlier installation has left (`CLEAR_CART`).
 */
export function cartReducer(
  state = initialState,
  action:
    | ActionOf<typeof cartActions>
    | ReturnType<typeof clearUserInfo>
    | ReturnType<typeof receiveOrder | typeof recoverLostOrders>,
): CartState {
  switch (action.type) {
    case REQUEST_CART_PRODUCTS:
    case SYNC_CART:
      return { ...state, isFetching: true };
    case SYNC_CART_SUCCESS:
    case SYNC_CART_ERROR:
      return { ...state, isFetching: false };
    case RECEIVE_ERROR_CART_PRODUCTS:
      return { ...state, isFetching: false, hasFailed: true };
    case RECEIVE_CART_PRODUCTS: {
      const { cart, skipChanges } = action;
      const changes =
        state.cart && !skipChanges
          ? getCartChangedOffers(state.offers, cart.offers, state.cart.disabledOffersIds ?? [])
          : {};
      return {
        ...state,
        ...changes,
        ...getTotals(cart.offers),
        cart,
        // Unchanged lines stay the same objects, so that they don't re-render.
        offers: copyWithStructuralSharing(state.offers, cart.offers),
        minimumOrderAmount: cart.minimumOrderAmount,
        turnover: cart.turnover,
        isFetching: false,
        hasFailed: false,
      };
    }
    case UPDATE_LOCAL_OFFERS:
      return changeLines(state, action.offers);
    case RECEIVE_SYNCED_REVISION: {
      const { revision } = action;
      const removed = getRemovedSince(state, revision);
      const isKept = ({ id, quantity }: CartOffer) => quantity !== 0 || id in removed;
      // Keep the same array if no line is removed: a new one would run the effects that depend on it.
      const offers = state.offers.every(isKept) ? state.offers : state.offers.filter(isKept);
      return { ...state, offers, removed, syncedRevision: revision };
    }
    case 'cart/dropRemovals':
      return { ...state, removed: getRemovedSince(state, action.revision) };
    case LOG_OUT: {
      const offers = state.offers.filter(({ quantity }) => quantity !== 0);
      const formerLines = Object.fromEntries(offers.map(({ id, quantity }) => [id, quantity]));
      const revision = state.revision + 1;
      return {
        ...state,
        offers,
        formerLines,
        // Drop pending removals: the next account may have the same offers in its cart.
        removed: {},
        revision,
        isFetching: false,
        hasFailed: false,
      };
    }
    case CLEAR_FORMER_LINES: {
      // Keep lines whose quantity a guest has changed since the sign-out.
      const offers = state.offers.filter(({ id, quantity }) => state.formerLines[id] !== quantity);
      const revision = state.revision + 1;
      const totals = getTotals(offers);
      const forgotten = { cart: null, formerLines: {}, turnover: 0 };
      return { ...state, ...noChanges, ...totals, ...forgotten, offers, revision };
    }
    case 'cart/adoptPreviousLines':
      return { ...state, formerLines: {} };
    case RECEIVE_ORDER:
      return removeOrdered(
        state,
        action.createdOrder.packages.flatMap(({ items }) => items),
      );
    case 'checkout/recoverLostOrders':
      return removeOrdered(state, action.lines);
    case CLEAR_CART: {
      const revision = state.revision + 1;
      return { ...state, ...noChanges, cart: null, offers: [], revision, total: 0 };
    }
    case CLEAR_UNAVAILABLE_CART_OFFERS:
      return { ...state, ...noChanges };
    default:
      return state;
  }
}
