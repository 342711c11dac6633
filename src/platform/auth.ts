import {
  EmailAuthProvider,
  FacebookAuthProvider,
  GoogleAuthProvider,
  OAuthProvider,
  PhoneAuthProvider,
  PhoneAuthState,
  checkActionCode,
  confirmPasswordReset,
  createUserWithEmailAndPassword,
  deleteUser,
  getAuth,
  linkWithCredential,
  onAuthStateChanged,
  reauthenticateWithCredential,
  reload,
  sendPasswordResetEmail,
  sendSignInLinkToEmail,
  signInWithCredential,
  signInWithCustomToken,
  signInWithEmailAndPassword,
  signInWithEmailLink,
  signOut,
  unlink,
  updatePassword,
  updatePhoneNumber,
  verifyPhoneNumber,
  type AuthCredential,
  type PhoneAuthCredential,
  type User,
} from '@react-native-firebase/auth';
import { AuthError, getErrorCode } from './AuthError';
import type { AuthService, PhoneVerification } from './AuthService';

const PHONE_TIMEOUT_SECONDS = 60;

function signedInUser(): User {
  const user = getAuth().currentUser;
  if (!user) throw new AuthError('auth/no-current-user');
  return user;
}

const userListeners = new Set<() => void>();

/** Calls the `onUserChanged` listeners after a request: Firebase reports only sign-ins and sign-outs. */
async function notifyAfter<T>(request: Promise<T>): Promise<T> {
  const result = await request;
  userListeners.forEach((listener) => listener());
  return result;
}

/** Replaces an error code that the app has no text for by one that it has. */
async function mapErrorCode<T>(request: Promise<T>, code: string, known: string): Promise<T> {
  try {
    return await request;
  } catch (error) {
    throw getErrorCode(error) === code ? new AuthError(known) : error;
  }
}

/** Newer Firebase projects have the same error for a wrong password and an unknown user. */
const mapPasswordError = <T>(request: Promise<T>) =>
  mapErrorCode(request, 'auth/invalid-credential', 'auth/wrong-password');

/** For an expired one-time code, Android has another error code than iOS. */
const mapPhoneCodeError = <T>(request: Promise<T>) =>
  mapErrorCode(request, 'auth/session-expired', 'auth/code-expired');

/**
 * Resolves once the SMS with the code was sent. No SMS is sent if Google has lately verified the number on
 * this Android phone. Don't use Firebase's own `signInWithPhoneNumber`: on Android it reads the SMS and signs
 * in by itself, before the customer has typed the code.
 */
function sendPhoneCode(phoneNumber: string, forceResend = false): Promise<PhoneVerification> {
  return new Promise((resolve, reject) => {
    verifyPhoneNumber(getAuth(), phoneNumber, PHONE_TIMEOUT_SECONDS, forceResend).on(
      'state_changed',
      ({ state, verificationId, error }) => {
        const needsNoCode = state === PhoneAuthState.AUTO_VERIFIED;
        if (state === PhoneAuthState.ERROR) reject(error);
        // For a number verified without an SMS, Firebase puts another text where the ID would be.
        else resolve({ verificationId: needsNoCode ? null : verificationId, needsNoCode });
      },
    );
  });
}

/** Without an ID, Firebase uses the credential that it has kept of a number verified without an SMS. */
const phoneCredential = (verificationId: string | null, code: string) =>
  // Firebase's types lack the null.
  PhoneAuthProvider.credential(verificationId as string, code);

export const auth: AuthService = {
  get currentUser() {
    return getAuth().currentUser;
  },
  authStateReady: () => getAuth().authStateReady(),
  onAuthStateChanged: (listener) => onAuthStateChanged(getAuth(), listener),
  onUserChanged(listener) {
    const stop = onAuthStateChanged(getAuth(), listener);
    userListeners.add(listener);
    return () => {
      stop();
      userListeners.delete(listener);
    };
  },

  createUserWithEmailAndPassword: (email, password) =>
    createUserWithEmailAndPassword(getAuth(), email, password),
  signInWithEmailAndPassword: (email, password) =>
    mapPasswordError(signInWithEmailAndPassword(getAuth(), email, password)),
  signInWithEmailLink: (email, link) => signInWithEmailLink(getAuth(), email, link),
  signInWithCustomToken: (token) => signInWithCustomToken(getAuth(), token),
  signInWithCredential: (credential: AuthCredential) => signInWithCredential(getAuth(), credential),
  async signInWithPhoneNumber(phoneNumber, forceResend) {
    const { verificationId, needsNoCode } = await sendPhoneCode(phoneNumber, forceResend);
    return {
      needsNoCode,
      confirm: (code) =>
        mapPhoneCodeError(signInWithCredential(getAuth(), phoneCredential(verificationId, code))),
    };
  },
  signOut: () => signOut(getAuth()),

  sendSignInLinkToEmail: (email, settings) => sendSignInLinkToEmail(getAuth(), email, settings),
  sendPasswordResetEmail: (email) => sendPasswordResetEmail(getAuth(), email),
  checkActionCode: (code) => checkActionCode(getAuth(), code),
  confirmPasswordReset: (code, newPassword) => confirmPasswordReset(getAuth(), code, newPassword),

  verifyPhoneNumber: sendPhoneCode,
  linkWithCredential: async (credential: AuthCredential) =>
    notifyAfter(mapPhoneCodeError(linkWithCredential(signedInUser(), credential))),
  async reauthenticateWithCredential(credential: AuthCredential) {
    const request = reauthenticateWithCredential(signedInUser(), credential);
    return credential.providerId === EmailAuthProvider.PROVIDER_ID
      ? mapPasswordError(request)
      : request;
  },
  async unlink(providerId) {
    await notifyAfter(unlink(signedInUser(), providerId));
  },
  updatePassword: async (newPassword) => updatePassword(signedInUser(), newPassword),
  updatePhoneNumber: async (credential: PhoneAuthCredential) =>
    notifyAfter(mapPhoneCodeError(updatePhoneNumber(signedInUser(), credential))),
  reload: async () => notifyAfter(reload(signedInUser())),
  deleteUser: async () => deleteUser(signedInUser()),

  emailCredential: (email, password) => EmailAuthProvider.credential(email, password),
  phoneCredential,
  googleCredential: (idToken) => GoogleAuthProvider.credential(idToken),
  facebookCredential: (accessToken, nonce) =>
    nonce
      ? FacebookAuthProvider.credential(accessToken, nonce)
      : FacebookAuthProvider.credential(accessToken),
  appleCredential: (idToken, rawNonce) =>
    new OAuthProvider('apple.com').credential({ idToken, rawNonce }),
};
