import { clearLocation } from '@/features/addresses/clearLocation';
import {
  getRecentlyViewedParts,
  removeRecentlyViewedParts,
} from '@/features/product/recentlyViewedParts';
import { forgetLastNumberPlate } from '@/features/vehicles/lastNumberPlate';
import { deviceStorage } from '@/platform/deviceStorage';
import type { AppThunk } from '@/store/AppThunk';
import { clearFormerLines } from '@/store/cartActions';
import { setManualSearchList } from '@/store/smartSearchActions';

const LAST_CUSTOMER_KEY = 'last_customer';

/**
 * Cart, searches, number plate and viewed parts outlive a sign-out: the customer finds them again as a guest and when
 * she is back. They go when somebody else signs in.
 */
export const forgetFormerCustomer =
  (uid: string): AppThunk =>
  (dispatch) => {
    const former = deviceStorage.getString(LAST_CUSTOMER_KEY);
    deviceStorage.set(LAST_CUSTOMER_KEY, uid);
    if (!former || former === uid) return;
    dispatch(clearFormerLines());
    dispatch(setManualSearchList([]));
    dispatch(clearLocation());
    forgetLastNumberPlate();
    removeRecentlyViewedParts(getRecentlyViewedParts());
  };
