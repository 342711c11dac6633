/*
 * Follows website links through `navigateByUrl` and checks what they leave in the store: search
 * parameters, parts, facets and the details of a car or brand. Some tests also check which
 * requests reached the test backend. Each test gets a new store with a fixed list of makers, since
 * paths name makers by slug and the expected maker ids come from that list. A link may be done
 * before the loads that it started, so tests of loaded data wait for the requests first.
 */
import { waitFor } from '@testing-library/react-native';
import { catalogApi } from '@/api/catalogApi';
import { navigateByUrl } from '@/api/navigateByUrl';
import type { SearchParameters } from '@/api/records/catalogue';
import { createStore } from '@/store/store';
import { receiveCarMakers } from '@/store/vehiclesSlice';
import { seedIds } from '../../../backend/seeds/seedIds';
import { backend } from '../../../test/backend';
import { waitForRequests } from '../../../test/waitForRequests';

/**
 * Replaced before each test. `follow` reads the variable when it is called and so uses the current
 * store.
 */
let store = createStore();

async function follow(path: string) {
  await store.dispatch(navigateByUrl({ url: `https://tarvel.example${path}` }));
}

/**
 * The order matters, as ids count up from 51: maruti_suzuki is 51, tata_commercial 52, tata 53,
 * mahindra 54 and rolls-royce 55. Two slugs begin with "tata", which puts the search by a name's
 * beginning to the test.
 */
const slugs = ['maruti_suzuki', 'tata_commercial', 'tata', 'mahindra', 'rolls-royce'];
const carMakers = slugs.map((slug, index) => ({ id: 51 + index, name: slug, slug }));

// The makers must be in the store before a link is followed: the readers of the path need them to
// tell where a maker's name ends.
beforeEach(async () => {
  // Otherwise the tests that expect no requests would see those of earlier tests.
  await backend.forgetRequests();
  store = createStore();
  store.dispatch(receiveCarMakers({ carMakers, carMakers_vin: [] }));
});

// Lets running loads finish, so that they don't reach into the next test.
afterEach(() => waitForRequests(store));

// Pairs a path with the filters expected beyond those of a plain first page. The path wins over
// the query: brand 3 replaces `filter[brand]=8`. Invalid numbers stay as NaN, so "7,x" gives [7,
// NaN], while a flag of 2 is dropped. Of a repeated `year` the last one counts. A model line
// brings its maker along under "/catalog/" but not under "/damaged_parts/", because `readCar`
// looks the maker up and `getSearchParam` doesn't.
test.each<[string, SearchParameters]>([
  [
    '/catalog/?filter[brand]=12,15&filter[family]=7,x&filter[oem]=1',
    { 'filter[brand]': [12, 15], 'filter[family]': [7, NaN], 'filter[oem]': [1] },
  ],
  [
    '/catalog/5-brakes/?filter[freeDelivery]=2&filter[fulfilledByTarvel]=1&year=2014&year=2015',
    { 'filter[category]': 5, 'filter[fulfilledByTarvel]': 1, 'filter[year]': 2015 },
  ],
  [
    '/damaged_parts/?filter[priceRange]=500-2000&price-order=-price',
    {
      'filter[damaged]': 'true',
      'filter[price][from]': 500,
      'filter[price][to]': 2000,
      sort: '-price',
    },
  ],
  [
    '/best_offers/?filter[priceRange]=500&price-order=cheap',
    {
      'filter[bestOffer]': 'true',
      'filter[price][from]': 500,
      'filter[price][to]': NaN,
      sort: 'new',
    },
  ],
  ['/catalog/5-brakes/page-3/', { 'filter[category]': 5 }],
  ['/catalog/5-brakes/0/', { 'filter[category]': 5 }],
  ['/catalog/5-brakes/m54-mahindra/', { 'filter[category]': 5, 'filter[carMaker]': 54 }],
  [
    '/catalog/5-brakes/m9-mahindra-bolero/',
    { 'filter[category]': 5, 'filter[carMaker]': 54, 'filter[modelLine]': 9 },
  ],
  [
    '/catalog/5-brakes/12-maruti_suzuki_swift-vxi/',
    { 'filter[category]': 5, 'filter[carMaker]': 51, 'filter[modification]': 12 },
  ],
  [
    '/catalog/5-brakes/12-tata_commercial_ace-ht/',
    { 'filter[category]': 5, 'filter[carMaker]': 52, 'filter[modification]': 12 },
  ],
  [
    '/catalog/5-brakes/12-tata_nexon-xz/',
    { 'filter[category]': 5, 'filter[carMaker]': 53, 'filter[modification]': 12 },
  ],
  [
    '/brands/3-brakora/5-brakes/12-tata_nexon-xz/9-extra/?filter[brand]=8',
    {
      'filter[brand]': [3],
      'filter[category]': 5,
      'filter[carMaker]': 53,
      'filter[modification]': 12,
    },
  ],
  ['/brands/3-brakora/m54-mahindra/', { 'filter[brand]': [3], 'filter[carMaker]': 54 }],
  [
    '/damaged_parts/5-brakes/m9-mahindra-bolero/',
    { 'filter[damaged]': 'true', 'filter[category]': 5, 'filter[modelLine]': 9 },
  ],
  ['/catalog/5-brakes/m55-rolls-royce/', { 'filter[category]': 5, 'filter[carMaker]': 55 }],
  ['/catalog/5-brakes/m51-maruti-suzuki/', { 'filter[category]': 5, 'filter[carMaker]': 51 }],
  ['/best_offers/m52-tata-commercial/', { 'filter[bestOffer]': 'true', 'filter[carMaker]': 52 }],
  [
    '/catalog/5-brakes/m9-tata-nexon/',
    { 'filter[category]': 5, 'filter[carMaker]': 53, 'filter[modelLine]': 9 },
  ],
  [
    '/catalog/5-brakes/m9-mahindra-kuv-100/',
    { 'filter[category]': 5, 'filter[carMaker]': 54, 'filter[modelLine]': 9 },
  ],
  [
    '/catalog/5-brakes/m9-rolls-royce-ghost/',
    { 'filter[category]': 5, 'filter[carMaker]': 55, 'filter[modelLine]': 9 },
  ],
  [
    '/brands/3-rolls-royce/12-rolls-royce_ghost-v12/',
    { 'filter[brand]': [3], 'filter[carMaker]': 55, 'filter[modification]': 12 },
  ],
  ['/brands/3-auto-parts/5-oil-filter/', { 'filter[brand]': [3], 'filter[category]': 5 }],
  ['/best_offers/', { 'filter[bestOffer]': 'true' }],
  ['/catalog/brake-pads/', {}],
  [
    '/vehicles/mahindra-54/bolero-9/?year=2015',
    { 'filter[carMaker]': 54, 'filter[modelLine]': 9, 'filter[year]': 2015 },
  ],
  ['/vehicles/rolls-royce-55/', { 'filter[carMaker]': 55 }],
])('%s sets the catalogue’s search parameters', async (path, filters) => {
  await follow(path);
  const firstPage = { 'page[limit]': 25, 'page[offset]': 1, sort: 'new' };
  // A row's own `sort` replaces 'new', as the filters are spread last. An unexpected extra filter
  // fails the comparison.
  expect(store.getState().parts.searchParameters).toEqual({ ...firstPage, ...filters });
});

// None of these starts a search: the first three name nothing to search by, "best-offers" leads
// home, and a kit opens the service kits.
test.each([
  '/catalog/',
  '/brands/',
  '/vehicles/',
  '/vehicles/kia-7/best-offers/',
  '/vehicles/kia-7/seltos-8/htx-9/oem_kit/',
])('%s changes nothing in the catalogue', async (path) => {
  const { parts, vehicles } = store.getState();
  await follow(path);
  // Compares these two slices alone, so a link may still change others.
  expect(store.getState()).toMatchObject({ parts, vehicles });
  expect(await backend.requests('/catalog/')).toEqual([]);
});

const { categories, modelLines, modifications } = seedIds;

test('a category for a car loads its parts, its facets and the car, which the next link clears', async () => {
  // "maruti" is enough to find the maker, as the slug 'maruti_suzuki' begins with it.
  await follow(`/catalog/${categories.lowest}-oil_filter/${modifications.swift}-maruti_swift-x/`);
  // The parts arrive after the link is done, so poll for them and then wait for the other loads.
  await waitFor(() => expect(store.getState().parts.items.length).toBeGreaterThan(0));
  await waitForRequests(store);
  const { parts, vehicles } = store.getState();
  expect(vehicles.modificationInfo?.id).toBe(modifications.swift);
  expect(parts.categoryInfo?.id).toBe(categories.lowest);
  expect(parts.aggregation).toHaveProperty('category');

  // The same category without a car: the car of the previous link must not linger.
  await follow(`/catalog/${categories.lowest}-oil_filter/`);
  expect(store.getState().vehicles.modificationInfo).toBeNull();
});

test('a link that opens the app loads its parts once it is followed, not before', async () => {
  const url = 'https://tarvel.example/best_offers/';
  // With `initial` the link is stored as `initialUrl` and not followed yet.
  await store.dispatch(navigateByUrl({ url, initial: true }));
  await waitForRequests(store);
  expect(await backend.requests('/catalog/')).toEqual([]);
  expect(store.getState().core.initialUrl).toBe(url);
});

test('a category without a car loads facets only', async () => {
  await follow(`/catalog/${categories.top}-brake_system/`);
  await waitForRequests(store);
  expect(store.getState().parts.aggregation).toHaveProperty('category');
  // `openCategory` passes a false `loadParts` when the path has no car, so the list of parts isn't
  // requested.
  expect(await backend.requests('/catalog/part/list')).toEqual([]);
});

test('a car’s model line is loaded', async () => {
  // Under "/vehicles/" the id comes after the name, the reverse of "/catalog/".
  await follow(`/vehicles/maruti_suzuki-51/swift-${modelLines.swift}/`);
  await waitForRequests(store);
  expect(store.getState().vehicles.modelLineInfo?.name).toBe('Swift');
});

test('a model line that fails to load shows no alert above its parts', async () => {
  // Just the request for the model line fails. The search by its id doesn't depend on that answer.
  await backend.misbehave({ path: '/vehicle/model-line/', status: 500 });
  await follow(`/vehicles/maruti_suzuki-51/swift-${modelLines.swift}/`);
  await waitForRequests(store);
  expect(store.getState().parts.items.length).toBeGreaterThan(0);
  expect(store.getState().alert.alertState).toBe(false);
});

test('a brand is loaded and offers the choice of a car', async () => {
  // Takes the first brand that the backend offers, so that id and name belong together.
  const brandList = store.dispatch(catalogApi.endpoints.getBrands.initiate());
  const [brand] = (await brandList).data?.items ?? [];
  await follow(`/brands/${brand?.id}-${brand?.name}/`);
  await waitForRequests(store);
  const { parts, catalog } = store.getState();
  expect(parts.brandInfo?.name).toBe(brand?.name);
  expect(parts.pageType).toBe('brand');
  expect(catalog.shouldShowSelectCarModal).toBe(true);
});
