import { AnalyticsService } from '@/analytics/AnalyticsService';
import { onApiError } from '@/api/onApiError';
import { refetchQuery } from '@/api/refetchQuery';
import { auth } from '@/platform/auth';
import { getErrorCode } from '@/platform/AuthError';
import type { AuthCredential } from '@/platform/AuthService';
import {
  receiveErrorAuth,
  receiveErrorRegister,
  requestAuth,
  signedUp,
} from '@/store/accountActions';
import { showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { createAppAsyncThunk } from '@/store/createAppAsyncThunk';
import { AuthorizationMethod, FirebaseAuthProvider } from '../accountConstants';
import { userApi } from '../userApi';
import { getAuthErrorMessage } from './authErrorTexts';
import { getCustomerToken, completeSignIn } from './customerToken';
import { endIncompleteSignIn } from './endIncompleteSignIn';
import { generatePassword } from './generatePassword';
import { mergeCarts } from './loadAccount';
import { saveGuestPhone } from './saveGuestPhone';

interface SignUpArguments {
  email: string;
  /** Without one, a random password is generated: the customer signs in by other means. */
  password?: string;
  /** A phone number typed at the sign-in that no account has. It is saved in the new profile. */
  guestPhone?: string;
  /** Another way to sign in, to be added to the account. */
  credential?: AuthCredential;
}

const loadNewAccount =
  (guestPhone?: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { getProfile } = userApi.endpoints;
    const options = { isNewUser: true, isLogin: true };
    const { isSuccess } = await dispatch(refetchQuery(getProfile, options));
    if (!isSuccess) return;
    const message = 'You have been successfully registered and logged in';
    dispatch(showTimeoutAlert({ type: 'warning', message }));
    dispatch(mergeCarts(getState().cart.offers.length > 0, { refreshCart: false }));
    void dispatch(saveGuestPhone(guestPhone));
  };

const createAccount =
  (
    { email, password, guestPhone, credential }: SignUpArguments,
    { mustLink = false } = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(requestAuth());
    const { user } = await auth.createUserWithEmailAndPassword(
      email.toLowerCase(),
      password || generatePassword(),
    );
    dispatch(signedUp());
    AnalyticsService.signUp(AuthorizationMethod[FirebaseAuthProvider.PASSWORD]);
    if (credential) {
      const linking = auth.linkWithCredential(credential);
      await (mustLink ? linking : linking.catch(() => undefined));
    }
    const token = await dispatch(getCustomerToken(user));
    if (!token) return;
    dispatch(completeSignIn(email, token));
    void dispatch(loadNewAccount(guestPhone));
  };

const fail =
  (
    error: unknown,
    receiveError: typeof receiveErrorRegister | typeof receiveErrorAuth,
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(receiveError(getAuthErrorMessage(getErrorCode(error))));
    dispatch(onApiError({ error, name: 'signUp' }));
    await dispatch(endIncompleteSignIn());
  };

/** Creates an account and signs in to it. The result is in the user state. */
export const signUp =
  (account: SignUpArguments): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      await dispatch(createAccount(account));
    } catch (error) {
      await dispatch(fail(error, account.credential ? receiveErrorAuth : receiveErrorRegister));
    }
  };

/**
 * Like `signUp`, for the checkout: the sign-up fails if `credential` can't be linked. The async thunk itself
 * has no argument: its actions would contain the password.
 */
export const signUpCheckout = (account: SignUpArguments) =>
  createAppAsyncThunk('user/signUp', async (_none: void, { dispatch }) => {
    try {
      await dispatch(createAccount(account, { mustLink: true }));
    } catch (error) {
      await dispatch(fail(error, receiveErrorRegister));
    }
  })();
