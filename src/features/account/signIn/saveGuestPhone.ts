import type { AppThunk } from '@/store/AppThunk';
import { readPhoneNumber } from '../phoneNumber';
import { userApi } from '../userApi';

/**
 * Puts a number that she had tried to sign in with into the profile of the account that she then
 * signed in to. Answers whether it did, in which case the profile is loaded, too.
 */
export const saveGuestPhone =
  (guestPhone?: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const phone = guestPhone && readPhoneNumber(guestPhone)?.national;
    if (!phone) return false;
    const { updateProfile } = userApi.endpoints;
    const change = updateProfile.initiate({ phone, skipMessage: true }, { track: false });
    const { error } = await dispatch(change);
    return !error;
  };
