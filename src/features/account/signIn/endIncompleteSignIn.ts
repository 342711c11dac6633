import { auth } from '@/platform/auth';
import type { AppThunk } from '@/store/AppThunk';
import { signInExpired } from '@/store/signInExpired';
import { getLastCustomer } from '../lastCustomer';
import { safeSignOut } from '../safeSignOut';

/**
 * After a failed sign-in, has Firebase forget a customer whom the app takes for a guest: her cart
 * would be sent to an account for which there is no token. Where the attempt has taken the place of
 * who was signed in, she is signed out, too: her token would be renewed as that of somebody else.
 */
export const endIncompleteSignIn = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { access_token } = getState().user;
  if (access_token === null) await safeSignOut().catch(() => undefined);
  else if (access_token && auth.currentUser?.uid !== getLastCustomer()) dispatch(signInExpired());
};
