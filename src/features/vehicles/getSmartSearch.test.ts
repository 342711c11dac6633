/*
 * Runs searches against the test backend and checks three things: the query strings that were
 * sent, the smart search state, and the toast after a failure. `search` goes through the thunk,
 * which decides whether a request is sent, adds the known car and stores the outcome. The last
 * test dispatches the endpoint directly, as it only looks at request headers.
 */
import { Messages } from '@/config/Messages';
import { standIns } from '@/platform/standIns.web';
import { setSmartSearchVisibility } from '@/store/smartSearchActions';
import { createStore } from '@/store/store';
import { seedIds } from '../../../backend/seeds/seedIds';
import { backend } from '../../../test/backend';
import { signIn } from '../../../test/signIn';
import { getSmartSearch } from './getSmartSearch';
import { lookwellApi, type LookwellSearch } from './lookwellApi';

const SWIFT = seedIds.modifications.swift;
const OIL_FILTER = seedIds.categories.lowest;

let store = createStore();
const search = (args: LookwellSearch) => store.dispatch(getSmartSearch(args));
const getSearch = () => store.getState().smartSearch;

const sentQueries = async () =>
  (await backend.requests('/lookwell')).map(({ path }) => path.replace(/.*\?/, ''));

beforeEach(async () => {
  store = createStore();
  // The connection state lives outside the store, so a test that goes offline would otherwise
  // affect the ones after it.
  standIns.setConnection('online');
  await backend.forgetRequests();
});

test('a text is searched for, and the response is stored', async () => {
  await search({ term: ' oil filter ' });
  // Only the request trims the text; the state below keeps it as typed, with its spaces.
  expect(await sentQueries()).toEqual(['term=oil+filter']);
  expect(getSearch()).toMatchObject({
    term: ' oil filter ',
    query: { category: OIL_FILTER },
    result: { question: { queryName: 'brand' } },
    visible: true,
    fetching: false,
    fetched: true,
    showRetryUploadButton: true,
  });
});

test('the URL of an option is requested unchanged, and the typed text stays', async () => {
  await search({ term: 'oil filter' });
  const action = getSearch().result?.question?.options?.[0]?.action.select ?? '';
  await backend.forgetRequests();
  // With an `action`, the text and the car passed here are ignored: the URL goes out as it is, and
  // the stored term isn't replaced by "brake".
  await search({ action, term: 'brake', vehicle: SWIFT });
  expect(await sentQueries()).toEqual([action.replace(/.*\?/, '')]);
  expect(getSearch()).toMatchObject({ term: 'oil filter', showRetryUploadButton: false });
  expect(getSearch().result?.question?.queryName).toBe('line');
});

test('the car of the last search is kept until it is dropped', async () => {
  await search({ vehicle: SWIFT });
  await search({ category: OIL_FILTER });
  // -1 is truthy, so it is sent instead of falling back to the car of the last response. That
  // response names no car, so the fourth search goes out without one.
  await search({ term: 'oil', brand: -1, engineFuel: 'all', vehicle: -1 });
  await search({ category: OIL_FILTER });
  expect(await sentQueries()).toEqual([
    `vehicle=${SWIFT}`,
    `vehicle=${SWIFT}&category=${OIL_FILTER}`,
    'term=oil&vehicle=-1&brand=-1&engineFuel=all',
    `category=${OIL_FILTER}`,
  ]);
});

test('a search that starts while another runs is dropped', async () => {
  // The first thunk runs synchronously up to its request and so sets `fetching` before the second
  // one starts. Without `replacesRunning`, the second returns at once.
  await Promise.all([search({ term: 'oil filter' }), search({ term: 'brake pads' })]);
  expect(await sentQueries()).toEqual(['term=oil+filter']);
  expect(getSearch().term).toBe('oil filter');
});

// HTML can't be parsed as JSON, which gives the error an `originalStatus`; only there does a value
// from 500 up select the "unavailable" text. So 502 does and 404 doesn't, while a 500 with JSON
// has no such field. The empty object fails validation for want of a `query` key, despite its
// successful status.
test.each([
  ['status 502 with HTML', { status: 502, body: '<html>Bad gateway</html>' }, true],
  ['status 404 with HTML', { status: 404, body: '<html>Not found</html>' }, false],
  ['status 500 with JSON', { status: 500 }, false],
  ['an empty response', { body: {} }, false],
] as const)('%s ends the search with an error toast', async (_case, response, isUnavailable) => {
  store.dispatch(setSmartSearchVisibility(true));
  await backend.misbehave({ path: '/lookwell', ...response });
  // These failures are expected ones: they must reach the customer as a toast without being logged
  // as errors.
  const report = jest.spyOn(console, 'error');
  await search({ term: 'oil filter' });
  expect(report).not.toHaveBeenCalled();
  expect(getSearch()).toMatchObject({ error: true, fetching: false, visible: false });
  expect(store.getState().alert.timeoutAlertParams?.message).toBe(
    isUnavailable ? 'Service temporarily unavailable. Try again later' : Messages.requestError,
  );
});

// Validation asks only for the `query` key, not for a value, so null passes and is then normalised
// to an empty object.
test.each([
  ['null and an empty list', { query: null, result: [] }],
  ['an empty question', { query: {}, result: { question: {}, took: 12 } }],
])('a response with %s is stored as an empty result', async (_case, body) => {
  await backend.misbehave({ path: '/lookwell', body });
  await search({ term: 'EK4508' });
  expect(getSearch()).toMatchObject({ fetched: true, query: {}, result: {} });
});

test('offline, the search ends with an error toast', async () => {
  standIns.setConnection('offline');
  await search({ term: 'oil filter' });
  expect(getSearch()).toMatchObject({ error: true, visible: false });
  expect(store.getState().alert.timeoutAlertParams?.message).toBe(Messages.requestError);
});

test('the customer’s token is sent to the search service, but to no other host in a response', async () => {
  const followAction = (action: string) =>
    store.dispatch(lookwellApi.endpoints.getLookwell.initiate({ action }));
  await signIn(store);
  await followAction(`//${location.host}/lookwell?term=oil`);
  // Names the same machine by its numeric loopback address. The request still reaches the test
  // backend, but under a different host name, so it must arrive without the token.
  await followAction(`//${location.host.replace('localhost', '127.0.0.1')}/lookwell?term=brake`);
  const tokens = (await backend.requests('/lookwell')).map(({ headers }) => headers.authorization);
  expect(tokens).toEqual([expect.stringMatching(/^Bearer /), undefined]);
});
