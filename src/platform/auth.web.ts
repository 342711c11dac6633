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

/** What the local backend, which keeps the accounts, tells of a signed-in user. */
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

async function ask<Reply>(operation: string, body: object): Promise<Reply> {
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

function remember(next: Session | null) {
  const isSamePerson = next?.user.uid === session?.user.uid;
  session = next;
  currentUser = next && toUser(next);
  if (next) storage.set(SESSION_KEY, JSON.stringify(next));
  else storage.remove(SESSION_KEY);
  if (!isSamePerson) listeners.forEach((listener) => listener(currentUser));
  userListeners.forEach((listener) => listener());
}

function toUser(own: Session): AuthUser {
  return {
    ...own.user,
    async getIdTokenResult(forceRefresh) {
      const hasExpired = Date.parse(own.idToken.expirationTime) <= Date.now();
      if (forceRefresh || hasExpired) own.idToken = (await renew(own)).idToken;
      return own.idToken;
    },
  };
}

async function renew({ refreshToken }: Session): Promise<Session> {
  const isCurrent = () => session?.refreshToken === refreshToken;
  try {
    const renewed = await ask<Session>('refresh', { refreshToken });
    if (isCurrent()) remember(renewed);
    return renewed;
  } catch (error) {
    const isOver = error instanceof AuthError && SIGNED_OUT_BY.includes(error.code);
    if (isOver && isCurrent()) remember(null);
    throw error;
  }
}

async function enter(operation: string, body: object): Promise<UserCredential> {
  const next = await ask<Session>(operation, body);
  remember(next);
  return { user: toUser(next), additionalUserInfo: next.additionalUserInfo };
}

const signInWith = (credential: AuthCredential) => enter('sign-in', { credential });

function signedIn(): Session {
  if (!session) throw new AuthError('auth/no-current-user');
  return session;
}

/** Changes the signed-in user. */
const change = async (operation: string, body: object = {}) =>
  enter(operation, { ...body, refreshToken: signedIn().refreshToken });

const sendPhoneCode = (phoneNumber: string) =>
  ask<PhoneVerification>('send-phone-code', { phoneNumber });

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

  createUserWithEmailAndPassword: (email, password) => enter('sign-up', { email, password }),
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
    signedIn();
    remember(null);
  },

  sendSignInLinkToEmail: (email, { url }) => ask('send-sign-in-link', { email, url }),
  sendPasswordResetEmail: (email) => ask('send-password-reset', { email }),
  checkActionCode: (code) => ask('check-action-code', { code }),
  confirmPasswordReset: (code, newPassword) => ask('confirm-password-reset', { code, newPassword }),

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
    await renew(signedIn());
  },
  async deleteUser() {
    await ask('delete-user', { refreshToken: signedIn().refreshToken });
    remember(null);
  },

  emailCredential: (email, password) => credential({ providerId: 'password', email, password }),
  phoneCredential: (verificationId, code) =>
    credential({ providerId: 'phone', verificationId, code }),
  googleCredential: (token) => credential({ providerId: 'google.com', token }),
  facebookCredential: (token) => credential({ providerId: 'facebook.com', token }),
  appleCredential: (token) => credential({ providerId: 'apple.com', token }),
};
