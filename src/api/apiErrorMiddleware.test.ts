/*
 * Tests the reporting of 401 errors through a real store: requests go to the test backend, and the
 * recorded `recordEvent` calls show what was reported. The `read` endpoint takes the path as its
 * argument, so each test can request the path that it has told the backend to refuse.
 */
import { recorder } from '@/platform/recorder.web';
import { createAppAsyncThunk } from '@/store/createAppAsyncThunk';
import { createStore } from '@/store/store';
import { backend } from '../../test/backend';
import { marketplaceApi } from './marketplaceApi';

const testApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({ read: build.query<unknown, string>({ query: (path) => path }) }),
});
const events = () => recorder.calls('cleverTap', 'recordEvent');

// The tests share one recorder, and they compare the whole list of events, so earlier calls must
// be gone.
beforeEach(() => recorder.clear());

test('reports a 401 once, with the headers that were sent', async () => {
  const body = { status: 401, detail: 'Wrong signature' };
  await backend.misbehave({ path: '/refused', status: 401, body });
  const result = await createStore().dispatch(testApi.endpoints.read.initiate('/refused'));
  expect(result.error).toMatchObject({ data: body });

  // The expected headers come from the request that the backend received, which proves that the
  // report holds the values really sent.
  const [request] = await backend.requests('/refused');
  expect(events()).toEqual([
    [
      '401 error',
      expect.objectContaining({
        'X-Client-Id': request?.headers['x-client-id'],
        'X-Date': request?.headers['x-date'],
        'X-Tar-Sign': request?.headers['x-tar-sign'],
        detail: 'Wrong signature',
        apiUrl: `${location.origin}/marketplace/v1/customer/api/refused`,
      }),
    ],
  ]);
});

// The middleware looks at the status in the body, not at the HTTP status.
test('doesn’t report a 401 whose body has no status', async () => {
  await backend.misbehave({ path: '/silent', status: 401, body: { detail: 'No' } });
  await createStore().dispatch(testApi.endpoints.read.initiate('/silent'));
  expect(events()).toEqual([]);
});

test('reports a thunk that rejects with a 401, without headers', async () => {
  const refused = createAppAsyncThunk('test/refused', (_: void, { rejectWithValue }) =>
    rejectWithValue({ data: { status: 401 } }),
  );
  await createStore().dispatch(refused());
  expect(events()).toEqual([
    ['401 error', expect.objectContaining({ 'X-Client-Id': '', 'X-Date': '', apiUrl: '' })],
  ]);
});
