/*
 * Dispatches error reports to a real store and checks what follows from them: recorded events,
 * crash log entries, the end of the session, the stored app status and the alert. The end of the
 * session is observed through a listener for `signInExpired`, which calls a mock. Each test starts
 * with a new store, an empty recorder and a cleared mock, whereas the `auth` session lives outside
 * the store and has to be ended after a test.
 */
import { waitFor } from '@testing-library/react-native';
import { logShownAlerts } from '@/analytics/logShownAlerts';
import { Messages } from '@/config/Messages';
import { auth } from '@/platform/auth';
import { recorder } from '@/platform/recorder.web';
import { startAppListening } from '@/store/listeners';
import { signInExpired } from '@/store/signInExpired';
import { createStore } from '@/store/store';
import { backend } from '../../test/backend';
import { signIn } from '../../test/signIn';
import { waitForRequests } from '../../test/waitForRequests';
import { catalogApi } from './catalogApi';
import { onApiError, type ApiErrorReport } from './onApiError';

// The last test expects a `Modal_show` event, which `onApiError` doesn't log itself.
logShownAlerts();

const signOut = jest.fn();
// Registered once, for all the stores that `beforeEach` creates. It only counts the action and
// signs nobody out.
startAppListening({ actionCreator: signInExpired, effect: () => signOut() });

let store = createStore();
const report = (facts: ApiErrorReport) => store.dispatch(onApiError(facts));
const events = () => recorder.calls('cleverTap', 'recordEvent');
const crashes = () =>
  recorder
    .calls('crashLog', 'recordError')
    .map(([error, name]) => [error instanceof Error && error.message, name]);

afterEach(async () => {
  if (auth.currentUser) await auth.signOut();
});

beforeEach(() => {
  store = createStore();
  recorder.clear();
  signOut.mockClear();
});

// An empty error ends the handler at its first check, so even `showAlert` has no effect.
test.each([undefined, null, '', 0])('does nothing about %p', (error) => {
  report({ error, name: 'getCart', showAlert: true, private: true });
  expect(recorder.calls('crashLog', 'recordError')).toEqual([]);
  expect(store.getState().alert.alertState).toBe(false);
});

test('reports a 401 with the headers that were sent', () => {
  const headers = { 'X-Client-Id': 'id', 'X-Date': '2026-01-02T03:04:05.678Z', 'X-Tar-Sign': 'ab' };
  report({ error: { status: 401, detail: 'Late' }, headers, apiUrl: 'https://api/x' });
  // Has no `headers`, as for a request that the middleware reports, so it adds no second event.
  report({ error: { status: 401 } });
  expect(events()).toEqual([
    [
      '401 error',
      expect.objectContaining({
        ...headers,
        detail: 'Late',
        apiUrl: 'https://api/x',
        timestamp: Date.UTC(2026, 0, 2, 3, 4, 5) / 1000,
      }),
    ],
  ]);
});

test('signs out after a 403 on a customer’s private call only', async () => {
  const error = { status: 403, detail: 'Forbidden' };
  // Nobody is signed in yet, so there is no session to end. The next report comes from a customer,
  // but isn't private. Only the third meets both conditions.
  report({ error, name: 'getCart', private: true });
  await signIn(store);
  report({ error, name: 'getSlides' });
  expect(events()).toEqual([]);

  report({ error, name: 'getProfile', private: true });
  await Promise.resolve();
  expect(signOut).toHaveBeenCalledTimes(1);
  expect(events()).toEqual([
    ['Error', { name: 'getProfile', apiUrl: undefined, error: JSON.stringify(error) }],
  ]);
  // The crash log gets all three, as it depends on neither the session nor `private`.
  expect(crashes()).toEqual([
    ['Forbidden', 'getCart'],
    ['Forbidden', 'getSlides'],
    ['Forbidden', 'getProfile'],
  ]);
});

test('a 403 for a guest’s request doesn’t end a session that started meanwhile', async () => {
  // The response is held until `backend.behave()`, so that the sign-in falls between the request
  // and its 403.
  await backend.misbehave({ path: '/catalog/part/list', status: 403, isHeld: true });
  const args = { 'page[limit]': 1, 'filter[id]': [1] };
  const call = store.dispatch(catalogApi.endpoints.getPartListBasedIds.initiate(args));
  // Signing in before the backend has the request could send it as a customer's.
  await waitFor(async () => expect(await backend.requests('/part/list')).toHaveLength(1));
  // When the 403 arrives, the store does have a signed-in customer. The session survives only if
  // the request isn't reported as private.
  await signIn(store);
  await backend.behave();
  expect(await call).toMatchObject({ error: { status: 403 } });
  await waitForRequests(store);
  expect(signOut).not.toHaveBeenCalled();
});

// No navigator is mounted here, so `resetTo` finds no stack and only the store changes.
test('stores a 406, with which the backend refuses this version of the app', () => {
  report({ error: { status: 406, detail: 'Update' } });
  expect(store.getState().core.appStatusError).toEqual({ status: 406, detail: 'Update' });
});

// The first text that isn't empty is taken, in the order detail, title, code, message:
// `auth/wrong-password` wins over `Wrong`. A body with only a status is still recorded, with an
// empty message.
test.each([
  [{ detail: '', title: 'Title', code: 'code' }, 'Title'],
  [{ code: 'auth/wrong-password', message: 'Wrong' }, 'auth/wrong-password'],
  [{ status: 500 }, ''],
  ['Plain text', 'Plain text'],
])('records %j in the crash log', (error, message) => {
  report({ error, name: 'getCart' });
  expect(crashes()).toEqual([[message, 'getCart']]);
});

// The given message comes first, then the error's detail, then the general text. A plain string
// has no detail, so the customer sees the general text instead of the string.
test.each([
  ['its detail', true, { detail: 'No stock' }, 'Error', 'No stock'],
  ['a general text', true, 'Plain text', 'Error', Messages.requestError],
  ['the given texts', { title: 'Cart', message: 'Empty' }, { detail: 'x' }, 'Cart', 'Empty'],
  ['its detail in place of an empty text', { message: '' }, { detail: 'x' }, 'Error', 'x'],
])('tells the customer %s', (_what, showAlert, error, alertHeader, alertMessage) => {
  report({ error, showAlert });
  expect(store.getState().alert).toMatchObject({ alertState: true, alertHeader, alertMessage });
  expect(recorder.calls('analytics', 'logEvent')).toEqual([
    ['Modal_show', { message: alertMessage }],
  ]);
});
