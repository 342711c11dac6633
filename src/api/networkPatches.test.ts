/*
 * Checks that requests through `fetch` and axios which fail with a 431 are reported once, with the
 * host and path of the address but not its query or fragment. The real `fetch` is wrapped in a
 * mock before `networkPatches` is loaded, so that the tests can see the options that reach it.
 * Before each test the recorder is emptied and the backend is told to answer `/site/page` with a
 * 431.
 */
import { recorder } from '@/platform/recorder.web';
import { backend } from '../../test/backend';
import { axios } from './patchedAxios';
import { getSafeUrlParts } from './reportHttp431';

const url = `${location.origin}/site/page?token=secret#part`;
const unpatchedFetch = jest.fn(globalThis.fetch);

beforeAll(() => {
  globalThis.fetch = unpatchedFetch;
  jest.requireActual('./networkPatches');
});

beforeEach(async () => {
  recorder.clear();
  await backend.misbehave({ path: '/site/page', status: 431, body: 'Too long' });
});

/**
 * The outer list has one entry, so a request that is reported twice fails the comparison.
 */
const reportOf = (client: string, method: string) => [
  [
    'HTTP 431 Request Header Fields Too Large',
    {
      level: 'error',
      fingerprint: ['http-431', location.host, '/site/page'],
      tags: {
        'http.status_code': '431',
        'http.client': client,
        'http.host': location.host,
        'http.path': '/site/page',
        'http.method': method,
      },
      contexts: {
        http_431: {
          cookiePolicy: 'omit',
          host: location.host,
          method,
          path: '/site/page',
          requestId: undefined,
        },
      },
    },
  ],
];

// The method is reported in capitals, even when it is passed as `post`, and is taken from the
// `Request` if there is one.
test.each([
  ['a URL', 'GET', () => fetch(url)],
  ['a URL with options', 'POST', () => fetch(url, { method: 'post' })],
  ['a `Request`', 'PUT', () => fetch(new Request(url, { method: 'PUT' }))],
])('reports a 431 for a fetch of %s, and returns the response', async (_input, method, send) => {
  expect((await send()).status).toBe(431);
  expect(unpatchedFetch.mock.lastCall?.[1]).toMatchObject({ credentials: 'omit' });
  expect(recorder.calls('errorMonitor', 'captureMessage')).toEqual(reportOf('fetch', method));
});

test('reports a 431 for axios, and rejects', async () => {
  // Axios gets the unpatched `fetch`: through the patched one, the same response would also be
  // reported for the client `fetch`.
  await expect(
    axios.get(url, { adapter: 'fetch', env: { fetch: unpatchedFetch } }),
  ).rejects.toThrow('431');
  expect(recorder.calls('errorMonitor', 'captureMessage')).toEqual(reportOf('axios', 'GET'));
});

test('doesn’t patch `fetch` twice', () => {
  const patchedFetch = globalThis.fetch;
  // Makes the next line run the module again instead of taking it from the registry. The marker on
  // the patched `fetch` then prevents a second assignment.
  jest.resetModules();
  jest.requireActual('./networkPatches');
  expect(globalThis.fetch).toBe(patchedFetch);
});

// A port stays part of the host, and an address without a path gets `/`.
test.each([
  ['/relative?token=1', { host: 'unknown', path: 'unknown' }],
  ['', { host: 'unknown', path: 'unknown' }],
  ['https://shop.example:81', { host: 'shop.example:81', path: '/' }],
])('takes the safe parts of "%s"', (address, parts) => {
  expect(getSafeUrlParts(address)).toEqual(parts);
});
