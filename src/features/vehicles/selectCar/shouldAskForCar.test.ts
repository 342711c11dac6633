/*
 * Checks the decision to ask for a car against one state in which the answer is yes. Each row of
 * the table changes a single part of that state and expects no, so a failing row points to the
 * condition that broke. The last test guards how category paths are compared.
 */
import type { FacetCategory } from '@/api/records/catalogue';
import type { CategoryInfo } from '@/api/records/parts';
import { initialState, type PartsState } from '@/store/partsReducer';
import { shouldAskForCar } from './shouldAskForCar';

/**
 * The id is the last step of the path: '1.5.9' gives id 9 below 5, which is below 1.
 */
const category = (path: string) => ({ id: Number(path.split('.').at(-1)), path }) as FacetCategory;
const info: CategoryInfo = { id: 9, name: 'Oil Filter', slug: 'oil-filter' };

/** The state with the parts of category 9, which is a leaf. */
const parts: PartsState = {
  ...initialState,
  total: 2,
  searchParameters: { 'filter[category]': 9 },
  categoryInfo: info,
  aggregation: { category: [category('1'), category('1.5'), category('1.5.9')] },
};

test('the customer is asked for a car in a leaf category', () => {
  expect(shouldAskForCar(parts)).toBe(true);
});

/**
 * Keeps category 9 next to the added filter. The rows are spread over the state one level deep, so
 * a bare `searchParameters` would drop the category, and the answer would be no for the wrong
 * reason.
 */
const search = (more: PartsState['searchParameters']) => ({
  searchParameters: { ...parts.searchParameters, ...more },
});

test.each<[string, Partial<PartsState>]>([
  ['one part is left', { total: 1 }],
  ['the parts are loading', { isFetching: true }],
  ['the facets are loading', { aggregationFetching: true }],
  ['the category’s details are loading', { categoryInfoFetching: true }],
  ['the category’s details are unknown', { categoryInfo: null }],
  ['the category’s parts fit every car', { categoryInfo: { ...info, isCarNotRequired: true } }],
  [
    'the category redirects to another site',
    { categoryInfo: { ...info, custom_redirect: { url: 'https://cameras.example', name: '' } } },
  ],
  ['there is no category', { searchParameters: { 'filter[brand]': [4] } }],
  ['the category has subcategories', { searchParameters: { 'filter[category]': 5 } }],
  ['no categories are known', { aggregation: null }],
  ['a text is searched for', search({ searchQuery: 'filter' })],
  ['a car maker is chosen', search({ 'filter[carMaker]': 3 })],
  ['a model line is chosen', search({ 'filter[modelLine]': 3 })],
  ['a car is chosen', search({ 'filter[modification]': 3 })],
])('the customer isn’t asked while %s', (_case, change) => {
  expect(shouldAskForCar({ ...parts, ...change })).toBe(false);
});

// The path '1.99.5' begins with the characters '1.9', so a plain prefix comparison would give
// category 9 a child that it doesn't have.
test('a subcategory of category 99 isn’t taken for one of category 9', () => {
  const aggregation = { category: [category('1.9'), category('1.99.5')] };
  expect(shouldAskForCar({ ...parts, aggregation })).toBe(true);
});
