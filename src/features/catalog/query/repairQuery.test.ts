import type { SearchParameters } from '@/api/records/catalogue';
import type { CategoryInfo, PartListItem } from '@/api/records/parts';
import type { ModificationInfo } from '@/api/records/vehicles';
import { initialState, type PartsState } from '@/store/partsReducer';
import { repairQuery } from './repairQuery';

const car = { id: 9, parent: { car_maker: { id: 1 }, model_line: { id: 5 } } } as ModificationInfo;
/**
 * A non-empty `vostrina_categories` keeps an exact car in the query even though no parts are
 * listed for it.
 */
const carOfOemCatalogue = { ...car, vostrina_categories: [{ name: 'Engine', url: '' }] };
const model_line = [{ id: 5, name: 'Nexon', slug: 'nexon' }];
/**
 * As `categoryInfoError`, this must count as permanent, or the last case would go on to the car
 * filters instead of dropping the category. As `aggregationError`, it matters only that it is set.
 */
const failure = { name: 'NotFound', detail: '', status: 410 };
const category = { 'filter[category]': 3 };
const maker = { ...category, 'filter[carMaker]': 1 };
const line = { ...maker, 'filter[modelLine]': 5 };
/**
 * Each query extends the one before, so a widened result has a name too: `exact` without its year
 * and modification is `line`.
 */
const exact = { ...line, 'filter[year]': 1987, 'filter[modification]': 9 };

interface Case {
  query: SearchParameters;
  parts?: Partial<PartsState>;
  car?: ModificationInfo;
  triedIds?: number[];
  /**
   * Left out if the query should stay as it is: it then defaults to `query`.
   */
  repaired?: SearchParameters;
  insteadFor?: string;
}

test.each<[string, Case]>([
  ['a car with parts stays in the query', { query: maker, parts: { items: [{} as PartListItem] } }],
  [
    'an exact car without parts is widened to its model line',
    { query: exact, car, repaired: line, insteadFor: 'other cars' },
  ],
  [
    'an exact car stays if its model line isn’t in the facets',
    { query: exact, car, parts: { aggregation: {} } },
  ],
  [
    'an exact car stays if the facets failed to load',
    { query: exact, car, parts: { aggregationError: failure } },
  ],
  ['an exact car in the OEM catalogue stays', { query: exact, car: carOfOemCatalogue }],
  [
    'a maker that doesn’t match the exact car is corrected first',
    { query: { ...exact, 'filter[carMaker]': 2 }, car: carOfOemCatalogue, repaired: exact },
  ],
  [
    'a car that doesn’t exist is dropped',
    { query: exact, repaired: category, insteadFor: 'other cars' },
  ],
  [
    'a model line without parts is dropped',
    { query: line, repaired: category, insteadFor: 'other cars' },
  ],
  ['a car maker stays if it is the only filter', { query: { 'filter[carMaker]': 1 } }],
  [
    'the car is dropped if the category fits every car',
    {
      query: exact,
      car: carOfOemCatalogue,
      parts: { categoryInfo: { id: 3, isCarNotRequired: true } as CategoryInfo },
      repaired: category,
      insteadFor: 'every car',
    },
  ],
  [
    'a replaced category is followed, and the car stays',
    {
      query: exact,
      car,
      parts: { categoryInfo: { id: 3, replacement_redirect: { id: 4 } } as CategoryInfo },
      repaired: { ...exact, 'filter[category]': 4 },
    },
  ],
  [
    'a replacement that was tried before isn’t followed',
    {
      query: exact,
      car,
      parts: { categoryInfo: { id: 3, replacement_redirect: { id: 4 } } as CategoryInfo },
      triedIds: [4],
      repaired: line,
      insteadFor: 'other cars',
    },
  ],
  [
    'a category whose replacement is null stays',
    {
      query: maker,
      parts: {
        categoryInfo: { id: 3, replacement_redirect: { id: null } } as CategoryInfo,
        items: [{} as PartListItem],
      },
    },
  ],
  [
    'a category that doesn’t exist is dropped, and the car stays',
    {
      query: { ...maker, 'filter[brand]': [7] },
      parts: { categoryInfoError: failure },
      repaired: { 'filter[carMaker]': 1, 'filter[brand]': [7] },
    },
  ],
])(
  '%s',
  (_, { query, parts, car: queryCar = null, triedIds = [], repaired = query, insteadFor }) => {
    const state = {
      ...initialState,
      aggregation: { model_line },
      searchParameters: query,
      ...parts,
    };
    // `toEqual` treats an undefined `insteadFor` like a missing one, so repairs that don't set it
    // match as well.
    expect(repairQuery(state, queryCar, triedIds)).toEqual({ query: repaired, insteadFor });
  },
);
