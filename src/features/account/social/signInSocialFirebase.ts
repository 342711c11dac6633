import { onApiError } from '@/api/onApiError';
import { refetchQuery } from '@/api/refetchQuery';
import { wishlistsApi } from '@/api/wishlistsApi';
import { Messages } from '@/config/Messages';
import { auth } from '@/platform/auth';
import { AuthError, getErrorCode } from '@/platform/AuthError';
import type { UserCredential } from '@/platform/AuthService';
import { receiveErrorAuth, signInSocialAttempt, signInSocialSuccess } from '@/store/accountActions';
import { showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { FirebaseAuthProvider } from '../accountConstants';
import { hasProvider } from '../hasProvider';
import { getAuthErrorMessage } from '../signIn/authErrorTexts';
import { getCustomerToken, completeSignIn } from '../signIn/customerToken';
import { endIncompleteSignIn } from '../signIn/endIncompleteSignIn';
import { generatePassword } from '../signIn/generatePassword';
import { mergeCarts } from '../signIn/loadAccount';
import { reportLogin } from '../signIn/reportLogin';
import { saveGuestPhone } from '../signIn/saveGuestPhone';
import { userApi } from '../userApi';
import { toCredential, type SocialLogin } from './SocialLogin';

const NO_EMAIL = 'provider-without-email';

const loadProfile =
  (isNewUser: boolean, guestPhone?: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { getProfile } = userApi.endpoints;
    const { data: profile } = await dispatch(
      refetchQuery(getProfile, { isNewUser, isLogin: true }),
    );
    // Keep an existing phone number: it may be verified, while the typed one may contain a typo.
    if (profile && !profile.phone) await dispatch(saveGuestPhone(guestPhone));
  };

const loadSocialAccount =
  ({ provider, guestPhone }: SocialLogin, isNewUser: boolean): AppThunk =>
  (dispatch, getState) => {
    void dispatch(loadProfile(isNewUser, guestPhone));
    if (!isNewUser) void dispatch(refetchQuery(userApi.endpoints.getGarage, { isLogin: true }));
    void dispatch(refetchQuery(wishlistsApi.endpoints.getWishlists, undefined));
    dispatch(mergeCarts(getState().cart.offers.length > 0));
    reportLogin(provider);
    dispatch(showTimeoutAlert({ type: 'warning', message: Messages.signIn }));
  };

/**
 * The shop requires every account to have an e-mail address and a password. The password is random, and the
 * customer never sees it: to use one, they reset it.
 */
async function addPassword({ additionalUserInfo }: UserCredential, typedEmail?: string) {
  const providerEmail = additionalUserInfo?.profile?.email;
  const email = typeof providerEmail === 'string' && providerEmail ? providerEmail : typedEmail;
  if (!email) throw new AuthError(NO_EMAIL);
  return auth.linkWithCredential(auth.emailCredential(email, generatePassword()));
}

const fail =
  (error: unknown, { provider }: SocialLogin, signedIn?: UserCredential): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const code = getErrorCode(error);
    const isUseless = [NO_EMAIL, 'auth/email-already-in-use'].includes(code);
    // Delete only a user that this sign-in has created: an older one is an existing account.
    if (isUseless && signedIn?.additionalUserInfo?.isNewUser) {
      await auth.deleteUser().catch(() => undefined);
    }
    await dispatch(endIncompleteSignIn());
    // Facebook's button then asks for the address.
    const canAskForEmail = code === NO_EMAIL && provider === FirebaseAuthProvider.FACEBOOK;
    dispatch(
      receiveErrorAuth(canAskForEmail ? Messages.providerWithoutEmail : getAuthErrorMessage(code)),
    );
    if (!canAskForEmail) dispatch(onApiError({ error, name: 'signInSocialFirebase' }));
  };

/** Signs in with Google, Facebook or Apple, or signs up a new customer. The result is in the user state. */
export const signInSocialFirebase =
  (login: SocialLogin): AppThunk<Promise<void>> =>
  async (dispatch) => {
    let signedIn: UserCredential | undefined;
    dispatch(signInSocialAttempt());
    try {
      signedIn = await auth.signInWithCredential(toCredential(login));
      let { user } = signedIn;
      let token = await dispatch(getCustomerToken(user));
      if (!token) return;
      const isNewUser = !hasProvider(user, FirebaseAuthProvider.PASSWORD);
      if (isNewUser) {
        ({ user } = await addPassword(signedIn, login.email));
        token = await user.getIdTokenResult(true);
      }
      dispatch(signInSocialSuccess());
      dispatch(completeSignIn(user.email, token));
      dispatch(loadSocialAccount(login, isNewUser));
    } catch (error) {
      await dispatch(fail(error, login, signedIn));
    }
  };
