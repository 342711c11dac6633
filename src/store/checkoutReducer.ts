import type { CartOffer } from '@/api/records/cart';
import type { CreatedOrder } from '@/api/records/checkout';
import type { UnixTime } from '@/api/records/orders';
import type { clearUserInfo } from './accountActions';
import type { ActionOf } from './ActionOf';
import {
  LOG_OUT,
  RECEIVE_ERROR_CREATE_ORDER,
  RECEIVE_ORDER,
  REQUEST_CART_PRODUCTS,
  REQUEST_CREATE_ORDER,
} from './actionTypes';
import type { requestCartProducts } from './cartActions';
import type * as checkoutActions from './checkoutActions';

export type OrderedLine = Pick<CartOffer, 'id' | 'quantity'>;

/** Enough to recognise the order in the list of orders, in case its response is lost. */
export interface SentOrder {
  lines: CartOffer[];
  /** By the shop's clock, as the phone's may be wrong. */
  sentAt: UnixTime;
}

export interface CheckoutState {
  /** The order just placed, until the cart is loaded again. */
  createdOrder: CreatedOrder | null;
  /** True from the press on PLACE ORDER until the outcome is known. No other order may start meanwhile. */
  isFetching: boolean;
  /** The order whose response is pending. Saved, so that the next start of the app can look for it. */
  sentOrder: SentOrder | null;
  /** Orders whose response was lost, until they are found or a later order succeeds. */
  lostOrders: SentOrder[];
}

export const initialState: CheckoutState = {
  createdOrder: null,
  isFetching: false,
  sentOrder: null,
  lostOrders: [],
};

export const busyFields = ['isFetching'] satisfies (keyof CheckoutState)[];

export function checkoutReducer(
  state = initialState,
  action:
    | ActionOf<typeof checkoutActions>
    | ReturnType<typeof requestCartProducts | typeof clearUserInfo>,
): CheckoutState {
  const { sentOrder, lostOrders } = state;
  switch (action.type) {
    case REQUEST_CART_PRODUCTS:
      return { ...state, createdOrder: null };
    case 'checkout/startPlacement':
      return { ...initialState, lostOrders, isFetching: true };
    case REQUEST_CREATE_ORDER:
      return { ...initialState, lostOrders, isFetching: true, sentOrder: action.sentOrder };
    case RECEIVE_ORDER:
      return { ...initialState, createdOrder: action.createdOrder };
    case RECEIVE_ERROR_CREATE_ORDER:
      return { ...initialState, lostOrders };
    case 'checkout/markOrderLost':
      return { ...state, sentOrder: null, lostOrders: lostOrders.concat(sentOrder ?? []) };
    case 'checkout/recoverLostOrders':
      return {
        ...initialState,
        lostOrders: lostOrders.filter((order) => !action.found.includes(order)),
      };
    case LOG_OUT:
      return initialState;
    default:
      return state;
  }
}
