import { toExpiryText } from '@/api/toExpiryText';
import type { AuthUser, IdTokenResult } from '@/platform/AuthService';
import { setUserInfo } from '@/store/accountActions';
import type { AppThunk } from '@/store/AppThunk';
import { logoutOnCidMismatch } from '../logout';
import { clearPreviousCustomer } from './clearPreviousCustomer';

/**
 * The token of a user who has just signed in to Firebase. For an administrator who acts for a customer, signs
 * out again and resolves to null.
 */
export const getCustomerToken =
  (user: AuthUser): AppThunk<Promise<IdTokenResult | null>> =>
  async (dispatch) => {
    const result = await user.getIdTokenResult();
    const { cid, asCid } = result.claims;
    if (!asCid || String(asCid) === String(cid)) return result;
    await dispatch(logoutOnCidMismatch());
    return null;
  };

/** From here on the customer is signed in to the app. */
export const completeSignIn =
  (email: string | null, result: IdTokenResult): AppThunk =>
  (dispatch) => {
    dispatch(clearPreviousCustomer(String(result.claims.user_id)));
    dispatch(setUserInfo(email ?? '', result.token, '', 'Bearer', toExpiryText(result)));
  };
