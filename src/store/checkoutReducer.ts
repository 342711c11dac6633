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
  /** An order is being placed, from her press until there is an answer: no other one may begin. */
  isFetching: boolean;
  /** An order was sent and has no answer yet. Saved, so that the next start knows of it. */
  isUnanswered: boolean;
}

export const initialState: CheckoutState = {
  createdOrder: null,
  isFetching: false,
  isUnanswered: false,
};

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
    case 'checkout/startPlacement':
      return { ...initialState, isFetching: true };
    case REQUEST_CREATE_ORDER:
      return { ...initialState, isFetching: true, isUnanswered: true };
    case RECEIVE_ORDER:
      return { ...initialState, createdOrder: action.createdOrder };
    case RECEIVE_ERROR_CREATE_ORDER:
      return initialState;
    case LOG_OUT:
      // Its request is given up, but the order may exist.
      return { ...initialState, isUnanswered: state.isUnanswered };
    default:
      return state;
  }
}
