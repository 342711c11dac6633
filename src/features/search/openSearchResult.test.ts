/*
 * Dispatches a search result for cars known in varying detail and compares the search parameters
 * in the store with the expected filters. The last rows show that a year without a model line is
 * dropped and that an empty query adds no car filter.
 */
import type { SearchParameters } from '@/api/records/catalogue';
import type { LookwellResult } from '@/api/records/lookwell';
import { createStore } from '@/store/store';
import { waitForRequests } from '../../../test/waitForRequests';
import { openSearchResult } from './openSearchResult';

const maker = { 'filter[carMaker]': 1 };
const line = { ...maker, 'filter[modelLine]': 104 };

test.each<[LookwellResult['query'], SearchParameters]>([
  [
    { brand: 1, line: 104, year: 2012, vehicle: 20_032 },
    { ...line, 'filter[year]': 2012, 'filter[modification]': 20_032 },
  ],
  [{ vehicle: 20_032 }, { 'filter[modification]': 20_032 }],
  [
    { brand: 1, line: 104, year: 2012 },
    { ...line, 'filter[year]': 2012 },
  ],
  [{ brand: 1, year: 2012 }, maker],
  [{}, {}],
])('a result for the car %j sets the filters %j', async (car, filters) => {
  const store = createStore();
  store.dispatch(
    openSearchResult({ query: { category: 3525, ...car }, result: { answer: '/x/' } }),
  );
  const { searchParameters } = store.getState().parts;
  const list = { sort: 'new', 'page[limit]': 25, 'page[offset]': 1 };
  // The comparison covers the whole object, so an extra filter fails the test, though `toEqual`
  // ignores keys that are undefined. It runs before the wait, so the dispatch must set the filters
  // synchronously.
  expect(searchParameters).toEqual({ 'filter[category]': 3525, ...filters, ...list });
  await waitForRequests(store);
});
