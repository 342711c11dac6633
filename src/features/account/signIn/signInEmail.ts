/*
 * Signs a customer in to Firebase, fetches the token for that user, stores it, reports the login
 * and starts loading the account, in this order. An exception on the way becomes a text in the
 * user state or, after a time-out, an alert; then what was begun is undone.
 */
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { onApiError } from '@/api/onApiError';
import { Messages } from '@/config/Messages';
import { auth } from '@/platform/auth';
import { getErrorCode } from '@/platform/AuthError';
import { receiveErrorAuth, requestAuth } from '@/store/accountActions';
import { showAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { createAppAsyncThunk } from '@/store/createAppAsyncThunk';
import { FirebaseAuthProvider } from '../accountConstants';
import { getAuthErrorMessage } from './authErrorTexts';
import { getCustomerToken, completeSignIn } from './customerToken';
import { endIncompleteSignIn } from './endIncompleteSignIn';
import { loadAccount } from './loadAccount';
import { reportLogin } from './reportLogin';

interface Credentials {
  email: string;
  password: string;
}

const fail =
  (error: unknown): AppThunk =>
  (dispatch) => {
    // A time-out has no text for the form. The empty one still ends the loading state, and the
    // early return keeps the time-out out of the reports below.
    if (error instanceof Error && error.name === 'AbortError') {
      dispatch(receiveErrorAuth(''));
      dispatch(showAlert({ alertHeader: 'Error', alertMessage: Messages.timeOut }));
      return;
    }
    const code = getErrorCode(error);
    CrashlyticsService.log(`signInEmail error: ${code}`);
    dispatch(receiveErrorAuth(getAuthErrorMessage(code)));
    dispatch(onApiError({ error, name: 'signInEmail' }));
  };

/**
 * Signs in with an e-mail address and a password. The result is in the user state. The async thunk itself has
 * no argument: its actions would contain the password.
 */
export const signInEmail = ({ email, password }: Credentials) =>
  createAppAsyncThunk('user/signInEmail', async (_none: void, { dispatch, getState }) => {
    // Read before the sign-in, because the steps below can change the cart.
    const hasCartLines = getState().cart.offers.length > 0;
    dispatch(requestAuth());
    try {
      const { user } = await auth.signInWithEmailAndPassword(email, password);
      const token = await dispatch(getCustomerToken(user));
      // No token isn't an error: nobody is signed in to the app, so no login is reported and no
      // account loaded.
      if (!token) return;
      dispatch(completeSignIn(email, token));
      reportLogin(FirebaseAuthProvider.PASSWORD);
      dispatch(loadAccount(hasCartLines));
    } catch (error) {
      dispatch(fail(error));
      // Awaited, so the caller continues only when the clean-up is done.
      await dispatch(endIncompleteSignIn());
    }
  })();
