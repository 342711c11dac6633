/*
 * Checks the links of categories in both directions: a link is built from a filled store, the
 * filters are cleared, and opening the link has to bring them back. A second test covers cars that
 * the store can't describe, where the link names the category alone.
 */
import { navigateByUrl } from '@/api/navigateByUrl';
import type { SearchParameters } from '@/api/records/catalogue';
import {
  applySearchParameters,
  getAggregationSuccess,
  getCategoryInfoSuccess,
} from '@/store/partsActions';
import { createStore } from '@/store/store';
import { receiveCarMakers, receiveModificationInfo } from '@/store/vehiclesSlice';
import { waitForRequests } from '../../../test/waitForRequests';
import { getCategoryUrl } from './getCategoryUrl';

const maker = { id: 54, name: 'Mahindra', slug: 'mahindra' };
const modelLine = { id: 9, name: 'Bolero', slug: 'bolero' };
/**
 * With this modification chosen the link ends in `12-mahindra_bolero-slx/`: the maker and the
 * model line come from `parent`, not from the filters.
 */
const modification = {
  id: 12,
  name: '2.5 D',
  slug: 'slx',
  date_start: '201101',
  attributes: [],
  parent: { car_maker: maker, model_line: modelLine, model: { id: 3, name: 'Bolero', image: '' } },
};

/**
 * With `isLoaded` false the store has the category and the makers, but no model lines and no
 * modification.
 */
function createCategoryStore(filters: SearchParameters, isLoaded = true) {
  const store = createStore();
  store.dispatch(applySearchParameters(filters, false));
  store.dispatch(getCategoryInfoSuccess({ id: 5, name: 'Brakes', slug: 'brakes' }));
  store.dispatch(receiveCarMakers({ carMakers: [maker], carMakers_vin: [] }));
  if (!isLoaded) return store;
  store.dispatch(getAggregationSuccess({ model_line: [modelLine] }));
  store.dispatch(receiveModificationInfo(modification));
  return store;
}

// The year case gives `m9-mahindra-bolero/?year=2015`, so the query has to survive the way back as
// well as the path.
test.each<[string, SearchParameters]>([
  ['no car', {}],
  ['a maker', { 'filter[carMaker]': 54 }],
  ['a model line', { 'filter[carMaker]': 54, 'filter[modelLine]': 9 }],
  ['a year', { 'filter[carMaker]': 54, 'filter[modelLine]': 9, 'filter[year]': 2015 }],
  ['a modification', { 'filter[carMaker]': 54, 'filter[modification]': 12 }],
])('the shared link of a category leads back to it, with %s chosen', async (_, filters) => {
  const store = createCategoryStore(filters);
  const url = getCategoryUrl(store.getState());
  // Without this the old filters would still be in the store, and the test would pass even if the
  // link carried none.
  store.dispatch(applySearchParameters({}, false));

  await store.dispatch(navigateByUrl({ url }));
  expect(store.getState().parts.searchParameters).toMatchObject({
    'filter[category]': 5,
    ...filters,
  });
  // Lets the requests that the navigation started finish inside this test.
  await waitForRequests(store);
});

test('the link leaves out a chosen car whose data isn’t in the store', () => {
  const getPath = (filters: SearchParameters) =>
    new URL(getCategoryUrl(createCategoryStore(filters, false).getState())).pathname;
  const path = '/catalog/5-brakes/';
  expect(getPath({ 'filter[carMaker]': 54, 'filter[modelLine]': 9, 'filter[year]': 2015 })).toBe(
    path,
  );
  expect(getPath({ 'filter[modification]': 12 })).toBe(path);
  expect(getPath({ 'filter[carMaker]': 99 })).toBe(path);
});
