import { createMMKV } from 'react-native-mmkv';
import { AuthError } from './AuthError';
import type {
  AuthCredential,
  AuthService,
  AuthUser,
  IdTokenResult,
  PhoneVerification,
  UserCredential,
} from './AuthService';
import { localBackendUrl } from './localBackendUrl';

export type BrowserCredential =
  | { providerId: 'password'; email: string; password: string }
  | { providerId: 'password'; email: string; link: string }
  | { providerId: 'phone'; verificationId: string; code: string }
  /** The token is JSON of the person at that provider: `id`, `email`, `name`. */
  | { providerId: 'google.com' | 'facebook.com' | 'apple.com'; token: string }
  | { providerId: 'custom'; token: string };

/** What the local backend, which stores the accounts, returns for a signed-in user. */
export interface Session {
  refreshToken: string;
  idToken: IdTokenResult;
  user: Omit<AuthUser, 'getIdTokenResult'>;
  additionalUserInfo?: UserCredential['additionalUserInfo'];
}

const SESSION_KEY = 'session';
const SIGNED_OUT_BY = ['auth/user-token-expired', 'auth/user-disabled'];

const storage = createMMKV({ id: 'auth' });
const listeners = new Set<(user: AuthUser | null) => void>();
const userListeners = new Set<() => void>();

let session: Session | null = JSON.parse(storage.getString(SESSION_KEY) ?? 'null');
let currentUser = session && toUser(session);

/** Checks whether the account of the last visit still exists. Offline, the customer stays signed in. */
const restored = session ? renew(session).catch(() => undefined) : Promise.resolve();

async function post<Reply>(operation: string, body: object): Promise<Reply> {
  const request = fetch(`${localBackendUrl}/identity/${operation}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  });
  const response = await request.catch(() => {
    throw new AuthError('auth/network-request-failed');
  });
  const reply = await response.json();
  if (!response.ok) throw new AuthError(reply.name, reply.detail);
  return reply;
}

function setSession(next: Session | null) {
  const isSamePerson = next?.user.uid === session?.user.uid;
  session = next;
  currentUser = next && toUser(next);
  if (next) storage.set(SESSION_KEY, JSON.stringify(next));
  else storage.remove(SESSION_KEY);
  if (!isSamePerson) listeners.forEach((listener) => listener(currentUser));
  userListeners.forEach((listener) => listener());
}

function toUser(ownSession: Session): AuthUser {
  return {
    ...ownSession.user,
    async getIdTokenResult(forceRefresh) {
      const hasExpired = Date.parse(ownSession.idToken.expirationTime) <= Date.now();
      if (forceRefresh || hasExpired) ownSession.idToken = (await renew(ownSession)).idToken;
      return ownSession.idToken;
    },
  };
}

async function renew({ refreshToken }: Session): Promise<Session> {
  const isCurrent = () => session?.refreshToken === refreshToken;
  try {
    const renewed = await post<Session>('refresh', { refreshToken });
    if (isCurrent()) setSession(renewed);
    return renewed;
  } catch (error) {
    const isOver = error instanceof AuthError && SIGNED_OUT_BY.includes(error.code);
    if (isOver && isCurrent()) setSession(null);
    throw error;
  }
}

async function requestSession(operation: string, body: object): Promise<UserCredential> {
  const next = await post<Session>(operation, body);
  setSession(next);
  return { user: toUser(next), additionalUserInfo: next.additionalUserInfo };
}

const signInWith = (credential: AuthCredential) => requestSession('sign-in', { credential });

function requireSession(): Session {
  if (!session) throw new AuthError('auth/no-current-user');
  return session;
}

/** Changes the signed-in user. */
const change = async (operation: string, body: object = {}) =>
  requestSession(operation, { ...body, refreshToken: requireSession().refreshToken });

const sendPhoneCode = (phoneNumber: string) =>
  post<PhoneVerification>('send-phone-code', { phoneNumber });

const credential = (proof: BrowserCredential): AuthCredential => proof;

export const auth: AuthService = {
  get currentUser() {
    return currentUser;
  },
  async authStateReady() {
    await restored;
  },
  onAuthStateChanged(listener) {
    listeners.add(listener);
    void restored.then(() => listeners.has(listener) && listener(currentUser));
    return () => listeners.delete(listener);
  },
  onUserChanged(listener) {
    userListeners.add(listener);
    return () => userListeners.delete(listener);
  },

  createUserWithEmailAndPassword: (email, password) =>
    requestSession('sign-up', { email, password }),
  signInWithEmailAndPassword: (email, password) =>
    signInWith(credential({ providerId: 'password', email, password })),
  signInWithEmailLink: (email, link) =>
    signInWith(credential({ providerId: 'password', email, link })),
  signInWithCustomToken: (token) => signInWith(credential({ providerId: 'custom', token })),
  signInWithCredential: signInWith,
  async signInWithPhoneNumber(phoneNumber) {
    const { verificationId } = await sendPhoneCode(phoneNumber);
    return { confirm: (code) => signInWith(auth.phoneCredential(verificationId, code)) };
  },
  async signOut() {
    requireSession();
    // On a phone, the user stays set until the native SDK has responded.
    await new Promise((resolve) => setTimeout(resolve));
    setSession(null);
  },

  sendSignInLinkToEmail: (email, { url }) => post('send-sign-in-link', { email, url }),
  sendPasswordResetEmail: (email) => post('send-password-reset', { email }),
  checkActionCode: (code) => post('check-action-code', { code }),
  confirmPasswordReset: (code, newPassword) =>
    post('confirm-password-reset', { code, newPassword }),

  verifyPhoneNumber: sendPhoneCode,
  linkWithCredential: (credential) => change('link', { credential }),
  reauthenticateWithCredential: (credential) => change('reauthenticate', { credential }),
  async unlink(providerId) {
    await change('unlink', { providerId });
  },
  async updatePassword(newPassword) {
    await change('update-password', { newPassword });
  },
  async updatePhoneNumber(credential) {
    await change('update-phone-number', { credential });
  },
  async reload() {
    await renew(requireSession());
  },
  async deleteUser() {
    await post('delete-user', { refreshToken: requireSession().refreshToken });
    setSession(null);
  },

  emailCredential: (email, password) => credential({ providerId: 'password', email, password }),
  phoneCredential: (verificationId, code) =>
    credential({ providerId: 'phone', verificationId: verificationId ?? '', code }),
  googleCredential: (token) => credential({ providerId: 'google.com', token }),
  facebookCredential: (token) => credential({ providerId: 'facebook.com', token }),
  appleCredential: (token) => credential({ providerId: 'apple.com', token }),
};
