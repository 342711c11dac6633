/*
 * Plays an absence from the app with a store of its own and the test backend, then reads from the
 * backend's list of requests what was refetched. The listener is called by hand and the clock is
 * shifted, so no test has to wait for minutes.
 */
import { AppState, type AppStateStatus } from 'react-native';
import { auth } from '@/platform/auth';
import { CONNECTIONS } from '@/platform/standIns.web';
import { setConnectionInfo } from '@/store/deviceActions';
import { createStore } from '@/store/store';
import { backend } from '../../test/backend';
import { signIn } from '../../test/signIn';
import { waitForRequests } from '../../test/waitForRequests';
import { watchAppState } from './watchAppState';

const MINUTE = 60_000;

afterEach(() => auth.signOut());

/** Signs in, leaves the app for some minutes, and returns the store once all requests have ended. */
async function returnAfter(minutes: number) {
  const store = createStore();
  const listen = jest.mocked(AppState.addEventListener);
  const stop = watchAppState(store.dispatch);
  // Calls the handler that was registered last, so nothing else may subscribe after
  // `watchAppState`.
  const changeState = (state: AppStateStatus) => listen.mock.lastCall?.[1](state);
  await signIn(store);
  // Without a reachable connection the return would refetch nothing.
  store.dispatch(setConnectionInfo(CONNECTIONS.online));
  // Drops the requests of the sign-in, so that those of the return are counted alone.
  await backend.forgetRequests();

  changeState('background');
  // The spy still reads the real clock while its argument is worked out. 11 minutes make 660,000
  // ms, above the limit of 600,000; 9 make 540,000, below it.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + minutes * MINUTE);
  changeState('active');
  clock.mockRestore();
  await waitForRequests(store);
  stop();
  return store;
}

test.each([
  [9, []],
  [11, ['/customer/garage', '/customer/profile', '/wishlist/list']],
])('after %s minutes in the background the app refetches %j', async (minutes, expected) => {
  await returnAfter(minutes);
  const paths = (await backend.requests('/marketplace')).map(({ path }) => path);
  // The length catches requests that nobody expected; the loop below ignores their order.
  expect(paths).toHaveLength(expected.length);
  expected.forEach((path) => expect(paths.join()).toContain(path));
});

test('a background refetch that fails shows no message', async () => {
  await backend.misbehave({ path: '/customer/', status: 500 });
  const store = await returnAfter(11);
  // Proves that the failing request was really sent, without which the check of the alert would
  // mean nothing.
  expect(await backend.requests('/customer/profile')).toHaveLength(1);
  expect(store.getState().alert).toEqual(createStore().getState().alert);
});
