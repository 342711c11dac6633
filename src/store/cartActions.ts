import type { ApiErrorBody } from '@/api/records/ApiErrorBody';
import type { CartOffer, ServerCart } from '@/api/records/cart';
import {
  CLEAR_CART,
  CLEAR_FORMER_LINES,
  CLEAR_UNAVAILABLE_CART_OFFERS,
  RECEIVE_CART_PRODUCTS,
  RECEIVE_ERROR_CART_PRODUCTS,
  RECEIVE_SYNCED_REVISION,
  REQUEST_CART_PRODUCTS,
  SYNC_CART,
  SYNC_CART_ERROR,
  SYNC_CART_SUCCESS,
  UPDATE_LOCAL_OFFERS,
} from './actionTypes';

export const updateLocalOffers = (offers: CartOffer[]) => ({ type: UPDATE_LOCAL_OFFERS, offers });

export const clearCart = () => ({ type: CLEAR_CART });

/** Removes the cart lines of the customer who signed out last. */
export const clearPreviousLines = () => ({ type: CLEAR_FORMER_LINES });

/** A guest checks out with the previous customer's lines: from now on they are the guest's own. */
export const adoptPreviousLines = () => ({ type: 'cart/adoptPreviousLines' as const });

export const clearUnavailableCartOffers = () => ({ type: CLEAR_UNAVAILABLE_CART_OFFERS });

export const requestCartProducts = () => ({ type: REQUEST_CART_PRODUCTS });

/** `skipChanges` keeps the lists of changes as they are: the customer isn't told what changed this time. */
export const receiveCartProducts = (cart: ServerCart, skipChanges = false) => ({
  type: RECEIVE_CART_PRODUCTS,
  cart,
  skipChanges,
});

export const receiveErrorCartProducts = (status: ApiErrorBody['status']) => ({
  type: RECEIVE_ERROR_CART_PRODUCTS,
  status,
});

export const syncCartAttempt = () => ({ type: SYNC_CART });
export const syncCartSuccess = () => ({ type: SYNC_CART_SUCCESS });
export const syncCartError = () => ({ type: SYNC_CART_ERROR });

/** The account now has the lines as they were at this revision. */
export const receiveSyncedRevision = (revision: number) => ({
  type: RECEIVE_SYNCED_REVISION,
  revision,
});

/** The backend has permanently refused the removals up to this revision: don't send them again. */
export const dropRemovals = (revision: number) => ({
  type: 'cart/dropRemovals' as const,
  revision,
});
