/*
 * Checks the page type, facets and filters that `getAggregationParams` puts in a request. A table
 * of cases compares the page type and the facets, which are written as one string of names in the
 * expected order. A separate test compares the whole result but asks of `type` just that it is an
 * array. The small queries below are spread into several cases, so a change to one can shift more
 * than one expectation.
 */
import type { SearchParameters } from '@/api/records/catalogue';
import { getAggregationParams } from './getAggregationParams';

const brand: SearchParameters = { 'filter[brand]': [4] };
const category: SearchParameters = { 'filter[category]': 7 };
const search: SearchParameters = { searchQuery: 'brake', ...brand };
const price: SearchParameters = { 'filter[price][to]': 900 };

const SWITCHES = 'fulfilledByTarvel freeDelivery';

// The first row passes `pageType: 'brand'` yet expects `category`, because a search query is
// looked at first. It expects `brand` twice, from the facet group and from the chosen filter,
// since duplicates are removed for the other kinds but not for a search.
test.each<[string, Parameters<typeof getAggregationParams>[0], string, string]>([
  [
    'a new search, with the chosen facet twice',
    { searchParams: search, pageType: 'brand', refresh: true, optimizeForCatalog: true },
    'category',
    `category ${SWITCHES} brand family origin price carMaker brand`,
  ],
  [
    'a refined search',
    { searchParams: search, optimizeForCatalog: true },
    'category',
    `category ${SWITCHES} brand`,
  ],
  [
    'a new brand page',
    { searchParams: brand, refresh: true },
    'brand',
    `category ${SWITCHES} family price carMaker brand`,
  ],
  [
    'a refined brand page',
    { searchParams: brand, optimizeForCatalog: true },
    'brand',
    `brand ${SWITCHES}`,
  ],
  [
    'a brand page for a complete car',
    {
      searchParams: category,
      selectedParams: { 'filter[modification]': 3 },
      pageType: 'brand',
      optimizeForCatalog: true,
      isModificationLink: true,
    },
    'brand',
    'category family price carMaker modification',
  ],
  [
    'damaged parts of a brand',
    { searchParams: { ...brand, 'filter[damaged]': 'true' }, optimizeForCatalog: true },
    'category',
    `category ${SWITCHES} brand`,
  ],
  [
    'the filter screen of a category',
    { searchParams: { ...category, ...brand, 'filter[modelLine]': 2, 'filter[oem]': [0] } },
    'category',
    'category brand family origin price carMaker modelLine modification',
  ],
  [
    'a category with subcategories',
    {
      searchParams: { ...category, ...price, 'filter[carMaker]': 1 },
      refresh: true,
      selectCategoryNotLast: true,
    },
    'category',
    'category carMaker modelLine',
  ],
])('the requested facets for %s', (_case, options, pageType, type) => {
  expect(getAggregationParams(options)).toMatchObject({ pageType, type: type.split(' ') });
});

test('`selectedParams` override the filters of the query', () => {
  const searchParams: SearchParameters = {
    ...category,
    ...price,
    'filter[carMaker]': 1,
    'filter[modelLine]': 2,
    'page[offset]': 3,
    sort: 'price',
  };
  const selectedParams = { 'filter[carMaker]': 5, 'filter[modelLine]': undefined };
  // `toEqual` ignores keys that are `undefined`, so the cleared model line needs no entry. The
  // offset and sort order are not copied at all.
  expect(getAggregationParams({ searchParams, selectedParams })).toEqual({
    ...category,
    ...price,
    'filter[carMaker]': 5,
    'filter[brand]': [],
    'filter[family]': [],
    'filter[oem]': [],
    pageType: 'category',
    type: expect.any(Array),
  });
});
