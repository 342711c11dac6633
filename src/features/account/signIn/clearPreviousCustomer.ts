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
 * To be called for whoever signs in, in whatever way. When it is somebody else than the last time,
 * what outlives a sign-out goes as well: cart, searches, number plate and viewed parts, which a
 * customer finds again as a guest and when she is back.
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
      // Nobody has signed out: the screens hold what the one before has opened and typed.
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
