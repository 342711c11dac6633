import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { getMainRoute, getNavigationState, push } from '@/api/navigationService';
import type { SearchParameters } from '@/api/records/catalogue';
import type { PartListReply } from '@/api/records/parts';
import { recorder } from '@/platform/recorder.web';
import { getProfileInfoSuccess } from '@/store/accountActions';
import { setSmartSearchVisibility } from '@/store/smartSearchActions';
import { createStore } from '@/store/store';
import { seedIds } from '../../../backend/seeds/seedIds';
import { backend } from '../../../test/backend';
import { getJson } from '../../../test/getJson';
import { renderScreen } from '../../../test/renderScreen';
import { sampleProfile } from '../../../test/samples';
import { waitForRequests } from '../../../test/waitForRequests';
import { CatalogPage } from './CatalogPage';
import { CatalogPageCategories } from './CatalogPageCategories';
import { prepareCatalogue } from './prepareCatalogue';
import { setSearchParameters } from './setSearchParameters';

// Both fit on one page, so that nothing loads while a test does something else.
const GLOW_PLUGS: SearchParameters = { 'filter[category]': 3337 };
const DATSUN: SearchParameters = { 'filter[brand]': [16] };

let store = createStore();
const shows = (count: number) => screen.findByText(`${count} results found`);
/** Waits for all requests, and returns how many of them were for the first page of a list. */
const countLists = () =>
  act(async () => {
    await waitForRequests(store);
    return (await backend.requests('page%5Boffset%5D=1')).length;
  });

function open(query: SearchParameters) {
  store.dispatch(prepareCatalogue(query));
  renderScreen(CatalogPage, { name: 'Catalog', store });
}

beforeEach(async () => {
  store = createStore();
  recorder.clear();
  await backend.forgetRequests();
});
afterEach(() => act(() => waitForRequests(store)));

test('the page loads the parts if the query was stored without loading them', async () => {
  store.dispatch(prepareCatalogue(GLOW_PLUGS, { loadParts: false }));
  renderScreen(CatalogPage, { name: 'Catalog', store });
  await shows(12);
  expect(await countLists()).toBe(1);
  expect(await backend.requests('/catalog/aggregation/')).toHaveLength(1);
});

test('the back button returns to the previous catalogue page, which restores its query', async () => {
  open(GLOW_PLUGS);
  await shows(12);
  act(() => {
    store.dispatch(prepareCatalogue(DATSUN));
    push('Catalog');
  });
  await shows(14);

  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  await shows(12);
  expect(store.getState().parts).toMatchObject({
    searchParameters: GLOW_PLUGS,
    pageType: 'category',
  });
});

test('after a search that opened no page, the catalogue restores its query', async () => {
  open(GLOW_PLUGS);
  await shows(12);
  act(() => void store.dispatch(setSmartSearchVisibility(true)));
  await act(
    async () => void (await store.dispatch(setSearchParameters({ searchQuery: 'EK4508' }))),
  );
  expect(store.getState().parts.searchParameters).toMatchObject({ searchQuery: 'EK4508' });
  expect(getMainRoute()?.name).toBe('Catalog');

  act(() => void store.dispatch(setSmartSearchVisibility(false)));
  await shows(12);
});

test('a single result opens its part, once', async () => {
  open({ searchQuery: 'EK4508' });
  await waitFor(() => expect(getMainRoute()?.name).toBe('Product'));
  expect(getMainRoute()?.params).toEqual({ partId: seedIds.parts.ofSearchExample });

  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  expect(await screen.findByText('1 results found for "EK4508"')).toBeOnTheScreen();
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(getNavigationState()?.routes).toHaveLength(1);
  expect(screen.queryByRole('button', { name: 'FILTERS' })).toBeNull();
});

test('the list is refetched when the customer’s PIN changes, as its prices depend on it', async () => {
  store.dispatch(getProfileInfoSuccess(sampleProfile));
  open(GLOW_PLUGS);
  await shows(12);
  act(() => void store.dispatch(getProfileInfoSuccess({ ...sampleProfile })));
  expect(await countLists()).toBe(1);

  const shipping = { ...sampleProfile.addresses?.shipping, pin: 560_025 };
  const moved = { ...sampleProfile, addresses: { shipping } };
  act(() => void store.dispatch(getProfileInfoSuccess(moved as typeof sampleProfile)));
  expect(await countLists()).toBe(2);
});

test('a search that finds nothing offers to name the car', async () => {
  const { withoutOemCatalogue } = seedIds.modifications;
  open({ searchQuery: 'glow plug', 'filter[modification]': withoutOemCatalogue });
  expect(
    await screen.findByText('No results found for "glow plug" (Maruti Suzuki 800 0.8)'),
  ).toBeOnTheScreen();
  expect(screen.getByText('Try to find required product by Car')).toBeOnTheScreen();
  expect(await screen.findByText('Find your car by Number Plate:')).toBeOnTheScreen();
});

test('a query without a car and a category doesn’t claim that the car has no parts', async () => {
  open({});
  expect(
    await screen.findByText(
      'Please update the search conditions or fill out the form to contact us',
    ),
  ).toBeOnTheScreen();
});

test('a first page that fails to load can be retried', async () => {
  await backend.misbehave({ path: '/catalog/part/list', status: 500, times: 1 });
  open(GLOW_PLUGS);
  await userEvent.press(await screen.findByRole('button', { name: 'TRY AGAIN' }));
  await shows(12);
});

test('a part that a new one has moved to the next page is listed once', async () => {
  const belts = { 'filter[category]': 3349 };
  const { items } = await getJson<PartListReply>('/catalog/part/list', {
    ...belts,
    'page[limit]': 50,
  });
  const secondPage = { items: items.slice(24), list: { size: 45 } };
  await backend.misbehave({ path: 'page%5Boffset%5D=2', body: secondPage });
  await backend.forgetRequests();
  open(belts);
  await shows(45);
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  await act(() => waitForRequests(store));
  expect(store.getState().parts.items).toEqual(items);
  // The new part is missing, but there is no third page.
  expect(await backend.requests('/catalog/part/list')).toHaveLength(2);
});

test('parts and facets with null fields are shown', async () => {
  const nulls = ['brand', 'family', 'labels', 'selfPickup', 'origin', 'price', 'category'];
  await backend.misbehave({ path: '/catalog/', nulls });
  open(GLOW_PLUGS);
  await shows(12);
  expect(await screen.findAllByText(/^P\/N/)).not.toHaveLength(0);
});

test.each([
  [503, 'Catalog'],
  [404, 'Home'],
  [410, 'Home'],
] as const)('a category whose look-up ends with %d leads to %s', async (status, name) => {
  // The body of an error doesn't always contain the status.
  await backend.misbehave({ path: '/catalog/category/', status, body: { detail: 'No' } });
  open(GLOW_PLUGS);
  await waitFor(() => expect(store.getState().parts.total).toBe(12));
  await act(() => waitForRequests(store));
  await waitFor(() => expect(getMainRoute()?.name).toBe(name));
});

test.each([
  ['Catalog', CatalogPage],
  ['CatalogCategories', CatalogPageCategories],
] as const)('%s returns to Home when the shop refuses all requests', async (name, Page) => {
  await backend.misbehave({ path: '/catalog/', status: 422 });
  store.dispatch(prepareCatalogue(GLOW_PLUGS));
  renderScreen(Page, { name, store });
  await waitFor(() => expect(getMainRoute()?.name).toBe('Home'));
});

test('a brand page drops a category that doesn’t exist', async () => {
  await backend.misbehave({ path: 'category%5D=99999', status: 404 });
  store.dispatch(
    prepareCatalogue({ ...DATSUN, 'filter[category]': 99_999 }, { pageType: 'brand' }),
  );
  renderScreen(CatalogPage, { name: 'Catalog', store });
  await shows(14);
});

test('a car without parts is widened to its model line, also if the list is opened twice', async () => {
  await backend.misbehave({ path: '/catalog/aggregation/', isHeld: true });
  const radiatorsFor800: SearchParameters = {
    'filter[category]': 3525,
    'filter[carMaker]': seedIds.carMakers.popular,
    'filter[year]': 1987,
    'filter[modification]': seedIds.modifications.withoutOemCatalogue,
  };
  store.dispatch(prepareCatalogue(radiatorsFor800));
  open(radiatorsFor800);
  await waitFor(() => expect(store.getState().parts.fetched).toBe(true));
  await backend.behave();
  await shows(1);
  expect(screen.getByText(/may not fit it/)).toBeOnTheScreen();
});

test('a car whose details fail to load stays in the query', async () => {
  const { swift, withoutOemCatalogue } = seedIds.modifications;
  await backend.misbehave({ path: '/vehicle/modification/', status: 503 });
  open({ ...GLOW_PLUGS, 'filter[modification]': swift });
  await shows(2);
  await act(() => waitForRequests(store));
  expect(store.getState().parts.searchParameters['filter[modification]']).toBe(swift);

  // Without the car's details an empty list can't be widened or explained, so it offers a retry.
  act(() => {
    store.dispatch(
      prepareCatalogue({ ...GLOW_PLUGS, 'filter[modification]': withoutOemCatalogue }),
    );
    push('Catalog');
  });
  const retry = await screen.findByRole('button', { name: 'TRY AGAIN' });
  await backend.behave();
  await userEvent.press(retry);
  expect(await screen.findByText(/there are no parts for this car/)).toBeOnTheScreen();
});

test('the exact car of a list is reported', async () => {
  open({ ...GLOW_PLUGS, 'filter[modification]': seedIds.modifications.swift });
  await shows(2);
  await waitFor(() =>
    expect(recorder.calls('cleverTap', 'recordEvent')).toContainEqual([
      expect.any(String),
      expect.objectContaining({ ModIdView: String(seedIds.modifications.swift) }),
    ]),
  );
});
