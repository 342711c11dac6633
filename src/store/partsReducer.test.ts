import type { PageType, SearchParameters } from '@/api/records/catalogue';
import type { PartListItem } from '@/api/records/parts';
import {
  applySearchParameters,
  clearSearchPage,
  receiveErrorPartsOnSearch,
  receiveParts,
  requestParts,
  resetPartsState,
} from './partsActions';
import { initialState, partsReducer, type PartsAction, type PartsState } from './partsReducer';

const partsAfter = (...actions: PartsAction[]): PartsState =>
  actions.reduce(partsReducer, initialState);

const page = (first: number, length = 25) =>
  Array.from({ length }, (_, index) => ({ id: first + index }) as PartListItem);

const firstPage = [
  applySearchParameters({ 'filter[category]': 7 }, false),
  clearSearchPage(),
  requestParts(),
  receiveParts(page(1), 60, '/brakes/'),
];

test('the next page is added to the list, and a new query starts over', () => {
  const nextPage = [applySearchParameters({ 'page[offset]': 2 }, true), requestParts()];
  const waiting = partsAfter(...firstPage, ...nextPage);
  expect(waiting).toMatchObject({ isFetching: true, total: 60, filter_url: '/brakes/' });
  expect(waiting.items).toEqual(page(1));
  expect(waiting.searchParameters).toEqual({
    'filter[category]': 7,
    'page[limit]': 25,
    'page[offset]': 2,
    sort: 'new',
  });

  const both = partsAfter(...firstPage, ...nextPage, receiveParts(page(26), 60));
  expect(both.items).toEqual(page(1, 50));

  const sorted = partsReducer(both, applySearchParameters({ sort: 'price' }, false));
  expect(sorted).toMatchObject({ items: [], total: 0, filter_url: '', fetched: false });
  expect(sorted.searchParameters).toEqual({ 'page[limit]': 25, 'page[offset]': 1, sort: 'price' });
});

test('a first page replaces the list', () => {
  const sorted = applySearchParameters({ sort: 'price', 'page[offset]': 1 }, true);
  expect(partsAfter(...firstPage, sorted, receiveParts(page(100), 60)).items).toEqual(page(100));
});

test('a refused search keeps the parts shown', () => {
  const refused = partsAfter(...firstPage, requestParts(), receiveErrorPartsOnSearch(429));
  expect(refused).toMatchObject({ items: page(1), isFetching: false, fetched: true, error: true });
});

test.each<[string, SearchParameters, PageType | undefined, PageType | undefined]>([
  ['one brand alone is a brand page', { 'filter[brand]': [4] }, undefined, 'brand'],
  ['two brands are a category page', { 'filter[brand]': [4, 5] }, undefined, 'category'],
  [
    'a brand in a category is a category page',
    { 'filter[brand]': [4], 'filter[category]': 7 },
    undefined,
    'category',
  ],
  [
    'a category requested as a brand page is a brand page',
    { 'filter[category]': 7 },
    'brand',
    'brand',
  ],
  ['damaged parts are a category page', { 'filter[damaged]': 'true' }, undefined, 'category'],
])('%s', (_case, parameters, requested, expected) => {
  const state = partsAfter(applySearchParameters(parameters, false, requested));
  expect(state.pageType).toBe(expected);
});

test('a brand’s page stays one through refinements until the state is reset', () => {
  const refined = [
    applySearchParameters({ 'filter[brand]': [4] }, false),
    applySearchParameters({ 'filter[category]': 7 }, true),
  ];
  expect(partsAfter(...refined).pageType).toBe('brand');
  expect(partsAfter(...refined, resetPartsState())).toEqual(initialState);
});
