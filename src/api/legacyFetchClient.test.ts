/*
 * Checks the helpers for plain `fetch` calls: the headers composed for a URL, the reading of a
 * response, the race against a timer and the time-out chosen for a connection. The response tests
 * fetch from the test backend, which is told beforehand how to answer. The time-out tests run on
 * fake timers, so they don't really wait.
 */
import { Messages } from '@/config/Messages';
import { auth } from '@/platform/auth';
import type { ConnectionInfo } from '@/platform/network';
import { createStore } from '@/store/store';
import { backend } from '../../test/backend';
import { signIn } from '../../test/signIn';
import { legacyFetchClient } from './legacyFetchClient';

const { checkStatus, getTimeout, timeoutPromise } = legacyFetchClient;
const API = `${location.origin}/marketplace/v2/customer/api`;

test('adds the version and, for our own hosts, the customer’s token to the headers', async () => {
  const store = createStore();
  await signIn(store);
  const state = store.getState();
  const url = `${API}/app/status`;
  const request = legacyFetchClient.put(url, state, { phone: '98' });
  expect(request).toMatchObject({
    method: 'PUT',
    body: '{"phone":"98"}',
    headers: {
      'Accept-Version': 'v2',
      'X-Api': 'CustomerAPI',
      Authorization: `Bearer ${state.user.access_token}`,
    },
  });

  // `/v10/` gives no version header, since the pattern takes a single digit between `v` and the
  // slash. The token is sent all the same, as it depends on the host.
  const documents = legacyFetchClient.get(`${location.origin}/documents/v10/list`, state);
  expect(documents.headers).toHaveProperty('Authorization');
  expect(documents.headers).not.toHaveProperty('Accept-Version');
  expect(documents.headers).not.toHaveProperty('X-Api');

  const elsewhere = legacyFetchClient.get('https://elsewhere.example/v1/', state);
  expect(elsewhere.headers).not.toHaveProperty('Authorization');
  await auth.signOut();
});

// An error body with a status is thrown as it is; `{}` has none, so the response's 500 takes its
// place. HTML and the bare text `OK` fail in `response.json()`, before the status is looked at,
// which is why even a 200 rejects.
test.each([
  [
    { status: 404, body: { status: 404, detail: 'Gone' } },
    { status: 404, detail: 'Gone' },
  ],
  [{ status: 500, body: {} }, { status: 500 }],
  [{ status: 502, body: '<html></html>' }, expect.objectContaining({ name: 'SyntaxError' })],
  [{ status: 200, body: 'OK' }, expect.objectContaining({ name: 'SyntaxError' })],
] as const)('rejects the response %j', async (response, reason) => {
  await backend.misbehave({ path: '/legacy', ...response, times: 1 });
  await expect(fetch(`${API}/legacy`).then(checkStatus)).rejects.toEqual(reason);
});

test('returns the body of a successful response', async () => {
  await backend.misbehave({ path: '/legacy', body: [1], times: 1 });
  await expect(fetch(`${API}/legacy`).then(checkStatus)).resolves.toEqual([1]);
});

describe('a time-out', () => {
  // Never settles, so that only the timer can end the race.
  const never = new Promise<never>(() => undefined);

  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  // A plain number is used as given, while 0 in a record is falsy and gives way to the default of
  // 60,000 ms, as if no limit had been passed.
  test.each([
    ['a number', 20_000, 20_000],
    ['0 in a record', { timeout: 0 }, 60_000],
    ['nothing', undefined, 60_000],
  ])('given by %s rejects when it is due', async (_given, limit, due) => {
    const settled = jest.fn();
    timeoutPromise(never, limit).catch(settled);
    // Stops one millisecond short of the limit. The async variant also lets promise callbacks run,
    // so a rejection would already have reached `settled`.
    await jest.advanceTimersByTimeAsync(due - 1);
    expect(settled).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(1);
    expect(settled).toHaveBeenCalledWith(new Error(Messages.timeOut));
  });

  test('calls `onTimeout`, unless the promise settles first', async () => {
    const onTimeout = jest.fn();
    await expect(timeoutPromise(Promise.resolve(1), { timeout: 5, onTimeout })).resolves.toBe(1);
    // Moves past the limit after the promise has won: the callback would run here if the timer
    // hadn't been cleared.
    await jest.advanceTimersByTimeAsync(5);
    expect(onTimeout).not.toHaveBeenCalled();

    timeoutPromise(never, { timeout: 5, onTimeout }).catch(() => undefined);
    await jest.advanceTimersByTimeAsync(5);
    expect(onTimeout).toHaveBeenCalledTimes(1);
  });
});

const connection = (
  type: ConnectionInfo['type'],
  cellularGeneration?: '2g' | '3g' | '4g' | '5g',
): ConnectionInfo => ({
  type,
  isConnected: true,
  isInternetReachable: true,
  details: { cellularGeneration },
});

// A missing generation and one without its own entry, such as 5g, share the cellular fallback;
// null counts as not cellular.
test.each([
  [null, 25_000],
  [connection('wifi'), 25_000],
  [connection('cellular', '4g'), 32_000],
  [connection('cellular', '3g'), 37_000],
  [connection('cellular', '2g'), 49_000],
  [connection('cellular', '5g'), 30_000],
  [connection('cellular'), 30_000],
])('the time-out for the connection %j is %i ms', (info, timeout) => {
  expect(getTimeout(info)).toBe(timeout);
});
