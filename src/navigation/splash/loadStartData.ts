import { CleverTapService } from '@/analytics/CleverTapService';
import { cartApi } from '@/api/cartApi';
import { catalogApi } from '@/api/catalogApi';
import { refetchQuery } from '@/api/refetchQuery';
import { wishlistsApi } from '@/api/wishlistsApi';
import { setLastCustomer } from '@/features/account/lastCustomer';
import { userApi } from '@/features/account/userApi';
import { auth } from '@/platform/auth';
import type { AppThunk } from '@/store/AppThunk';
import { signInExpired } from '@/store/signInExpired';

/** Loads the car makers, which every later screen needs. Returns whether that succeeded. */
export const loadCarMakers = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  const { getCarMakers } = catalogApi.endpoints;
  const { isSuccess } = await dispatch(getCarMakers.initiate(undefined, { subscribe: false }));
  return isSuccess;
};

/** Loads the profile of a signed-in customer, then starts to load garage, wishlists and cart. */
export const loadCustomer = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!getState().user.access_token) return;
  if (!auth.currentUser) {
    // Firebase has ended the session. With only the app's token, the customer could neither buy nor sign in.
    dispatch(signInExpired());
    return;
  }
  setLastCustomer(auth.currentUser.uid);
  // A saved profile stays in use while this loads, and if it fails.
  const quietly = getState().user.profile ? { isQuiet: true } : undefined;
  const { data: profile } = await dispatch(refetchQuery(userApi.endpoints.getProfile, quietly));
  if (!profile) return;
  CleverTapService.setUserProperties({ isB2B: profile.b2b ? 'Yes' : 'No' });
  void dispatch(refetchQuery(userApi.endpoints.getGarage, quietly));
  void dispatch(refetchQuery(wishlistsApi.endpoints.getWishlists, { partsLimit: 0 }));
  void dispatch(refetchQuery(cartApi.endpoints.getCart, { forceUpdate: true }));
};
