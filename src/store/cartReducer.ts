import type { CartChanges, CartOffer, ServerCart } from '@/api/records/cart';
import type { Money } from '@/api/records/parts';
import type { ActionOf } from './ActionOf';
import {
  CLEAR_CART,
  CLEAR_UNAVAILABLE_CART_OFFERS,
  RECEIVE_CART_PRODUCTS,
  RECEIVE_ERROR_CART_PRODUCTS,
  REQUEST_CART_PRODUCTS,
  SYNC_CART,
  SYNC_CART_ERROR,
  SYNC_CART_SUCCESS,
  UPDATE_LOCAL_OFFERS,
} from './actionTypes';
import type * as cartActions from './cartActions';
import { getCartChangedOffers } from './getCartChangedOffers';
import { getTotals } from './getTotals';

export interface CartState extends CartChanges {
  /** The cart as it was last priced. */
  cart: ServerCart | null;
  /** The lines as the customer has them now. */
  offers: CartOffer[];
  /** The number of units, not of lines. */
  total: number;
  subTotal: Money;
  isFetching: boolean;
  minimumOrderAmount: Money;
  /** What the customer has bought so far; it decides the business tier. */
  turnover: Money;
}

export const initialState: CartState = {
  cart: null,
  offers: [],
  unavailableOffers: [],
  priceChangedOffers: [],
  newOffers: [],
  disabledOffers: [],
  stockExceedOffers: [],
  total: 0,
  subTotal: 0,
  isFetching: false,
  minimumOrderAmount: 10000,
  turnover: 0,
};

export const busyFields = ['isFetching'] satisfies (keyof CartState)[];

/** Lines that exceed their stock stay listed until the cart is priced again. */
const noChanges = {
  unavailableOffers: [],
  priceChangedOffers: [],
  newOffers: [],
  disabledOffers: [],
} satisfies Partial<CartChanges>;

export function cartReducer(state = initialState, action: ActionOf<typeof cartActions>): CartState {
  switch (action.type) {
    case REQUEST_CART_PRODUCTS:
    case SYNC_CART:
      return { ...state, isFetching: true };
    case SYNC_CART_SUCCESS:
    case SYNC_CART_ERROR:
    case RECEIVE_ERROR_CART_PRODUCTS:
      return { ...state, isFetching: false };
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
        offers: cart.offers,
        minimumOrderAmount: cart.minimumOrderAmount,
        turnover: cart.turnover,
        isFetching: false,
      };
    }
    case UPDATE_LOCAL_OFFERS:
      return { ...state, ...getTotals(action.offers), offers: action.offers };
    case CLEAR_CART:
      return { ...state, ...noChanges, cart: null, offers: [], total: 0 };
    case CLEAR_UNAVAILABLE_CART_OFFERS:
      return { ...state, ...noChanges };
    default:
      return state;
  }
}
