import { closePopups, resetTo } from '@/api/navigationService';
import {
  getRecentlyViewedParts,
  removeRecentlyViewedParts,
} from '@/features/product/recentlyViewedParts';
import { forgetLastNumberPlate } from '@/features/vehicles/lastNumberPlate';
import type { AppThunk } from '@/store/AppThunk';
import { clearPreviousLines } from '@/store/cartActions';
import { clearLocation } from '@/store/clearLocation';
import { clearSmartSearch, setManualSearchList } from '@/store/smartSearchActions';
import { getLastCustomer, setLastCustomer } from '../lastCustomer';
import { clearCustomerData } from '../signOut/clearCustomerData';

/**
 * Call this at every sign-in. A sign-out keeps the cart, searches, number plate and viewed parts, for the
 * guest and for the same customer's return. This clears them if another customer signs in.
 */
export const clearPreviousCustomer =
  (uid: string): AppThunk =>
  (dispatch, getState) => {
    const former = getLastCustomer();
    setLastCustomer(uid);
    const { access_token, profile } = getState().user;
    const isSwitch = Boolean(access_token) && former !== uid;
    // A profile without a token is left from the last visit.
    if (isSwitch || (!access_token && profile)) dispatch(clearCustomerData());
    if (isSwitch) {
      // Without a sign-out in between, the screens still show the previous customer's data and input.
      closePopups();
      resetTo('Home');
    }
    if (!former || former === uid) return;
    dispatch(clearPreviousLines());
    dispatch(setManualSearchList([]));
    dispatch(clearSmartSearch());
    dispatch(clearLocation());
    forgetLastNumberPlate();
    removeRecentlyViewedParts(getRecentlyViewedParts());
  };
