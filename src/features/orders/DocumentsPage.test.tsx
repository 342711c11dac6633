import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Messages } from '@/config/Messages';
import { signOutWhenExpired } from '@/features/account/logout';
import { standIns } from '@/platform/standIns.web';
import { createStore, type AppStore } from '@/store/store';
import { EMAILS } from '../../../backend/seeds/customers';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { signIn } from '../../../test/signIn';
import { waitForRequests } from '../../../test/waitForRequests';
import { DocumentsPage } from './DocumentsPage';

// Called once for the whole file rather than for each store. The tests for 401 and 403 expect the
// session to end by itself.
signOutWhenExpired();

let store: AppStore;

// Each test starts with no recorded requests or calls, a new store and a signed-in business
// customer.
beforeEach(async () => {
  await backend.forgetRequests();
  standIns.recorder.clear();
  // The permission test lowers this level for itself, so it must be set again before each test.
  standIns.setAndroidApiLevel(35);
  store = createStore();
  await signIn(store, EMAILS.business);
});

const open = (params?: { dateFrom: string; dateTo: string }) =>
  renderScreen(DocumentsPage, { store, name: 'DocumentsPage', params });
/**
 * Presses the first match, as several rows can have a button of the same name. `getAllByRole`
 * throws if there is none, so the fallback to the root only gives the expression a definite type.
 */
const press = (name: string | RegExp) =>
  fireEvent.press(screen.getAllByRole('button', { name })[0] ?? screen.root);
/**
 * Wrapped in `act`, so that the renders which the responses cause are done before the next check.
 */
const settled = () => act(() => waitForRequests(store));
/**
 * The first argument of each recorded save is the file's name.
 */
const getNames = () => standIns.recorder.calls('downloads', 'save').map(([name]) => name);

test('the list and its total are requested for the same days', async () => {
  open({ dateFrom: '2024-03-05', dateTo: '2024-03-05' });
  expect(await screen.findByText('No items found')).toBeVisible();
  await settled();
  // Months count from 0, so 2 is March. The first day starts at midnight UTC, which gives
  // 1709596800 seconds.
  const dateFrom = Date.UTC(2024, 2, 5) / 1000;
  // The last day ends at 23:59 in local time, so this number depends on the time zone in which the
  // tests run.
  const dateTo = new Date(2024, 2, 5, 23, 59).getTime() / 1000;
  const [list] = await backend.requests('/documents/grid');
  expect(JSON.parse(list?.body ?? '')).toEqual({
    filters: { dateFrom, dateTo },
    sorting: '-date',
    page: 1,
    limit: 10,
  });
  const [total] = await backend.requests('/documents/total');
  // The recorded path has no origin, and `URL` needs a base to parse it.
  const { searchParams } = new URL(total?.path ?? '', location.origin);
  expect(Object.fromEntries(searchParams)).toEqual({
    'filters[dateFrom]': String(dateFrom),
    'filters[dateTo]': String(dateTo),
  });
});

test('without a total no error is shown, and further pages still load', async () => {
  // Only the total is null here, while the rows arrive as usual.
  await backend.misbehave({ path: '/documents/total', nulls: ['total'] });
  open();
  fireEvent.press(await screen.findByText('Credit Notes'));
  const countRows = () => store.getState().orders.documentsGrid?.length ?? 0;
  // More than 10 rows prove that a second page was loaded, since a page holds 10.
  await waitFor(() => expect(countRows()).toBeGreaterThan(10));
  await settled();
  expect(store.getState().alert.alertState).toBe(false);
  // An incomplete page is the last one: no further page is requested.
  const requests = await backend.requests('/documents/grid');
  // The screen opens on all documents, and those requests name no type, so they drop out here.
  const ofNotes = requests.filter(({ body }) => body.includes('creditNote'));
  // With 23 rows the pages hold 10, 10 and 3, which makes 3 requests. With exactly 20 rows the
  // second page is full, so a third request follows and finds nothing.
  expect(ofNotes).toHaveLength(Math.floor(countRows() / 10) + 1);
});

test('a list that fails can be loaded again', async () => {
  // Only the first request fails, so the retry gets a normal response.
  await backend.misbehave({ path: '/documents/grid', status: 500, times: 1 });
  open();
  await waitFor(() => expect(store.getState().alert.alertMessage).toBe(Messages.requestError));
  fireEvent.press(await screen.findByRole('button', { name: 'TRY AGAIN' }));
  expect(await screen.findAllByText('Invoice #')).not.toHaveLength(0);
  await settled();
});

test.each([401, 403] as const)('a response with status %i ends the session', async (status) => {
  await backend.misbehave({ path: '/documents/grid', status });
  open();
  const { title } = Messages.sessionExpiredError;
  await waitFor(() => expect(store.getState().alert.alertHeader).toBe(title));
  // The alert alone would not prove the sign-out, so the token must be gone from the store as
  // well.
  expect(store.getState().user.access_token).toBeFalsy();
});

test('Android 12 asks for permission before an export, but not before a single download', async () => {
  // API level 31 is Android 12.
  standIns.setAndroidApiLevel(31);
  standIns.setPermission('storage', 'denied');
  open();
  await screen.findAllByText('Invoice #');
  // The permission is denied at this point, so a saved file shows that a single download doesn't
  // depend on it.
  press(/^Download Invoice INV/);
  await waitFor(() => expect(getNames()).toHaveLength(1));

  press('EXPORT');
  const message = 'To download document we need your permission to access your external storage.';
  expect(await screen.findByText(message)).toBeVisible();
  // After CANCEL the same question must appear again on the next press.
  press('CANCEL');
  press('EXPORT');
  await screen.findByText(message);
  press('OK');
  await waitFor(() => expect(screen.queryByText(message)).toBeNull());
  // Neither the cancelled prompt nor the denied permission may lead to a request.
  expect(await backend.requests('/documents/export')).toHaveLength(0);

  standIns.setPermission('storage', 'blocked');
  standIns.setAlertAnswer('OPEN SETTINGS');
  press('EXPORT');
  await screen.findByText(message);
  press('OK');
  await waitFor(() => expect(standIns.recorder.calls('links', 'openAppSettings')).toHaveLength(1));

  standIns.setPermission('storage', 'granted');
  // Once the permission is granted the export runs without a further press. The count of 2
  // includes the single download from above.
  press('EXPORT');
  await waitFor(() => expect(getNames()).toHaveLength(2));
  await settled();
});
