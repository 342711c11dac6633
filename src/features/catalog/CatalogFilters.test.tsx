import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { createStore } from '@/store/store';
import { seedIds } from '../../../backend/seeds/seedIds';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { waitForRequests } from '../../../test/waitForRequests';
import { CatalogFilters } from './CatalogFilters';
import { prepareCatalogue } from './prepareCatalogue';

const FACETS = '/catalog/aggregation/';

let store = createStore();
beforeEach(() => {
  store = createStore();
});
afterEach(() => act(() => waitForRequests(store)));

async function openCategory() {
  store.dispatch(prepareCatalogue({ 'filter[category]': seedIds.categories.lowest }));
  await waitForRequests(store);
}
const openFilters = () => renderScreen(CatalogFilters, { name: 'CatalogFilters', store });

test('a leaf category has all its filters, although its facets failed to load before', async () => {
  await backend.misbehave({ path: FACETS, status: 500, times: 1 });
  await openCategory();
  expect(store.getState().parts.aggregation).toBeNull();

  openFilters();
  expect(await screen.findByRole('tab', { name: 'BRAND' })).toBeOnTheScreen();
  expect(screen.getByRole('tab', { name: 'PRICE' })).toBeOnTheScreen();
});

test('facets that load again after a failure show a spinner, although the cache has them', async () => {
  await openCategory();
  openFilters();
  await screen.findByRole('tab', { name: 'BRAND' });
  await act(() => waitForRequests(store));
  screen.unmount();

  await backend.misbehave({ path: FACETS, status: 500, times: 1 });
  await openCategory();
  await backend.misbehave({ path: FACETS, isHeld: true });
  openFilters();
  expect(await screen.findByLabelText('Loading')).toBeOnTheScreen();
  await backend.behave();
  expect(await screen.findByRole('tab', { name: 'BRAND' })).toBeOnTheScreen();
});

test('an emptied price field doesn’t disable APPLY on the other tabs, but an invalid range does', async () => {
  await openCategory();
  openFilters();
  const choose = async (tab: string) =>
    userEvent.press(await screen.findByRole('tab', { name: tab }));
  const type = (...texts: string[]) =>
    texts.forEach((text) => fireEvent.changeText(screen.getByLabelText('Price to'), text));
  const apply = () => screen.getByRole('button', { name: 'APPLY' });
  await choose('PRICE');
  type('90', '9');
  await choose('BRAND');
  expect(apply()).toBeDisabled();
  await choose('PRICE');
  type('');
  await choose('BRAND');
  expect(apply()).toBeEnabled();
});
