/*
 * Runs the two notification thunks against a test backend that can be told to answer wrongly, late
 * or not as JSON. Each test starts with a fresh store and a signed-in customer, because the thunks
 * renew and send that customer's token. The expectations cover the returned value, the request's
 * headers and what a 403 does to the session.
 */
import { waitFor } from '@testing-library/react-native';
import { auth } from '@/platform/auth';
import { recorder } from '@/platform/recorder.web';
import { createStore } from '@/store/store';
import { backend } from '../../../../test/backend';
import { signIn } from '../../../../test/signIn';
import { waitForRequests } from '../../../../test/waitForRequests';
import { logout, signOutWhenExpired } from '../logout';
import { getProfileNotification, updateProfileNotification } from './profileNotification';

// On a 403 the thunk only dispatches `signInExpired`. The test that expects the access token to be
// gone relies on something else reacting to that.
signOutWhenExpired();

const PATH = '/customer/profile/notification';

let store = createStore();

beforeEach(async () => {
  store = createStore();
  // Cleared before the sign-in, so the exact list of log entries in the first test also requires
  // that signing in logs none.
  recorder.clear();
  await backend.forgetRequests();
  await signIn(store);
});
afterEach(async () => {
  // Some tests end the session themselves, so there may be no user left to sign out.
  if (auth.currentUser) await auth.signOut();
});

test('saved preferences are loaded again by the next request', async () => {
  const choice = { email: false, sms: true, whatsApp: true };
  expect(await store.dispatch(updateProfileNotification(choice))).toEqual(choice);
  // The update returns its own argument without reading the response, so only this second request
  // shows that the backend kept the choice.
  expect(await store.dispatch(getProfileNotification())).toEqual(choice);
  expect(recorder.calls('crashLog', 'log')).toEqual([
    ['updateProfileNotification: start'],
    ['updateProfileNotification: success'],
    ['getProfileNotification: start'],
    ['getProfileNotification: success'],
  ]);
});

test('a change succeeds even if the response is empty', async () => {
  const choice = { email: true, sms: false, whatsApp: false };
  await backend.misbehave({ path: PATH, body: '', times: 1 });
  expect(await store.dispatch(updateProfileNotification(choice))).toEqual(choice);
});

test('preferences that were never set are off', async () => {
  // The body is JSON null, not an empty one. Each missing preference becomes false.
  await backend.misbehave({ path: PATH, body: 'null' });
  const nothing = { email: false, sms: false, whatsApp: false };
  expect(await store.dispatch(getProfileNotification())).toEqual(nothing);
});

test('a token that is about to expire is renewed first', async () => {
  await backend.setIdTokenLifetime(60);
  await signIn(store);
  // Restored after the sign-in, so that only the token already held is short-lived and the renewed
  // one isn't.
  await backend.setIdTokenLifetime(3600);
  // Read before the request, so that it is the old token that the header is compared with.
  const { access_token } = store.getState().user;
  await store.dispatch(getProfileNotification());
  const [request] = await backend.requests(PATH);
  expect(request?.headers.authorization).toMatch(/^Bearer ./);
  expect(request?.headers.authorization).not.toBe(`Bearer ${access_token}`);
});

test('a 403 returns the error’s body and ends the session', async () => {
  const refusal = { status: 403, detail: 'Sign in again' };
  await backend.misbehave({ path: PATH, status: 403, body: refusal });
  expect(await store.dispatch(getProfileNotification())).toEqual(refusal);
  // The thunk doesn't wait for the sign-out that its 403 sets off, so the store is inspected only
  // after the requests have finished.
  await waitForRequests(store);
  expect(store.getState().user.access_token).toBeNull();
  expect(store.getState().alert.alertHeader).toBe('Session expired');
});

test('a 403 that arrives after the sign-out shows no alert', async () => {
  await backend.misbehave({ path: PATH, status: 403, isHeld: true });
  const loading = store.dispatch(getProfileNotification());
  const isRequested = async () => expect(await backend.requests(PATH)).not.toEqual([]);
  // The request must have reached the backend before the logout. Only then does the 403, released
  // by `behave`, belong to a customer who has already left.
  await waitFor(isRequested);
  await store.dispatch(logout());
  await backend.behave();
  await loading;
  await waitForRequests(store);
  expect(store.getState().alert.alertState).toBe(false);
});

test('a response that isn’t JSON returns an error with a text', async () => {
  await backend.misbehave({ path: PATH, body: '<html>' });
  expect(await store.dispatch(getProfileNotification())).toHaveProperty('detail');
});
