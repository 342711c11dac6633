import { cartApi, SYNC_CART_MODE } from '@/api/cartApi';
import { refetchQuery } from '@/api/refetchQuery';
import { wishlistsApi } from '@/api/wishlistsApi';
import { Messages } from '@/config/Messages';
import { showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { userApi } from '../userApi';

interface Joining {
  /** Have the cart priced afterwards. */
  refreshCart?: boolean;
  /** And the references of its lines brought in line. */
  updateReference?: boolean;
}

/** Adds the lines of the device's cart below those of the account, or loads the account's alone. */
export const mergeCarts =
  (hasLines: boolean, { refreshCart = true, updateReference = true }: Joining = {}): AppThunk =>
  (dispatch) => {
    if (!hasLines) {
      void dispatch(refetchQuery(cartApi.endpoints.getCart, undefined));
      return;
    }
    const sync = { refreshCart, updateReference, mode: SYNC_CART_MODE.OLD_FIRST };
    void dispatch(userApi.endpoints.syncCart.initiate(sync, { track: false }));
  };

/**
 * Starts to load what belongs to the customer who has just signed in. `hasCartLines` tells whether
 * the device's cart held anything when she began to.
 */
export const loadAccount =
  (hasCartLines: boolean, joining?: Joining): AppThunk =>
  (dispatch) => {
    void dispatch(refetchQuery(userApi.endpoints.getProfile, { isLogin: true }));
    void dispatch(refetchQuery(userApi.endpoints.getGarage, { isLogin: true }));
    void dispatch(refetchQuery(wishlistsApi.endpoints.getWishlists, undefined));
    dispatch(mergeCarts(hasCartLines, joining));
    dispatch(showTimeoutAlert({ type: 'warning', message: Messages.signIn }));
  };
