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

/** Every later screen counts on the car makers. Answers whether they are there. */
export const loadCarMakers = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  const { getCarMakers } = catalogApi.endpoints;
  const { isSuccess } = await dispatch(getCarMakers.initiate(undefined, { subscribe: false }));
  return isSuccess;
};

/** Loads the profile of a signed-in customer, and starts to load what else belongs to her. */
export const loadCustomer = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!getState().user.access_token) return;
  if (!auth.currentUser) {
    // Her sign-in was ended elsewhere: half signed in she could neither buy nor sign in again.
    dispatch(signInExpired());
    return;
  }
  setLastCustomer(auth.currentUser.uid);
  // What is left from the last visit can be used meanwhile, and stays when this fails.
  const quietly = getState().user.profile ? { isQuiet: true } : undefined;
  const { data: profile } = await dispatch(refetchQuery(userApi.endpoints.getProfile, quietly));
  if (!profile) return;
  CleverTapService.setUserProperties({ isB2B: profile.b2b ? 'Yes' : 'No' });
  void dispatch(refetchQuery(userApi.endpoints.getGarage, quietly));
  void dispatch(refetchQuery(wishlistsApi.endpoints.getWishlists, { partsLimit: 0 }));
  void dispatch(refetchQuery(cartApi.endpoints.getCart, { forceUpdate: true }));
};
