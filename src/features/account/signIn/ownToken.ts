import { toExpiryText } from '@/api/toExpiryText';
import type { AuthUser, IdTokenResult } from '@/platform/AuthService';
import { setUserInfo } from '@/store/accountActions';
import type { AppThunk } from '@/store/AppThunk';
import { logoutOnCidMismatch } from '../logout';
import { forgetCustomer } from '../signOut/forgetCustomer';
import { forgetFormerCustomer } from './forgetFormerCustomer';

/**
 * The token of a user whom Firebase has just signed in. There is none for an administrator who acts
 * for a customer: that sign-in is taken back.
 */
export const getOwnToken =
  (user: AuthUser): AppThunk<Promise<IdTokenResult | null>> =>
  async (dispatch) => {
    const result = await user.getIdTokenResult();
    const { cid, asCid } = result.claims;
    if (!asCid || String(asCid) === String(cid)) return result;
    await dispatch(logoutOnCidMismatch());
    return null;
  };

/** From here on the customer is signed in to the app. */
export const receiveOwnToken =
  (email: string | null, { token, expirationTime, claims }: IdTokenResult): AppThunk =>
  (dispatch, getState) => {
    const { access_token, profile } = getState().user;
    // Somebody was signed in when the app was left, and her token hasn't come back.
    if (!access_token && profile) dispatch(forgetCustomer());
    dispatch(forgetFormerCustomer(String(claims.user_id)));
    dispatch(setUserInfo(email ?? '', token, '', 'Bearer', toExpiryText(expirationTime)));
  };
