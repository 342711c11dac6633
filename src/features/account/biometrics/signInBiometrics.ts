/*
 * Signs in with a signature instead of a password: the phone signs the current time behind its
 * biometric prompt, the backend exchanges that for a custom token, and Firebase accepts the token.
 * The customer token is fetched and stored before the account is loaded. Errors thrown on the way,
 * a declined prompt included, end in one `catch`, while a missing customer token just returns
 * false.
 */
import { Messages } from '@/config/Messages';
import { settings } from '@/config/settings';
import { auth } from '@/platform/auth';
import { biometrics } from '@/platform/biometrics';
import { clearErrors, signInCustomToken, signInCustomTokenSuccess } from '@/store/accountActions';
import { showErrorText } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { FirebaseAuthProvider } from '../accountConstants';
import { getCustomerToken, completeSignIn } from '../signIn/customerToken';
import { endIncompleteSignIn } from '../signIn/endIncompleteSignIn';
import { loadAccount } from '../signIn/loadAccount';
import { reportLogin } from '../signIn/reportLogin';
import { biometricsApi } from './biometricsApi';

const { verifySignature } = biometricsApi.endpoints;

/** Requests a token that signs in to Firebase. The customer has to confirm with their fingerprint. */
const getCustomToken = (): AppThunk<Promise<string>> => async (dispatch) => {
  const data = `${Date.now()}${settings.DEVICE_KEY_SUFFIX}`;
  const signature = await biometrics.sign(data, 'Sign in');
  if (!signature) throw new Error('The customer refused');
  // Send the very string that was signed: a second `Date.now()` could differ, and the signature
  // would no longer match.
  const request = dispatch(verifySignature.initiate({ data, signature }, { track: false }));
  return (await request.unwrap()).firebaseCustomToken;
};

/** Signs in with the key of this phone. Returns whether that succeeded. */
export const signInBiometrics = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  try {
    const customToken = await dispatch(getCustomToken());
    dispatch(signInCustomToken());
    const { user } = await auth.signInWithCustomToken(customToken);
    const token = await dispatch(getCustomerToken(user));
    if (!token) return false;
    dispatch(completeSignIn(user.email, token));
    dispatch(signInCustomTokenSuccess());
    reportLogin(FirebaseAuthProvider.BIOMETRICS);
    // Not awaited: `true` means that the customer is signed in, not that the account's data has
    // arrived.
    dispatch(loadAccount(getState().cart.offers.length > 0, { updateReference: false }));
    return true;
  } catch {
    dispatch(clearErrors());
    dispatch(showErrorText(Messages.biometricsError));
    await dispatch(endIncompleteSignIn());
    return false;
  }
};
