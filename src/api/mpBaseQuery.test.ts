/*
 * Drives the base query through endpoints added to `marketplaceApi`, so RTK Query's own handling
 * of aborts, errors and extra options takes part. The guest's tests cover common headers,
 * versions, failures, aborts and the offline case; the customer's cover who gets the token and
 * when it is renewed. Each test starts with a new store and no recorded requests, and then asks
 * the test backend what was sent.
 */
import { waitFor } from '@testing-library/react-native';
import { md5 } from 'js-md5';
import { auth } from '@/platform/auth';
import { recorder } from '@/platform/recorder.web';
import { standIns } from '@/platform/standIns.web';
import { receiveNewToken } from '@/store/accountActions';
import { setDebugMode } from '@/store/coreSlice';
import { createStore } from '@/store/store';
import { backend } from '../../test/backend';
import { signIn } from '../../test/signIn';
import { isAborted } from './BaseQueryError';
import { esbApi } from './esbApi';
import { marketplaceApi } from './marketplaceApi';
import { mpBaseQuery } from './mpBaseQuery';
import type { ApiVersion } from './serviceNames';

const MAKERS = '/catalog/vehicle/car-maker-list';
const MINUTE = 60_000;

const testApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    getAppStatus: build.query<unknown, string>({ query: (path) => path }),
    read: build.query<unknown, string>({ query: (path) => path }),
    readSecondVersion: build.query<unknown, string>({
      query: (path) => path,
      extraOptions: { apiVersion: 'v2' satisfies ApiVersion },
    }),
    readWithShortTimeout: build.query<unknown, string>({
      // Calls `mpBaseQuery` itself to hand it a time-out of 50 ms, which the API's shared base
      // query isn't created with.
      queryFn: (path, context, extraOptions) =>
        mpBaseQuery(path, context, extraOptions, { api: 'marketplace', timeout: 50 }),
    }),
    change: build.mutation<unknown, string>({ query: (url) => ({ url, method: 'POST' }) }),
    readByPost: build.mutation<unknown, string>({
      // The same POST as `change` except for `onlyReads`, so a difference between the two can only
      // come from that option.
      query: (url) => ({ url, method: 'POST' }),
      extraOptions: { onlyReads: true },
    }),
  }),
});

type TestQuery = 'getAppStatus' | 'read' | 'readSecondVersion' | 'readWithShortTimeout';

let store = createStore();

/**
 * `forceRefetch` makes a repeated path reach the backend again instead of the cache. The promise
 * resolves even when the request fails, so errors are read from `.error`.
 */
const runQuery = (path = MAKERS, query: TestQuery = 'read') =>
  store.dispatch(testApi.endpoints[query].initiate(path, { forceRefetch: true }));

async function sentHeaders(path = MAKERS) {
  return (await backend.requests(path)).at(-1)?.headers ?? {};
}

const renewals = async () => (await backend.requests('/identity/refresh')).length;

/**
 * Keeps the token and moves only its expiry; a negative number puts that in the past.
 */
function expireIn(milliseconds: number) {
  const { access_token } = store.getState().user;
  const expiry = new Date(Date.now() + milliseconds).toISOString();
  store.dispatch(receiveNewToken(access_token ?? '', 'Bearer', '', expiry));
}

beforeEach(async () => {
  store = createStore();
  standIns.setConnection('online');
  recorder.clear();
  await backend.forgetRequests();
});

describe('a guest', () => {
  test('sends the common headers and no token', async () => {
    store.dispatch(setDebugMode(2));
    expect((await runQuery()).data).toHaveProperty('items');
    const headers = await sentHeaders();
    // The expected signature is computed from the `x-date` that was sent, not from the clock, so
    // time passing in between doesn't matter. Fractions are cut off: 1,900 ms counts as 1 second.
    const seconds = Math.floor(Date.parse(String(headers['x-date'])) / 1000);
    expect(headers).toMatchObject({
      accept: 'application/json',
      'accept-version': 'v1',
      'content-type': 'application/json',
      'x-api': 'CustomerAPI',
      'x-client-app': 'app_android',
      'x-client-build': '260824.0722',
      'x-debug': '2',
      'x-tar-sign': md5(`${seconds} ${headers['x-client-id']}`),
    });
    expect(headers).not.toHaveProperty('authorization');
  });

  test('reaches the version that an endpoint asks for', async () => {
    await runQuery(MAKERS, 'readSecondVersion');
    const [request] = await backend.requests(MAKERS);
    expect(request?.path).toBe(`/marketplace/v2/customer/api${MAKERS}`);
    expect(request?.headers).toMatchObject({ 'accept-version': 'v2' });
  });

  test('gets an error with a body for every kind of failure', async () => {
    const texts = { name: expect.any(String), detail: expect.any(String) };
    await backend.misbehave({ path: '/refused', status: 422, body: { status: 422, detail: 'No' } });
    await backend.misbehave({ path: '/page', status: 502, body: '<html>Bad gateway</html>' });
    await backend.misbehave({ path: '/empty', status: 500, body: '' });
    expect((await runQuery('/refused')).error).toEqual({
      status: 422,
      data: { status: 422, detail: 'No' },
    });
    expect((await runQuery('/page')).error).toEqual({
      status: 'PARSING_ERROR',
      originalStatus: 502,
      data: texts,
    });
    expect((await runQuery('/empty')).error).toEqual({ status: 500, data: texts });
    expect((await runQuery('http://localhost:1/nobody')).error).toEqual({
      status: 'FETCH_ERROR',
      data: texts,
    });
    // Not even a valid URL, yet it ends like a failed connection instead of throwing.
    expect((await runQuery('http://')).error).toEqual({ status: 'FETCH_ERROR', data: texts });
  });

  test('gets a time-out error when the response takes too long', async () => {
    await backend.misbehave({ path: MAKERS, delayMs: 500 });
    // The 408 stands only in `data`, unlike the 503 of the offline error, which stands in both
    // places.
    expect((await runQuery(MAKERS, 'readWithShortTimeout')).error).toEqual({
      data: { name: 'AbortError', detail: 'Request timed out. Try again later', status: 408 },
    });
  });

  // The caller gets an abort error in all three cases, but the fetch itself is aborted only when
  // the request just reads. A POST counts as a change unless `onlyReads` says otherwise.
  test.each([
    {
      what: 'a GET',
      start: () => store.dispatch(testApi.endpoints.read.initiate(MAKERS)),
      isEnded: true,
    },
    {
      what: 'a POST that only reads',
      start: () => store.dispatch(testApi.endpoints.readByPost.initiate(MAKERS)),
      isEnded: true,
    },
    {
      what: 'a POST that changes something',
      start: () => store.dispatch(testApi.endpoints.change.initiate(MAKERS)),
      isEnded: false,
    },
  ])('aborting $what also aborts its fetch: $isEnded', async ({ start, isEnded }) => {
    // The spy lets the call through and keeps its `Request`, whose signal shows later whether the
    // fetch itself was aborted.
    const fetching = jest.spyOn(globalThis, 'fetch');
    // Held open so that the fetch is still pending at the abort; `times: 1` leaves the later retry
    // alone.
    await backend.misbehave({ path: MAKERS, isHeld: true, times: 1 });
    const request = start();
    // The fetch starts some steps after the dispatch. An abort before that would leave no
    // `Request` to look at.
    await waitFor(() => expect(fetching).toHaveBeenCalledWith(expect.any(Request)));
    const [sent] = fetching.mock.lastCall ?? [];
    fetching.mockRestore();

    request.abort();
    expect(isAborted((await request).error)).toBe(true);
    expect(sent).toHaveProperty('signal.aborted', isEnded);
    // A retry doesn't wait for the first request.
    expect((await runQuery()).data).toHaveProperty('items');
  });

  test('sends nothing offline', async () => {
    standIns.setConnection('offline');
    expect((await runQuery()).error).toMatchObject({
      status: 503,
      data: { name: 'OfflineError', status: 503 },
    });
    expect(await backend.requests(MAKERS)).toEqual([]);
  });
});

describe('a signed-in customer', () => {
  beforeEach(() => signIn(store));
  // Undoes the fixed clock of the renewal tests even when one of them fails half-way. The sign-out
  // is needed because `auth` is shared by the tests, while the store is new each time.
  afterEach(async () => {
    jest.restoreAllMocks();
    await auth.signOut();
  });

  test('sends the token, but neither with public endpoints nor to other hosts', async () => {
    const { access_token } = store.getState().user;
    await runQuery();
    expect(await sentHeaders()).toMatchObject({ authorization: `Bearer ${access_token}` });
    await runQuery(MAKERS, 'getAppStatus');
    expect(await sentHeaders()).not.toHaveProperty('authorization');
    await runQuery(`${location.origin}/lookwell/anything`);
    expect(await sentHeaders('/lookwell')).toHaveProperty('authorization');
    // Replaces only the host's name, which is enough for the token to be withheld.
    await runQuery(`${location.origin.replace('localhost', '127.0.0.1')}/elsewhere`);
    // Shows that the request did arrive, so the missing token isn't just a missing request.
    expect(await sentHeaders('/elsewhere')).toHaveProperty('x-client-id');
    expect(await sentHeaders('/elsewhere')).not.toHaveProperty('authorization');
  });

  test('is not identified to the service bus, which gets the app’s own token', async () => {
    await store.dispatch(esbApi.endpoints.odooCreateTicket.initiate({ subject: 'Help' }));
    const [request] = await backend.requests('/esb/v1/marketplace/odoo/create-ticket');
    expect(JSON.parse(request?.body ?? '')).toEqual({ subject: 'Help' });
    expect(request?.headers).toMatchObject({
      authorization: '',
      identity: 'AMLHYM_YLAT',
      token: expect.any(String),
    });
  });

  // The limit of five minutes is exclusive: 299,000 ms left leads to a renewal, 300,000 ms
  // doesn't. An expired token can still be renewed.
  test.each([
    { when: '4:59 before its expiry', timeLeft: 5 * MINUTE - 1000, expectedRenewals: 1 },
    { when: 'after its expiry', timeLeft: -MINUTE, expectedRenewals: 1 },
    { when: '5:00 before its expiry', timeLeft: 5 * MINUTE, expectedRenewals: 0 },
  ])(
    '$when the token is renewed $expectedRenewals times',
    async ({ timeLeft, expectedRenewals }) => {
      const now = Date.now();
      // Freezes the clock because the boundary is exact: with a few milliseconds gone, the 5:00
      // case would already count as less and be renewed.
      jest.spyOn(Date, 'now').mockReturnValue(now);
      expireIn(timeLeft);
      expect((await runQuery()).isSuccess).toBe(true);
      expect(await renewals()).toBe(expectedRenewals);

      const { access_token, tokenExpires } = store.getState().user;
      const newTimeLeft = Date.parse(String(tokenExpires)) - now;
      // Without a renewal the stored expiry is still the one from `expireIn`, so both times are
      // equal and the comparison is false.
      expect(newTimeLeft > timeLeft).toBe(expectedRenewals > 0);
      expect(await sentHeaders()).toMatchObject({ authorization: `Bearer ${access_token}` });
    },
  );

  test('has the token renewed once for several requests, which wait for it', async () => {
    // The delay keeps the first renewal running while the other requests arrive; without it they
    // might find the new token already there.
    await backend.misbehave({ path: '/identity/refresh', delayMs: 100 });
    expireIn(0);
    // Different query strings keep RTK Query from joining the three into one request.
    const paths = [1, 2, 3].map((number) => `${MAKERS}?number=${number}`);
    await Promise.all(paths.map((path) => runQuery(path)));
    expect(await renewals()).toBe(1);
    const { access_token } = store.getState().user;
    for (const { headers } of await backend.requests(MAKERS)) {
      // The store holds the renewed token by now, so an equal header shows that the request waited
      // for it.
      expect(headers.authorization).toBe(`Bearer ${access_token}`);
    }
  });

  test('can try again after each failed renewal', async () => {
    const body = { name: 'auth/network-request-failed', detail: '' };
    await backend.misbehave({ path: '/identity/refresh', status: 500, body, times: 2 });
    expireIn(0);
    for (let attempt = 0; attempt < 2; attempt++) {
      // Unlike `mpAxiosQuery`, this query doesn't fall back on the old token: it ends with an
      // error and sends nothing.
      expect((await runQuery()).error).toEqual({
        status: 503,
        data: { name: 'IdTokenError', detail: 'Token refresh error', status: 503 },
      });
    }
    expect(await backend.requests(MAKERS)).toEqual([]);
    // One event for each failed attempt: the second one really asked again instead of reusing the
    // first failure.
    expect(recorder.calls('cleverTap', 'recordEvent')).toHaveLength(2);
    expect((await runQuery()).isSuccess).toBe(true);
  });
});
