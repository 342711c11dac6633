import type { AppThunk } from '@/store/AppThunk';
import { readPhoneNumber } from '../phoneNumber';
import { userApi } from '../userApi';

/**
 * Puts a number that she had tried to sign in with into the profile of the account that she then
 * signed in to, which has none yet.
 */
export const saveGuestPhone =
  (guestPhone?: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const phone = guestPhone && readPhoneNumber(guestPhone)?.national;
    if (!phone) return;
    const { updateProfile } = userApi.endpoints;
    await dispatch(updateProfile.initiate({ phone, skipMessage: true }, { track: false }));
  };
