import { auth } from '@/platform/auth';
import type { AppThunk } from '@/store/AppThunk';
import { signInExpired } from '@/store/signInExpired';
import { getLastCustomer } from '../lastCustomer';
import { safeSignOut } from '../safeSignOut';

/**
 * Call this after a failed sign-in: it may have succeeded in Firebase, but not in the app. A guest is signed
 * out of Firebase, as the app would try to sync the cart without a token. If the attempt has replaced the
 * signed-in user in Firebase, the session ends: the next token would be the other user's.
 */
export const endIncompleteSignIn = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { access_token } = getState().user;
  if (access_token === null) await safeSignOut().catch(() => undefined);
  else if (access_token && auth.currentUser?.uid !== getLastCustomer()) dispatch(signInExpired());
};
