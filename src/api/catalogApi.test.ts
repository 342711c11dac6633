/*
 * Runs the catalogue endpoints against a test backend and checks what they leave in the store:
 * lists, facets, and the details of the query's car and category. Before each test the store is
 * replaced and the recorded requests are forgotten, so exact request lists can be compared. The
 * tests of overlapping requests delay some responses, start further requests meanwhile, and check
 * that the latest choice wins.
 */
import { waitFor } from '@testing-library/react-native';
import { recorder } from '@/platform/recorder.web';
import { applySearchParameters } from '@/store/partsActions';
import type { RootState } from '@/store/rootReducer';
import { createStore } from '@/store/store';
import { backend } from '../../test/backend';
import { waitForRequests } from '../../test/waitForRequests';
import { catalogApi } from './catalogApi';
import type { SearchParameters } from './records/catalogue';

const { endpoints } = catalogApi;
const FACETS = '/catalog/aggregation';
const CATEGORY_INFO = '/catalog/category/';

/**
 * Replaced before each test and also within some, so the helpers read this variable when they are
 * called. A reference kept from before would show the state of an old store.
 */
let store = createStore();
const state = (): RootState => store.getState();
const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Starts each request before the previous one has its response. */
async function loadOverlapping<Choice>(choices: Choice[], load: (choice: Choice) => unknown) {
  for (const choice of choices) {
    void load(choice);
    // Far shorter than the 100 ms by which the tests delay responses, so the previous request is
    // still open when the next one starts.
    await pause(10);
  }
  await waitForRequests(store);
}

/**
 * The recorded path needs a base to be parsed as a URL. Values come back as text, so a category
 * 3357 is compared as '3357'.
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

describe('lists for the screens', () => {
  test('categories are sorted, brands keep the order of the response', async () => {
    await store.dispatch(endpoints.getCategories.initiate());
    await store.dispatch(endpoints.getBrands.initiate());
    const { categories, brands } = state().catalog;
    // The categories have the sort numbers 1, 2, 3 and so on without gaps, so each must equal its
    // index plus one.
    expect(categories.map(({ sort }) => sort)).toEqual(categories.map((_, index) => index + 1));
    expect(brands.length).toBeGreaterThan(5);
    expect(state().catalog).toMatchObject({ categoriesLoading: false, brandsLoading: false });
  });

  test('a failed refetch keeps the list and shows an alert', async () => {
    await store.dispatch(endpoints.getCarMakers.initiate());
    const { carMakers } = state().vehicles;
    // This heading is there only if some maker is featured; otherwise the alphabetical heading
    // would have the id -1.
    expect(carMakers[0]).toEqual({ id: -1, name: 'Popular carmakers' });

    await backend.misbehave({ path: 'car-maker-list', status: 502, body: { detail: 'No makers' } });
    // RTK Query would answer from its cache without `forceRefetch`, and the 502 would never be
    // met.
    await store.dispatch(endpoints.getCarMakers.initiate(undefined, { forceRefetch: true }));
    expect(state().vehicles).toMatchObject({
      carMakers,
      carMakersError: true,
      carMakersStatus: 502,
    });
    expect(state().alert.alertMessage).toBe('No makers');
  });

  test('modifications that fail to load show a toast, not an alert', async () => {
    await backend.misbehave({
      path: 'modification-list',
      status: 500,
      body: { detail: 'No cars' },
    });
    await store.dispatch(endpoints.getModifications.initiate({ 'filter[modelLine]': 101 }));
    expect(state().alert).toMatchObject({
      alertState: false,
      timeoutAlertParams: { type: 'error', message: 'No cars' },
    });
    expect(state().vehicles.modificationsError).toBe(true);
  });
});

interface Choice {
  what: string;
  path: string;
  /**
   * The two must have different records, or a response stored for the wrong choice would go
   * unnoticed.
   */
  choices: [number, number];
  load: (choice: number) => unknown;
  /**
   * Returns the stored value and then its loading flag. The test relies on this order.
   */
  read: (state: RootState) => unknown;
}

test.each<Choice>([
  {
    what: 'list of model lines',
    path: '/catalog/vehicle/model-line-list',
    choices: [1, 2],
    load: (maker) =>
      store.dispatch(endpoints.getModelLines.initiate({ 'filter[carMaker]': maker })),
    read: ({ vehicles }) => [vehicles.modelLines, vehicles.modelLinesIsFetching],
  },
  {
    what: 'model line',
    path: '/catalog/vehicle/model-line/',
    choices: [101, 102],
    load: (id) => store.dispatch(endpoints.getModelLineInfo.initiate(id)),
    read: ({ vehicles }) => [vehicles.modelLineInfo, vehicles.modelLineInfoIsFetching],
  },
  {
    what: 'brand',
    path: '/catalog/brand/',
    choices: [1, 2],
    load: (id) => store.dispatch(endpoints.getBrandInfo.initiate(id)),
    read: ({ parts }) => [parts.brandInfo, parts.brandInfoFetching],
  },
])('the stored $what is that of the latest request', async ({ path, choices, load, read }) => {
  const [first, second] = choices;
  await load(first);
  const expected = read(state());
  // `expect.anything()` matches neither null nor undefined, so the final comparison can't pass
  // with two empty states.
  expect(expected).toEqual([expect.anything(), false]);
  // The old store already holds the expected state, so the race has to start from a new one.
  store = createStore();
  // The loads start at about 0, 10 and 20 ms, so the delayed responses arrive when the last choice
  // has already been made.
  await backend.misbehave({ path, delayMs: 100, times: 2 });
  // Ends with the first choice again, so the response for the second one belongs to an outdated
  // choice and must not stay in the store.
  await loadOverlapping([first, second, first], load);
  expect(read(state())).toEqual(expected);
  // A request that was overtaken must not be reported to the customer as a failure.
  expect(state().alert.alertState).toBe(false);
});

describe('facets', () => {
  const load = (params: SearchParameters, merge?: boolean) =>
    store.dispatch(endpoints.getAggregationParts.initiate({ params, merge }));
  // The two queries differ only in their category, so the stored facets tell whose response was
  // kept.
  const brakes: SearchParameters = { 'filter[category]': 3357, type: ['category', 'brand'] };
  const engine: SearchParameters = { 'filter[category]': 3327, type: ['category', 'brand'] };

  test('are those of the latest request', async () => {
    await load(brakes);
    const { aggregation } = state().parts;
    store = createStore();
    await backend.misbehave({ path: FACETS, delayMs: 100, times: 2 });
    await loadOverlapping([brakes, engine, brakes], load);
    expect(state().parts).toMatchObject({ aggregation, aggregationFetching: false });
  });

  test('are merged into the stored ones, without brands that have no parts', async () => {
    await load(brakes);
    const { category } = state().parts.aggregation ?? {};
    const brand = [
      { id: 1, name: 'Brakora', quantity: 2 },
      { id: 2, name: 'Stopwell', quantity: 0 },
    ];
    // This response has no `category` facet, so the stored one can only come from the first load.
    // Stopwell is dropped for its quantity of 0, which leaves the first brand.
    await backend.misbehave({ path: FACETS, body: { brand }, times: 1 });
    await load(brakes, true);
    expect(state().parts.aggregation).toEqual({ category, brand: brand.slice(0, 1) });
  });

  test('keep the years while one of them is chosen', async () => {
    const car: SearchParameters = { 'filter[modelLine]': 101, type: ['modification'] };
    await load(car);
    const { year, modification } = state().parts.aggregation ?? {};
    // With a single year, the kept years would look the same as those computed from the cars of
    // the chosen year.
    expect(year?.length).toBeGreaterThan(1);
    // `name` is composed with slashes, as in "1.2/Petrol/BS IV", while `modification_name` keeps
    // the name that the backend gave.
    expect(modification?.[0]).toMatchObject({
      name: expect.stringContaining('/'),
      modification_name: expect.not.stringContaining('/'),
    });
    await load({ ...car, 'filter[year]': year?.[0]?.id });
    expect(state().parts.aggregation?.year).toEqual(year);
  });

  test('stay when others fail to load', async () => {
    await load(brakes);
    const { aggregation } = state().parts;
    await backend.misbehave({ path: FACETS, status: 500, body: { detail: 'No facets' } });
    // Asks for another category, so the facets that stay are those of the last request that
    // succeeded.
    await load(engine);
    expect(state().parts).toMatchObject({
      aggregation,
      aggregationFetching: false,
      aggregationError: { detail: 'No facets' },
    });
  });

  test('are not requested without a filter', async () => {
    // `isSearchable` doesn't look at the price, and an empty list counts as unset, so this query
    // narrows nothing.
    expect((await load({ 'filter[price][to]': 900, 'filter[brand]': [] })).data).toBeNull();
    expect(await backend.requests(FACETS)).toEqual([]);
  });

  test('for a picker don’t change those of the catalogue', async () => {
    const params: SearchParameters = { ...brakes, type: ['modelLine', 'carMaker'] };
    const { data } = await store.dispatch(endpoints.getAggregation.initiate({ params }));
    const names = data?.model_line?.map(({ name }) => name) ?? [];
    // The check of the order below would mean little for a list of one or two names.
    expect(names.length).toBeGreaterThan(10);
    expect(names).toEqual([...names].sort((a, b) => a.localeCompare(b)));
    // The result goes only to the caller; the catalogue's own facets were never loaded here.
    expect(state().parts.aggregation).toBeNull();
    expect(await getQueries(FACETS)).toEqual([
      { 'filter[category]': '3357', type: 'modelLine,carMaker' },
    ]);
  });

  test('of a search are requested with its trimmed text', async () => {
    await load({ searchQuery: '  brake pad set for the front axle', type: ['brand', 'price'] });
    // The two leading spaces go before the text is cut to 25 characters. If it were cut first, it
    // would end in "the f" instead of "the fro".
    expect(await getQueries(`${FACETS}/search`)).toEqual([
      { searchQuery: 'brake pad set for the fro', type: 'brand,price', pageType: 'category' },
    ]);
  });
});

describe('the details of the query’s car and category', () => {
  /** Stores a query without asking for its parts. */
  async function choose(query: SearchParameters) {
    store.dispatch(applySearchParameters(query, false));
    // With `false`, `requestPartList` starts loading the details and returns before it asks for
    // the list. The argument is the same each time, so only `forceRefetch` makes it run again. It
    // doesn't wait for the details: call `settled` before reading them.
    await store.dispatch(endpoints.getPartList.initiate(false, { forceRefetch: true }));
  }
  const settled = () =>
    waitFor(() => {
      expect(state().parts.categoryInfoFetching).toBe(false);
      expect(state().vehicles.modificationInfoIsFetching).toBe(false);
    });

  const brakes = { 'filter[category]': 3357 };
  const car = { 'filter[carMaker]': 1, 'filter[modelLine]': 101, 'filter[modification]': 20_001 };

  test('are refetched only for another category or car', async () => {
    await choose({ ...brakes, 'filter[carMaker]': 1 });
    await settled();
    expect(state().parts.categoryInfo).toMatchObject({ id: 3357, carMaker: 1 });
    await choose({ ...brakes, ...car });
    await settled();
    expect(state().parts.categoryInfo).toMatchObject({ id: 3357, modification: 20_001 });
    expect(state().vehicles.modificationInfo?.id).toBe(20_001);
    // Another sort order makes a new query object, but its car and category are those in the
    // store, so nothing is requested.
    await choose({ ...brakes, ...car, sort: 'price' });
    await settled();
    // The second request names only the modification, although the query also has a maker and a
    // model line.
    expect(await getQueries(CATEGORY_INFO)).toEqual([
      { 'vehicle[carMaker]': '1' },
      { 'vehicle[modification]': '20001' },
    ]);
    expect(await backend.requests('/modification/')).toHaveLength(1);
  });

  test('stop loading even if the query has no car any more', async () => {
    await backend.misbehave({ path: '/modification/', delayMs: 100, times: 1 });
    await choose({ ...brakes, ...car });
    // Now no modification is wanted. `loadCar` then goes by the loading flag, so the late response
    // is still taken and ends the loading.
    await choose(brakes);
    // Shows that the car's request is still open; otherwise `settled` would prove nothing.
    expect(state().vehicles.modificationInfoIsFetching).toBe(true);
    await settled();
  });

  test('are those of the latest query', async () => {
    // Only the first request of each kind is slow, so the details for 20001 arrive after those for
    // 20002.
    await backend.misbehave({ path: CATEGORY_INFO, delayMs: 100, times: 1 });
    await backend.misbehave({ path: '/modification/', delayMs: 100, times: 1 });
    await choose({ ...brakes, ...car });
    await choose({ ...brakes, ...car, 'filter[modification]': 20_002 });
    await settled();
    // The loading flags may already be down when the second responses are in. This leaves time for
    // the delayed first ones, which could overwrite the details.
    await pause(150);
    expect(state().parts.categoryInfo).toMatchObject({ modification: 20_002 });
    expect(state().vehicles.modificationInfo?.id).toBe(20_002);
  });
});
