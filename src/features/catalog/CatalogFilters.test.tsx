import { act, screen } from '@testing-library/react-native';
import { createStore } from '@/store/store';
import { landmarks } from '../../../backend/seeds/landmarks';
import { backend } from '../../../test/backend';
import { settle } from '../../../test/settle';
import { showScreen } from '../../../test/showScreen';
import { CatalogFilters } from './CatalogFilters';
import { prepareCatalogue } from './prepareCatalogue';

test('after facets that could not be loaded a last category has all its filters', async () => {
  const store = createStore();
  await backend.misbehave({ path: '/catalog/aggregation/', status: 500, times: 1 });
  store.dispatch(prepareCatalogue({ 'filter[category]': landmarks.categories.lowest }));
  await settle(store);
  expect(store.getState().parts.aggregation).toBeNull();

  showScreen(CatalogFilters, { name: 'CatalogFilters', store });
  expect(await screen.findByRole('tab', { name: 'BRAND' })).toBeOnTheScreen();
  expect(screen.getByRole('tab', { name: 'PRICE' })).toBeOnTheScreen();
  await act(() => settle(store));
});
