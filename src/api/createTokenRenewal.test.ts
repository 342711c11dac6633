/*
 * Checks when a private request renews the token first, by shifting the phone's clock around a
 * sign-in and counting the calls to `/identity/refresh`.
 */
import { auth } from '@/platform/auth';
import { startAppListening } from '@/store/listeners';
import { signInExpired } from '@/store/signInExpired';
import { createStore } from '@/store/store';
import { backend } from '../../test/backend';
import { signIn } from '../../test/signIn';
import { wishlistsApi } from './wishlistsApi';

const signOut = jest.fn();
// Stands in for the app's own reaction to an expired sign-in, so that the last test can count it.
startAppListening({ actionCreator: signInExpired, effect: () => signOut() });

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
/**
 * Kept from before the mocking, as the mock would otherwise call itself without end.
 */
const realNow = Date.now;

let store = createStore();

const setClockOff = (milliseconds: number) =>
  jest.spyOn(Date, 'now').mockImplementation(() => realNow() + milliseconds);

/** Sends a private request. Returns how often the token was renewed for it. */
async function countRenewals() {
  await backend.forgetRequests();
  // Without `forceRefetch`, cached wishlists would answer the later calls, and no request would
  // check the token.
  const request = wishlistsApi.endpoints.getWishlists.initiate(undefined, { forceRefetch: true });
  expect((await store.dispatch(request)).isSuccess).toBe(true);
  return (await backend.requests('/identity/refresh')).length;
}

beforeEach(() => {
  store = createStore();
});
afterEach(async () => {
  jest.restoreAllMocks();
  await auth.signOut().catch(() => undefined);
});

test.each([
  ['slow', -6 * HOUR],
  ['fast', 6 * HOUR],
])('with a clock six hours %s a token is renewed in time, and only then', async (_, off) => {
  setClockOff(off);
  await signIn(store);
  expect(await countRenewals()).toBe(0);
  // A token lives 60 minutes, so about 4 are left now, under the limit of 5. The renewal brings a
  // full lifetime again, which is why the next request needs none.
  setClockOff(off + 56 * MINUTE);
  expect(await countRenewals()).toBe(1);
  expect(await countRenewals()).toBe(0);
});

test('a token is renewed after the phone’s clock was set back', async () => {
  setClockOff(6 * HOUR);
  await signIn(store);
  // The expiry was computed with the fast clock, so about 420 minutes seem to be left. That is
  // more than the 60 a token can have, which makes a renewal due.
  setClockOff(0);
  expect(await countRenewals()).toBe(1);
});

test('a sign-in that was ended elsewhere ends here as well', async () => {
  await signIn(store);
  // An hour later the token has no time left, so the next request must try to renew it and meets
  // the refusal prepared below.
  setClockOff(HOUR);
  const body = { name: 'auth/user-token-expired', detail: '' };
  await backend.misbehave({ path: '/identity/refresh', status: 400, body });
  await store.dispatch(wishlistsApi.endpoints.getWishlists.initiate());
  expect(signOut).toHaveBeenCalledTimes(1);
});
