import type { CartOffer } from '@/api/records/cart';
import type { CreatedOrder } from '@/api/records/checkout';
import type { UnixTime } from '@/api/records/orders';
import type { Money } from '@/api/records/parts';
import type { clearUserInfo } from './accountActions';
import type { ActionOf } from './ActionOf';
import {
  LOG_OUT,
  RECEIVE_CART_PRODUCTS,
  RECEIVE_ERROR_CREATE_ORDER,
  RECEIVE_ORDER,
  REQUEST_CART_PRODUCTS,
  REQUEST_CREATE_ORDER,
  UPDATE_LOCAL_OFFERS,
} from './actionTypes';
import type { receiveCartProducts, requestCartProducts, updateLocalOffers } from './cartActions';
import type * as checkoutActions from './checkoutActions';

export type OrderedLine = Pick<CartOffer, 'id' | 'quantity'>;

/** What tells an order that was sent from the customer's other ones. */
export interface SoughtOrder {
  /** What it takes out of the cart. */
  lines: OrderedLine[];
  partIds: number[];
  total: Money;
  /** The ids of her newest orders before it. */
  formerIds: number[];
  /** By the shop's clock: hers may be wrong. */
  sentAt: UnixTime;
}

export interface CheckoutState {
  /** The order just placed, until the cart is loaded again. */
  createdOrder: CreatedOrder | null;
  /** An order is being placed, from her press until there is an answer: no other one may begin. */
  isFetching: boolean;
  /** An order was sent and has no answer yet. Saved, so that the next start knows of it. */
  isUnanswered: boolean;
  /** The order whose answer is missing. It is looked for among her orders, after a restart as well. */
  soughtOrder: SoughtOrder | null;
}

export const initialState: CheckoutState = {
  createdOrder: null,
  isFetching: false,
  isUnanswered: false,
  soughtOrder: null,
};

export const busyFields = ['isFetching'] satisfies (keyof CheckoutState)[];

/**
 * Once she changes one of the order's lines, they are hers again and it is no longer looked for. A line
 * that can't be had any more leaves the cart by itself: then the search goes on for the others.
 */
function followCart(state: CheckoutState, offers: CartOffer[], isHerChange: boolean) {
  const { soughtOrder } = state;
  if (!soughtOrder) return state;
  const lines = soughtOrder.lines.filter(({ id, quantity }) =>
    offers.some((line) => line.id === id && line.quantity === quantity),
  );
  if (lines.length === soughtOrder.lines.length) return state;
  const isOver = isHerChange || lines.length === 0;
  return { ...state, soughtOrder: isOver ? null : { ...soughtOrder, lines } };
}

export function checkoutReducer(
  state = initialState,
  action:
    | ActionOf<typeof checkoutActions>
    | ReturnType<
        | typeof requestCartProducts
        | typeof receiveCartProducts
        | typeof updateLocalOffers
        | typeof clearUserInfo
      >,
): CheckoutState {
  const { soughtOrder } = state;
  switch (action.type) {
    case REQUEST_CART_PRODUCTS:
      return { ...state, createdOrder: null };
    case 'checkout/startPlacement':
      return { ...initialState, soughtOrder, isFetching: true };
    case REQUEST_CREATE_ORDER:
      return {
        ...initialState,
        isFetching: true,
        isUnanswered: true,
        soughtOrder: action.soughtOrder,
      };
    case RECEIVE_ORDER:
      return { ...initialState, createdOrder: action.createdOrder };
    case RECEIVE_ERROR_CREATE_ORDER:
      return action.isRefused ? initialState : { ...initialState, soughtOrder };
    case 'checkout/findOrder':
      return initialState;
    case UPDATE_LOCAL_OFFERS:
      return followCart(state, action.offers, true);
    case RECEIVE_CART_PRODUCTS:
      return followCart(state, action.cart.offers, false);
    case LOG_OUT:
      // Its request is given up, but the order may exist.
      return { ...initialState, isUnanswered: state.isUnanswered };
    default:
      return state;
  }
}
