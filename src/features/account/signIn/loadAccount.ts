import { cartApi, SYNC_CART_MODE } from '@/api/cartApi';
import { refetchQuery } from '@/api/refetchQuery';
import { wishlistsApi } from '@/api/wishlistsApi';
import { Messages } from '@/config/Messages';
import { showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { userApi } from '../userApi';

interface MergeOptions {
  /** Reload the cart's prices after the merge. */
  refreshCart?: boolean;
  /** With `refreshCart`, also reconcile the reference texts of the cart lines with the account's. */
  updateReference?: boolean;
}

/**
 * Adds the device's cart lines below the account's. If the device has none, only loads the account's cart.
 */
export const mergeCarts =
  (
    hasLines: boolean,
    { refreshCart = true, updateReference = true }: MergeOptions = {},
  ): AppThunk =>
  (dispatch) => {
    if (!hasLines) {
      void dispatch(refetchQuery(cartApi.endpoints.getCart, undefined));
      return;
    }
    const sync = { refreshCart, updateReference, mode: SYNC_CART_MODE.OLD_FIRST };
    void dispatch(userApi.endpoints.syncCart.initiate(sync, { track: false }));
  };

/**
 * Starts to load the data of the customer who has just signed in. `hasCartLines` tells whether the device's
 * cart had lines before the sign-in.
 */
export const loadAccount =
  (hasCartLines: boolean, options?: MergeOptions): AppThunk =>
  (dispatch) => {
    void dispatch(refetchQuery(userApi.endpoints.getProfile, { isLogin: true }));
    void dispatch(refetchQuery(userApi.endpoints.getGarage, { isLogin: true }));
    void dispatch(refetchQuery(wishlistsApi.endpoints.getWishlists, undefined));
    dispatch(mergeCarts(hasCartLines, options));
    dispatch(showTimeoutAlert({ type: 'warning', message: Messages.signIn }));
  };
