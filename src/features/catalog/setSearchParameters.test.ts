/*
 * Runs `setSearchParameters` on a real store against the test backend, and checks both the stored
 * parts and the requests sent. Most tests go through `show`, which dispatches a query and waits
 * until the list has settled. `backend.misbehave` must be called before the request it should
 * delay, fail or replace. Store, recorder and request log are reset before each test, so request
 * counts start at zero.
 */
import { waitFor } from '@testing-library/react-native';
import { catalogApi } from '@/api/catalogApi';
import * as navigationService from '@/api/navigationService';
import type { SearchParameters } from '@/api/records/catalogue';
import { deviceInfo } from '@/platform/deviceInfo';
import { recorder } from '@/platform/recorder.web';
import { remoteConfig } from '@/platform/remoteConfig';
import type { PartsState } from '@/store/partsReducer';
import { setSmartSearchVisibility } from '@/store/smartSearchActions';
import { createStore } from '@/store/store';
import { backend } from '../../../test/backend';
import { getAggregationParams } from './getAggregationParams';
import { getNextPage } from './getNextPage';
import { setSearchParameters } from './setSearchParameters';

const LIST = '/catalog/part/list';
const SEARCH = '/pim/part/search';
const MAINTENANCE = { 'filter[category]': 3327 };
const BRAKES = { 'filter[category]': 3357 };

/**
 * Replaced before each test. The helpers read the variable when called, so they see the current
 * store.
 */
let store = createStore();
const getParts = (): PartsState => store.getState().parts;
const getIds = () => getParts().items.map(({ id }) => id);

/** Stores a query and waits until the catalogue has the response. */
async function show(query: SearchParameters, merge = false) {
  // The result carries `data` or `error`, since a failed request resolves too. The wait below also
  // ends after a failure, so tests of refused searches can use this helper.
  const result = await store.dispatch(setSearchParameters(query, merge));
  await waitFor(() => expect(getParts()).toMatchObject({ fetched: true, isFetching: false }));
  return result;
}

/**
 * Merging keeps the stored filters and changes only the offset.
 */
const showNextPage = () => show({ 'page[offset]': getNextPage(getParts()) }, true);

/** Waits until the first list is requested, but not for the response. */
const waitForRequest = () =>
  waitFor(async () => expect(await backend.requests(LIST)).toHaveLength(1));

/**
 * Search parameters are read back as strings, so the number 500 is expected as '500' and a list as
 * '1,2'.
 */
const getQueries = async (path: string) =>
  (await backend.requests(path)).map((request) =>
    Object.fromEntries(new URL(request.path, location.origin).searchParams),
  );

beforeEach(async () => {
  store = createStore();
  recorder.clear();
  await backend.forgetRequests();
});

test('a query for a brand and a price range loads parts and facets', async () => {
  const { data } = await store.dispatch(catalogApi.endpoints.getBrands.initiate());
  const brand = data?.items.find(({ name }) => name === 'Brakora');
  await show({
    'filter[brand]': [brand?.id ?? 0],
    'filter[price][from]': 500,
    'filter[price][to]': 2000,
    'filter[freeDelivery]': 0,
  });
  expect(getParts().items).toHaveLength(25);
  expect(getParts().total).toBeGreaterThan(25);
  for (const { brand, offer } of getParts().items) {
    expect(brand?.name).toBe('Brakora');
    // Offers hold prices in hundredths of the filter's unit: 500 in the query corresponds to
    // 50,000 here, and 2000 to 200,000.
    expect(offer?.price).toBeGreaterThanOrEqual(50_000);
    expect(offer?.price).toBeLessThanOrEqual(200_000);
  }
  // The comparison covers the whole query, so it also shows that `filter[freeDelivery]` with 0
  // isn't sent.
  expect(await getQueries(LIST)).toEqual([
    {
      'filter[brand]': String(brand?.id),
      'filter[price][from]': '500',
      'filter[price][to]': '2000',
      'page[limit]': '25',
      'page[offset]': '1',
      sort: 'new',
      pageType: 'category',
    },
  ]);

  // The facets are requested for the stored query, so this must follow `show`. Their response ends
  // up in the same part of the state as the list.
  const params = getAggregationParams({ searchParams: getParts().searchParameters, refresh: true });
  await store.dispatch(catalogApi.endpoints.getAggregationParts.initiate({ params }));
  expect(getParts().aggregation).toMatchObject({
    category: expect.arrayContaining([expect.objectContaining({ name: 'Brake System' })]),
    price: { min: expect.any(Number), max: expect.any(Number) },
    car_maker: expect.arrayContaining([expect.objectContaining({ name: 'Maruti Suzuki' })]),
  });
});

test('a query without a filter empties the list and sends no request', async () => {
  // Fill the list first, so that there is something to empty, then forget this request: the last
  // check expects none at all.
  await show(MAINTENANCE);
  await backend.forgetRequests();
  // The empty list of brands and `type` are both dropped before storing. Without merging, the
  // earlier category goes too, and only the defaults for paging and sorting remain.
  await store.dispatch(setSearchParameters({ 'filter[brand]': [], type: ['brand'] }));
  expect(getParts()).toMatchObject({ items: [], total: 0, isFetching: false });
  expect(getParts().searchParameters).toEqual({
    'page[limit]': 25,
    'page[offset]': 1,
    sort: 'new',
  });
  expect(await backend.requests()).toEqual([]);
});

test('the car makers in `filter[compatibility]` are sent as `filter[carMaker]`', async () => {
  await show({ ...BRAKES, 'filter[compatibility]': [1, 2] });
  const [query] = await getQueries(LIST);
  expect(query).toMatchObject({ 'filter[carMaker]': '1,2' });
  expect(query).not.toHaveProperty('filter[compatibility]');
});

test('the response to an older query is ignored', async () => {
  // Only the first list request is delayed, so the newer one is answered before it.
  await backend.misbehave({ path: LIST, delayMs: 300, times: 1 });
  const older = store.dispatch(setSearchParameters(MAINTENANCE));
  // The older request must reach the backend first, or the delay could hit the newer one.
  await waitForRequest();
  // The search continues with the result of this promise, so it must contain the parts.
  expect(await show(BRAKES)).toHaveProperty('data.items');
  const brakes = getIds();
  expect(brakes).toHaveLength(25);
  await older;
  // 400 ms is longer than the delay of 300 ms, so the older response has had time to arrive and do
  // damage.
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect(getIds()).toEqual(brakes);
  expect(getParts()).toMatchObject({ fetched: true, error: false });
});

test('storing the same query again sends a new request, although the first one still runs', async () => {
  // If the second dispatch joined the running request, it would end with this 500. The 25 parts
  // and two logged requests show that it doesn't.
  await backend.misbehave({ path: LIST, delayMs: 300, times: 1, status: 500 });
  void store.dispatch(setSearchParameters(BRAKES));
  await waitForRequest();
  await show(BRAKES);
  expect(getIds()).toHaveLength(25);
  expect(await backend.requests(LIST)).toHaveLength(2);
});

test('the next page is added to the list, and a failed page is requested again', async () => {
  await show(BRAKES);
  const firstPage = getIds();

  // Just one failure is set up, so the repeated request for page 2 succeeds.
  await backend.misbehave({ path: LIST, status: 500, times: 1 });
  await showNextPage();
  expect(getParts().error).toBe(true);
  expect(getIds()).toEqual(firstPage);

  await showNextPage();
  expect(getParts().error).toBe(false);
  expect(getIds().slice(0, 25)).toEqual(firstPage);
  // 50 distinct ids prove that the second page was appended without repeating a part of the first.
  expect(new Set(getIds()).size).toBe(50);
  const pages = (await getQueries(LIST)).map((query) => query['page[offset]']);
  // Page 2 appears twice because a failure doesn't advance `getNextPage`.
  expect(pages).toEqual(['1', '2', '2']);
});

test('an empty page is the last one, however many parts were announced', async () => {
  await show(BRAKES);
  // The response announces 900 parts but brings none, so the total falls back to the 25 already
  // loaded. That stops further paging.
  await backend.misbehave({ path: LIST, body: { items: null, list: { size: 900 } }, times: 1 });
  await showNextPage();
  expect(getParts()).toMatchObject({ total: 25, error: false });
});

test('car filters that aren’t above 0 are dropped', async () => {
  // Neither NaN nor 0 is greater than 0, so the line and the year go, while maker 1 stays.
  await show({ ...BRAKES, 'filter[carMaker]': 1, 'filter[modelLine]': NaN, 'filter[year]': 0 });
  expect(getParts().searchParameters).toEqual({
    ...BRAKES,
    'filter[carMaker]': 1,
    'page[limit]': 25,
    'page[offset]': 1,
    sort: 'new',
  });
});

describe('a search', () => {
  const searchFor = (searchQuery: string) => show({ searchQuery });
  const prompts = () => store.getState().searchPoints;

  beforeAll(() => remoteConfig.fetchAndActivate());
  // A search starts while the search sheet is open.
  beforeEach(() => store.dispatch(setSmartSearchVisibility(true)));

  test('sends the first 25 characters and the device’s id', async () => {
    jest.replaceProperty(deviceInfo, 'uniqueId', 'device-1');
    await searchFor('brake pad set for the front axle');
    const [request] = await backend.requests(SEARCH);
    expect(request?.headers).toMatchObject({ 'x-visitor-id': 'device-1' });
    // The cut is made by length and not by word: the 25th character falls inside "front".
    expect(await getQueries(SEARCH)).toEqual([
      expect.objectContaining({ searchQuery: 'brake pad set for the fro', sort: 'new' }),
    ]);
  });

  test.each([403, 429] as const)('refused with %i asks to sign in', async (status) => {
    await backend.misbehave({ path: SEARCH, status });
    expect((await searchFor('EK4508')).error).toMatchObject({ status });
    expect(getParts().error).toBe(true);
    // The prompt may appear after the response has been stored, so it needs a wait of its own.
    await waitFor(() => expect(prompts().signIn).toBe(true));
    expect(prompts().signInDescription).toContain('sign in');
  });

  test('refused with 422 offers points', async () => {
    await backend.misbehave({ path: SEARCH, status: 422 });
    await searchFor('EK4508');
    await waitFor(() => expect(prompts().recharge).toBe(true));
    expect(prompts().rechargeDescription).toContain('Buy points');
    // The prompt keeps its purchase callback in the store; calling it here takes the place of a
    // press on the button.
    prompts().rechargeOnPurchase();
    expect(recorder.calls('cleverTap', 'recordEvent')).toContainEqual([
      'subscribe',
      { source: 'pn_search' },
    ]);
  });

  test('that fails with 500 shows no prompt', async () => {
    await backend.misbehave({ path: SEARCH, status: 500 });
    await searchFor('EK4508');
    expect(getParts().error).toBe(true);
    expect(prompts()).toMatchObject({ signIn: false, recharge: false });
  });

  test('that finds nothing isn’t an error, also if the list of parts is null', async () => {
    // The null list must become an empty array, since readers of `items` call array methods on it.
    await backend.misbehave({ path: SEARCH, body: { items: null, list: { size: 0 } } });
    await searchFor('EK4508');
    expect(getParts()).toMatchObject({ items: [], total: 0, error: false });
  });

  test('that the shop refuses with 400 opens an empty catalogue', async () => {
    // Spy before searching: the navigation is a consequence of the refusal and would be missed
    // later.
    const push = jest.spyOn(navigationService, 'push');
    await searchFor('....');
    await waitFor(() => expect(push).toHaveBeenCalledWith('Catalog'));
    // Unlike the 500 above, a 400 counts as a finished search without results, hence `fetched`
    // without `error`.
    expect(getParts()).toMatchObject({ items: [], total: 0, error: false, fetched: true });
  });
});
