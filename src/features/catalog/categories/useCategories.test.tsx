/*
 * Renders the category screen against a test backend in which two categories name each other as
 * replacement, and checks that the screen settles on a grid instead of following them in circles.
 */
import { act, screen } from '@testing-library/react-native';
import { createStore } from '@/store/store';
import { seedIds } from '../../../../backend/seeds/seedIds';
import { backend } from '../../../../test/backend';
import { renderScreen } from '../../../../test/renderScreen';
import { waitForRequests } from '../../../../test/waitForRequests';
import { CatalogPageCategories } from '../CatalogPageCategories';
import { prepareCatalogue } from '../prepareCatalogue';

const { top, group } = seedIds.categories;

test('two categories that replace each other are each loaded once', async () => {
  const replace = (id: number, replacement: number) =>
    backend.misbehave({
      path: `/catalog/category/${id}`,
      body: { id, name: 'Brakes', slug: 'brakes', replacement_redirect: { id: replacement } },
    });
  // The chain runs from `top` to `group` and back to `top`; the tried ids in `useCategories` have
  // to break it.
  await replace(top, group);
  await replace(group, top);
  const store = createStore();
  store.dispatch(prepareCatalogue({ 'filter[category]': top }, { loadParts: false }));
  renderScreen(CatalogPageCategories, { name: 'CatalogCategories', store });

  expect(await screen.findByRole('link', { name: 'Front Brake Pad Set' })).toBeOnTheScreen();
  // Waits for open requests before counting, so that a late third one would be noticed.
  await act(() => waitForRequests(store));
  expect(await backend.requests('/catalog/category/')).toHaveLength(2);
});
