/*
 * Completes a sign-in for a user whom Firebase has already confirmed by phone: it fetches the
 * token, reports the login, stores the token and starts loading the account. A failure sets an
 * error text, is reported, and ends the incomplete sign-in.
 */
import { onApiError } from '@/api/onApiError';
import { getErrorCode } from '@/platform/AuthError';
import type { UserCredential } from '@/platform/AuthService';
import { receiveErrorAuth, requestAuth } from '@/store/accountActions';
import type { AppThunk } from '@/store/AppThunk';
import { FirebaseAuthProvider } from '../accountConstants';
import { getAuthErrorMessage } from './authErrorTexts';
import { getCustomerToken, completeSignIn } from './customerToken';
import { endIncompleteSignIn } from './endIncompleteSignIn';
import { loadAccount } from './loadAccount';
import { reportLogin } from './reportLogin';

/** Signs in with a phone number whose code has been confirmed. */
export const signInPhone =
  (confirmed?: Partial<Pick<UserCredential, 'user'>> | null): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Read before the token is stored, as that can change the cart.
    const hasCartLines = getState().cart.offers.length > 0;
    // Must come before `requestAuth`: otherwise the loading state would start with nothing to end
    // it.
    if (!confirmed?.user) return;
    dispatch(requestAuth());
    try {
      const token = await dispatch(getCustomerToken(confirmed.user));
      // Without a token nobody is signed in to the app, so there is nothing to report or load.
      if (!token) return;
      reportLogin(FirebaseAuthProvider.PHONE);
      dispatch(completeSignIn(confirmed.user.email, token));
      dispatch(loadAccount(hasCartLines));
    } catch (error) {
      dispatch(receiveErrorAuth(getAuthErrorMessage(getErrorCode(error))));
      dispatch(onApiError({ error, name: 'signInPhone' }));
      await dispatch(endIncompleteSignIn());
    }
  };
