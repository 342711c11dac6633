import type { SearchParameters } from '@/api/records/catalogue';
import type { CategoryInfo, PartListItem } from '@/api/records/parts';
import type { ModificationInfo } from '@/api/records/vehicles';
import { initialState, type PartsState } from '@/store/partsReducer';
import { repairQuery } from './repairQuery';

const car = { id: 9, parent: { car_maker: { id: 1 }, model_line: { id: 5 } } } as ModificationInfo;
const carOfOemCatalogue = { ...car, vostrina_categories: [{ name: 'Engine', url: '' }] };
const model_line = [{ id: 5, name: 'Nexon', slug: 'nexon' }];
const failure = { name: 'NotFound', detail: '', status: 410 };
const category = { 'filter[category]': 3 };
const maker = { ...category, 'filter[carMaker]': 1 };
const line = { ...maker, 'filter[modelLine]': 5 };
const exact = { ...line, 'filter[year]': 1987, 'filter[modification]': 9 };

interface Case {
  query: SearchParameters;
  parts?: Partial<PartsState>;
  car?: ModificationInfo;
  triedIds?: number[];
  repaired?: SearchParameters;
  insteadFor?: string;
}

test.each<[string, Case]>([
  [
    'a car that there are parts for stays',
    { query: maker, parts: { items: [{} as PartListItem] } },
  ],
  [
    'an exact car without parts gives way to its model line',
    { query: exact, car, repaired: line, insteadFor: 'other cars' },
  ],
  ['but not where the facets don’t offer that', { query: exact, car, parts: { aggregation: {} } }],
  [
    'nor where they are those of another query',
    { query: exact, car, parts: { aggregationError: failure } },
  ],
  ['nor one that has its maker’s own catalogue', { query: exact, car: carOfOemCatalogue }],
  [
    'an exact car is looked for among its own maker’s first',
    { query: { ...exact, 'filter[carMaker]': 2 }, car: carOfOemCatalogue, repaired: exact },
  ],
  [
    'a car that there is not gives way to all',
    { query: exact, repaired: category, insteadFor: 'other cars' },
  ],
  [
    'so does a model line without parts',
    { query: line, repaired: category, insteadFor: 'other cars' },
  ],
  ['unless nothing else was asked for', { query: { 'filter[carMaker]': 1 } }],
  [
    'what fits every car is listed without one',
    {
      query: exact,
      car: carOfOemCatalogue,
      parts: { categoryInfo: { id: 3, isCarNotRequired: true } as CategoryInfo },
      repaired: category,
      insteadFor: 'every car',
    },
  ],
  [
    'a category that has moved is followed, with the car',
    {
      query: exact,
      car,
      parts: { categoryInfo: { id: 3, replacement_redirect: { id: 4 } } as CategoryInfo },
      repaired: { ...exact, 'filter[category]': 4 },
    },
  ],
  [
    'but not back to a category that was tried before',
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
    'one that names no successor stays',
    {
      query: maker,
      parts: {
        categoryInfo: { id: 3, replacement_redirect: { id: null } } as CategoryInfo,
        items: [{} as PartListItem],
      },
    },
  ],
  [
    'one that there is not goes, without the car',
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
    expect(repairQuery(state, queryCar, triedIds)).toEqual({ query: repaired, insteadFor });
  },
);
