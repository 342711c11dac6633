/*
 * Runs sign-ins with Google and Facebook, and the linking of these providers, against the test
 * backend. Made-up tokens stand for the provider's answer: the id in a token identifies the
 * provider's account, so reusing an id means the same person returns. The tests compare the store
 * with `auth.currentUser`, since a failed sign-in must leave neither a token in the one nor a user
 * in the other.
 */
import { waitFor } from '@testing-library/react-native';
import { Messages } from '@/config/Messages';
import { auth } from '@/platform/auth';
import { AuthError } from '@/platform/AuthError';
import { recorder } from '@/platform/recorder.web';
import { selectAlertState } from '@/store/alertSlice';
import { createStore } from '@/store/store';
import { EMAILS } from '../../../../backend/seeds/customers';
import { backend } from '../../../../test/backend';
import { waitForRequests } from '../../../../test/waitForRequests';
import { logout, signOutWhenExpired } from '../logout';
import { signInSocialFirebase } from './signInSocialFirebase';
import { toggleSocialProvider } from './toggleSocialProvider';

signOutWhenExpired();

let store = createStore();
const user = () => store.getState().user;
const toast = () => selectAlertState(store.getState()).timeoutAlertParams?.message;
/**
 * Undefined while nobody is signed in to Firebase.
 */
const providers = () => auth.currentUser?.providerData.map(({ providerId }) => providerId);

/** A token that the local backend accepts as one of Google or Facebook. */
const tokenOf = (id: string, email?: string) => JSON.stringify({ id, email, name: 'Kiran' });
/**
 * `JSON.stringify` leaves out an undefined `email`, so a call with just an id gives a login whose
 * provider shares no address.
 */
const google = (id: string, email?: string) =>
  ({ provider: 'google.com', accessToken: tokenOf(id, email) }) as const;
/**
 * The provider must come after the spread, or Google's would overwrite it.
 */
const facebook = (id: string, email?: string) =>
  ({ ...google(id, email), provider: 'facebook.com' }) as const;

/** Whether the Firebase user of a Google account still exists. */
async function isKept(id: string) {
  // Signing in creates the user if it is gone, and `isNewUser` is then true. The call also leaves
  // that user signed in, so check `auth.currentUser` before it.
  const credential = auth.googleCredential(tokenOf(id));
  return (await auth.signInWithCredential(credential)).additionalUserInfo?.isNewUser === false;
}

beforeEach(async () => {
  store = createStore();
  recorder.clear();
  await backend.forgetRequests();
});
afterEach(async () => {
  // Sign-ins resolve before the profile has loaded. Waiting here keeps such requests from running
  // into the next test.
  await waitForRequests(store);
  await auth.signOut().catch(() => undefined);
});

test('a new customer gets an account that has a password as well', async () => {
  await store.dispatch(signInSocialFirebase(google('g-new', 'kiran@gmail.test')));
  expect(user()).toMatchObject({ email: 'kiran@gmail.test', access_token: expect.any(String) });
  await waitFor(() => expect(user().profile?.email).toBe('kiran@gmail.test'));
  // The order counts: the provider comes first, and the password is added to the account
  // afterwards.
  expect(providers()).toEqual(['google.com', 'password']);
  expect(toast()).toBe(Messages.signIn);
  expect(await backend.requests('/customer/garage')).toEqual([]);
  expect(recorder.calls('cleverTap', 'recordEvent')).toEqual([['Login', { method: 'google.com' }]]);
});

test.each([
  ['is saved', '/nothing/', '9000000077'],
  ['can’t be saved, but the profile is loaded', '/customer/profile', ''],
])('the phone number that a guest has typed %s', async (_, faultyPath, phone) => {
  // No request is expected to match the first path, so the phone number is saved there. The second
  // path makes just the PUT of the profile fail, while loading it still works.
  await backend.misbehave({ method: 'PUT', path: faultyPath, status: 500 });
  // The path also serves as the Google id, which gives each case its own account.
  const login = google(faultyPath, `guest-${phone}@gmail.test`);
  // The number is typed with its country code, but the profile holds it without: +919000000077
  // becomes 9000000077.
  await store.dispatch(signInSocialFirebase({ ...login, guestPhone: '+919000000077' }));
  await waitFor(() => expect(user().profile?.phone).toBe(phone));
});

test('a typed phone number doesn’t replace the one in the profile', async () => {
  const login = google('g-proved', 'proved@gmail.test');
  await store.dispatch(signInSocialFirebase({ ...login, guestPhone: '+919000000078' }));
  await waitFor(() => expect(user().profile?.phone).toBe('9000000078'));
  await store.dispatch(logout());
  await store.dispatch(signInSocialFirebase({ ...login, guestPhone: '+919000000079' }));
  await waitFor(() => expect(user().profile).not.toBeNull());
  // The profile can be there before a request to save the number has ended. Without this wait, a
  // wrong replacement by the number ending in 79 could go unnoticed.
  await waitForRequests(store);
  expect(user().profile?.phone).toBe('9000000078');
});

describe('without an e-mail address', () => {
  // The first attempt ends with the error that calls for an address. The second repeats the same
  // Facebook id with an address added, and succeeds.
  test('a Facebook login asks for one, and leaves no Firebase user behind', async () => {
    await store.dispatch(signInSocialFirebase(facebook('f-1')));
    expect(user()).toMatchObject({ authError: 'Provider without email', isFetching: false });
    expect(auth.currentUser).toBeNull();
    await store.dispatch(signInSocialFirebase({ ...facebook('f-1'), email: 'f-1@tarvel.test' }));
    expect(user().email).toBe('f-1@tarvel.test');
  });

  test('an account that existed before is kept', async () => {
    // Creates the Firebase user directly, so the sign-in below meets one that isn't new. Cleaning
    // up after the failure must sign this user out without deleting it.
    await auth.signInWithCredential(auth.googleCredential(tokenOf('g-old')));
    await auth.signOut();
    await store.dispatch(signInSocialFirebase(google('g-old')));
    expect(user()).toMatchObject({ authError: Messages.requestError, isFetching: false });
    expect(auth.currentUser).toBeNull();
    expect(await isKept('g-old')).toBe(true);
  });
});

test('an address that belongs to somebody else is refused with a text', async () => {
  const login = { ...facebook('f-2'), email: EMAILS.plain };
  await store.dispatch(signInSocialFirebase(login));
  const authError = Messages.emailExistsSignUp;
  expect(user()).toMatchObject({ authError, isFetching: false, access_token: null });
  expect(auth.currentUser).toBeNull();
});

describe('while somebody is signed in', () => {
  // Runs after the outer `beforeEach` and reads `store` only then, so it signs in to the new
  // store. The returned promise makes Jest wait for it.
  beforeEach(() => store.dispatch(signInSocialFirebase(google('g-1', 'both@gmail.test'))));

  test('toggling another provider links it, and toggling it again unlinks it', async () => {
    await store.dispatch(toggleSocialProvider(facebook('f-3')));
    expect(toast()).toBe('Sign in method connected');
    expect(providers()).toContain('facebook.com');
    // The same call as before: whether it links or unlinks depends on the providers that the user
    // has at that moment.
    await store.dispatch(toggleSocialProvider(facebook('f-3')));
    expect(toast()).toBe('Sign in method disconnected');
    expect(providers()).not.toContain('facebook.com');
  });

  // The session of the first customer must end too, or the store would keep a token while Firebase
  // has no user.
  test('a sign-in to another account that fails half-way ends the session', async () => {
    const failure = new AuthError('auth/network-request-failed');
    // Rejects a single call; later calls reach the real method again.
    jest.spyOn(auth, 'linkWithCredential').mockRejectedValueOnce(failure);
    await store.dispatch(signInSocialFirebase(google('g-other', 'other@gmail.test')));
    await waitFor(() => expect(user().access_token).toBeNull());
    expect(auth.currentUser).toBeNull();
  });

  test('a provider that is linked to another account shows an error', async () => {
    const refusal = new AuthError('auth/credential-already-in-use');
    jest.spyOn(auth, 'linkWithCredential').mockRejectedValueOnce(refusal);
    await store.dispatch(toggleSocialProvider(facebook('f-4')));
    expect(toast()).toBe(Messages.credentialsAlreadyLinked);
  });
});
