import type { CreatedOrder } from '@/api/records/checkout';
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

export interface CheckoutState {
  /** The order just placed, until the cart is loaded again. */
  createdOrder: CreatedOrder | null;
  isFetching: boolean;
}

export const initialState: CheckoutState = { createdOrder: null, isFetching: false };

export const busyFields = ['isFetching'] satisfies (keyof CheckoutState)[];

export function checkoutReducer(
  state = initialState,
  action:
    | ActionOf<typeof checkoutActions>
    | ReturnType<typeof requestCartProducts | typeof clearUserInfo>,
): CheckoutState {
  switch (action.type) {
    case REQUEST_CART_PRODUCTS:
      return { ...state, createdOrder: null };
    case REQUEST_CREATE_ORDER:
      return { isFetching: true, createdOrder: null };
    case RECEIVE_ORDER:
      return { isFetching: false, createdOrder: action.createdOrder };
    case RECEIVE_ERROR_CREATE_ORDER:
    case LOG_OUT:
      return { isFetching: false, createdOrder: null };
    default:
      return state;
  }
}
