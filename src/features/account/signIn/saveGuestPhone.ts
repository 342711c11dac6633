import type { AppThunk } from '@/store/AppThunk';
import { readPhoneNumber } from '../phoneNumber';
import { userApi } from '../userApi';

/**
 * Saves a phone number that the customer first tried to sign in with, in the profile of the account that they
 * signed in to. Call this only if the profile has no number.
 */
export const saveGuestPhone =
  (guestPhone?: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const phone = guestPhone && readPhoneNumber(guestPhone)?.national;
    if (!phone) return;
    const { updateProfile } = userApi.endpoints;
    await dispatch(updateProfile.initiate({ phone, skipMessage: true }, { track: false }));
  };
