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
  ['is reached', reading(true), reading(true), true],
  ['hasn’t been tried yet', reading(null), reading(null), true],
  ['is missing behind the Wi-Fi', reading(false), reading(false), false],
  ['is there again after an old reading', reading(false), reading(true), true],
])('the internet %s', async (_case, first, later, isThere) => {
  jest.spyOn(network, 'refresh').mockResolvedValue(later).mockResolvedValueOnce(first);
  expect(await checkInternet()).toBe(isThere);
});

test('a connection that can’t be read counts as none', async () => {
  jest.spyOn(network, 'refresh').mockRejectedValue(new Error('No permission'));
  expect(await checkInternet()).toBe(false);
});
