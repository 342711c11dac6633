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

const askedQueries = async () =>
  (await backend.requests('/lookwell')).map(({ path }) => path.replace(/.*\?/, ''));

beforeEach(async () => {
  store = createStore();
  standIns.setConnection('online');
  await backend.forgetRequests();
});

test('a text is searched for, and its answer kept', async () => {
  await search({ term: ' oil filter ' });
  expect(await askedQueries()).toEqual(['term=oil+filter']);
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

test('an address from the answer is asked as it is, and the text typed before stays', async () => {
  await search({ term: 'oil filter' });
  const action = getSearch().result?.question?.options?.[0]?.action.select ?? '';
  await backend.forgetRequests();
  await search({ action, term: 'brake', vehicle: SWIFT });
  expect(await askedQueries()).toEqual([action.replace(/.*\?/, '')]);
  expect(getSearch()).toMatchObject({ term: 'oil filter', showRetryUploadButton: false });
  expect(getSearch().result?.question?.queryName).toBe('line');
});

test('the car of the last search is kept until it is dropped', async () => {
  await search({ vehicle: SWIFT });
  await search({ category: OIL_FILTER });
  await search({ term: 'oil', brand: -1, engineFuel: 'all', vehicle: -1 });
  await search({ category: OIL_FILTER });
  expect(await askedQueries()).toEqual([
    `vehicle=${SWIFT}`,
    `vehicle=${SWIFT}&category=${OIL_FILTER}`,
    'term=oil&vehicle=-1&brand=-1&engineFuel=all',
    `category=${OIL_FILTER}`,
  ]);
});

test('a search that starts while another runs is dropped', async () => {
  await Promise.all([search({ term: 'oil filter' }), search({ term: 'brake pads' })]);
  expect(await askedQueries()).toEqual(['term=oil+filter']);
  expect(getSearch().term).toBe('oil filter');
});

test.each([
  ['an unreadable answer', { status: 502, body: '<html>Bad gateway</html>' }, true],
  ['an unreadable refusal', { status: 404, body: '<html>Not found</html>' }, false],
  ['a readable failure', { status: 500 }, false],
  ['an answer without anything', { body: {} }, false],
] as const)('%s ends the search, and she is told', async (_case, answer, isUnavailable) => {
  store.dispatch(setSmartSearchVisibility(true));
  await backend.misbehave({ path: '/lookwell', ...answer });
  const report = jest.spyOn(console, 'error');
  await search({ term: 'oil filter' });
  expect(report).not.toHaveBeenCalled();
  expect(getSearch()).toMatchObject({ error: true, fetching: false, visible: false });
  expect(store.getState().alert.timeoutAlertParams?.message).toBe(
    isUnavailable ? 'Service temporarily unavailable. Try again later' : Messages.requestError,
  );
});

test.each([
  ['null or a list without entries', { query: null, result: [] }],
  ['a result without anything of use', { query: {}, result: { question: {}, took: 12 } }],
])('what the search has not understood may be %s', async (_case, body) => {
  await backend.misbehave({ path: '/lookwell', body });
  await search({ term: 'EK4508' });
  expect(getSearch()).toMatchObject({ fetched: true, query: {}, result: {} });
});

test('offline the search ends, and she is told', async () => {
  standIns.setConnection('offline');
  await search({ term: 'oil filter' });
  expect(getSearch()).toMatchObject({ error: true, visible: false });
  expect(store.getState().alert.timeoutAlertParams?.message).toBe(Messages.requestError);
});

test('the customer’s token goes to the service, and to no host that an answer may name', async () => {
  const ask = (action: string) =>
    store.dispatch(lookwellApi.endpoints.getLookwell.initiate({ action }));
  await signIn(store);
  await ask(`//${location.host}/lookwell?term=oil`);
  await ask(`//${location.host.replace('localhost', '127.0.0.1')}/lookwell?term=brake`);
  const tokens = (await backend.requests('/lookwell')).map(({ headers }) => headers.authorization);
  expect(tokens).toEqual([expect.stringMatching(/^Bearer /), undefined]);
});
