/*
 * Calls `mpAxiosQuery` directly, without an API around it, and checks both what it returns and
 * what reaches the test backend. Each test gets a new store, an unused abort controller, a working
 * connection and empty records. Failures come back as an `error` instead of being thrown, so the
 * tests compare results and expect no rejections.
 */
import { auth } from '@/platform/auth';
import { recorder } from '@/platform/recorder.web';
import { standIns } from '@/platform/standIns.web';
import { receiveNewToken } from '@/store/accountActions';
import { createStore } from '@/store/store';
import { backend } from '../../test/backend';
import { signIn } from '../../test/signIn';
import { isAborted } from './BaseQueryError';
import { mpAxiosQuery, type AxiosRequest } from './mpAxiosQuery';
import type { RequestOptions } from './RequestOptions';

const MAKERS = '/catalog/vehicle/car-maker-list';

let store = createStore();
let controller = new AbortController();

/**
 * Spreading the store hands over `dispatch` and `getState`. The store and the signal are read at
 * each call, so the ones that `beforeEach` has just made are used.
 */
const sendRequest = (
  request: string | AxiosRequest = MAKERS,
  options: Partial<RequestOptions> = {},
) =>
  mpAxiosQuery(request, { ...store, signal: controller.signal }, undefined, {
    api: 'marketplace',
    version: 'v1',
    ...options,
  });

const lastRequest = async (path = MAKERS) => (await backend.requests(path)).at(-1);

beforeEach(async () => {
  store = createStore();
  controller = new AbortController();
  standIns.setConnection('online');
  recorder.clear();
  await backend.forgetRequests();
});

test('leaves out missing parameters and joins lists by commas', async () => {
  // null and undefined are dropped, but 0, the empty string and the empty list are kept, so `d=`
  // and `f=` still appear. The comma of a list is encoded as %2C, and a space becomes %20, not a
  // plus sign.
  const params = { a: null, b: undefined, c: 0, d: '', e: [1, 2], f: [], 'filter[id]': 'A & B' };
  const { data, meta } = await sendRequest(
    { url: MAKERS, params },
    { headers: { 'X-Visitor-Id': '7' } },
  );
  expect(data).toHaveProperty('items');
  expect(meta?.response.status).toBe(200);
  const request = await lastRequest();
  expect(request?.path).toBe(
    `/marketplace/v1/customer/api${MAKERS}?c=0&d=&e=1%2C2&f=&filter%5Bid%5D=A%20%26%20B`,
  );
  expect(request?.headers).toMatchObject({ 'accept-version': 'v1', 'x-visitor-id': '7' });
});

test('returns an error for an error status, a page of HTML, a time-out and no connection', async () => {
  await backend.misbehave({ path: '/refused', status: 403, body: { status: 403, detail: 'No' } });
  await backend.misbehave({ path: '/page', body: '<html>Hello</html>' });
  await backend.misbehave({ path: '/slow', delayMs: 500 });
  expect(await sendRequest('/refused')).toEqual({
    error: { status: 403, data: { status: 403, detail: 'No' } },
  });
  // The page comes without an error status but can't be parsed as JSON. `describe` keeps a status
  // only from 300 upwards and reports 500 otherwise.
  expect(await sendRequest('/page')).toEqual({
    error: { status: 500, data: { name: expect.any(String), message: expect.any(String) } },
  });
  expect(await sendRequest('/slow', { timeout: 50 })).toEqual({
    error: { status: 500, data: { name: 'AxiosError', message: 'timeout of 50ms exceeded' } },
  });
  standIns.setConnection('offline');
  expect(await sendRequest()).toMatchObject({
    error: { status: 503, data: { name: 'OfflineError' } },
  });
});

test('ends with an abort error when it is aborted', async () => {
  const result = sendRequest();
  // The call is still waiting for `checkInternet` here. The request then starts with an aborted
  // signal and fails, and `signal.aborted` turns that into the abort error instead of a 500.
  controller.abort();
  expect(isAborted((await result).error)).toBe(true);
});

test('reports a 431 once, without the query of the URL', async () => {
  await backend.misbehave({ path: MAKERS, status: 431, body: { status: 431 } });
  expect(await sendRequest({ url: MAKERS, params: { secret: 1 } })).toEqual({
    error: { status: 431, data: { status: 431 } },
  });
  const reports = recorder.calls('errorMonitor', 'captureMessage');
  expect(reports).toHaveLength(1);
  expect(JSON.stringify(reports)).not.toContain('secret');
});

test('renews the token, and sends the old one when that fails', async () => {
  await signIn(store);
  const { access_token: oldToken } = store.getState().user;
  store.dispatch(receiveNewToken(oldToken ?? '', 'Bearer', '', new Date().toISOString()));
  // Only the first renewal fails: the first request goes out with the old token, the second renews
  // it and carries the new one.
  await backend.misbehave({ path: '/identity/refresh', status: 500, body: {}, times: 1 });

  expect(await sendRequest()).toHaveProperty('data');
  expect((await lastRequest())?.headers.authorization).toBe(`Bearer ${oldToken}`);
  expect(recorder.calls('cleverTap', 'recordEvent')).toHaveLength(1);

  expect(await sendRequest()).toHaveProperty('data');
  const { tokenExpires, access_token } = store.getState().user;
  expect(Date.parse(String(tokenExpires))).toBeGreaterThan(Date.now());
  expect((await lastRequest())?.headers.authorization).toBe(`Bearer ${access_token}`);

  // The endpoint's name alone makes this call public: the URL is the same as before, and the
  // customer is still signed in.
  await sendRequest({ url: MAKERS, endpoint: 'getAppStatus' });
  expect((await lastRequest())?.headers).not.toHaveProperty('authorization');
  await auth.signOut();
});
