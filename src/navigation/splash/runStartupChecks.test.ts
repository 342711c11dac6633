/*
 * Runs the startup checks with a real store against the test backend, in two cases where the app
 * opens without a profile. In one the backend holds the profile's request back; in the other the
 * Firebase session is gone while the app's token remains. Both tests share one store.
 */
import { waitFor } from '@testing-library/react-native';
import { signOutWhenExpired } from '@/features/account/logout';
import { auth } from '@/platform/auth';
import { createStore } from '@/store/store';
import { backend } from '../../../test/backend';
import { signIn } from '../../../test/signIn';
import { runStartupChecks } from './runStartupChecks';

signOutWhenExpired();

const store = createStore();
const user = () => store.getState().user;

// Real timers come back first, as a test that fails halfway leaves the fake ones in place.
afterEach(async () => {
  jest.useRealTimers();
  await auth.signOut().catch(() => undefined);
});

test('the app opens after 10 s without the profile, and stores the profile when it arrives', async () => {
  await signIn(store);
  await backend.misbehave({ path: '/customer/profile', isHeld: true });
  // With `advanceTimers` the fake clock also follows real time, so that `waitFor` and the requests
  // go on.
  jest.useFakeTimers({ advanceTimers: true });
  const starting = store.dispatch(runStartupChecks(() => undefined));
  const expectRequest = async () =>
    expect(await backend.requests('/customer/profile')).toHaveLength(1);
  await waitFor(expectRequest);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await starting).toBe(true);
  expect(user().profile).toBeNull();

  await backend.behave();
  jest.useRealTimers();
  await waitFor(() => expect(user().profile).not.toBeNull());
  await waitFor(() => expect(user().garageCars).not.toEqual([]));
});

test('without a Firebase session the customer is signed out and sees a message', async () => {
  await signIn(store);
  await auth.signOut();
  expect(await store.dispatch(runStartupChecks(() => undefined))).toBe(true);
  await waitFor(() => expect(user().access_token).toBeNull());
  expect(store.getState().alert.alertHeader).toBe('Session expired');
});
