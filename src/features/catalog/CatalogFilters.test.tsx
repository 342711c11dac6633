import { act, screen } from '@testing-library/react-native';
import { createStore } from '@/store/store';
import { seedIds } from '../../../backend/seeds/seedIds';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { waitForRequests } from '../../../test/waitForRequests';
import { CatalogFilters } from './CatalogFilters';
import { prepareCatalogue } from './prepareCatalogue';

test('a leaf category has all its filters, although its facets failed to load before', async () => {
  const store = createStore();
  await backend.misbehave({ path: '/catalog/aggregation/', status: 500, times: 1 });
  store.dispatch(prepareCatalogue({ 'filter[category]': seedIds.categories.lowest }));
  await waitForRequests(store);
  expect(store.getState().parts.aggregation).toBeNull();

  renderScreen(CatalogFilters, { name: 'CatalogFilters', store });
  expect(await screen.findByRole('tab', { name: 'BRAND' })).toBeOnTheScreen();
  expect(screen.getByRole('tab', { name: 'PRICE' })).toBeOnTheScreen();
  await act(() => waitForRequests(store));
});
