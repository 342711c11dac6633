/*
 * Runs `checkInternet` against a mocked `network.refresh`, so that the outcome depends on the
 * listed readings alone and not on a real connection.
 */
import { network, type ConnectionInfo } from '@/platform/network';
import { checkInternet } from './checkInternet';

const reading = (isInternetReachable: boolean | null): ConnectionInfo => ({
  type: 'wifi',
  isConnected: true,
  isInternetReachable,
  details: null,
});

afterEach(() => jest.restoreAllMocks());

test.each([
  ['is online when the internet is reachable', reading(true), reading(true), true],
  ['is online when the reachability is unknown', reading(null), reading(null), true],
  ['is offline behind a Wi-Fi without internet', reading(false), reading(false), false],
  ['is online when only the first reading says otherwise', reading(false), reading(true), true],
])('the app %s', async (_case, first, later, isOnline) => {
  // The value set with `Once` is used up first: the first call resolves to `first`, the repeated
  // readings to `later`. False followed by true therefore ends online.
  jest.spyOn(network, 'refresh').mockResolvedValue(later).mockResolvedValueOnce(first);
  expect(await checkInternet()).toBe(isOnline);
});

test('the app is offline when the connection can’t be read', async () => {
  jest.spyOn(network, 'refresh').mockRejectedValue(new Error('No permission'));
  expect(await checkInternet()).toBe(false);
});
