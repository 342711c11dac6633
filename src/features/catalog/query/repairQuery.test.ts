import type { Aggregation, SearchParameters } from '@/api/records/catalogue';
import type { CategoryInfo, PartListItem } from '@/api/records/parts';
import type { ModificationInfo } from '@/api/records/vehicles';
import { initialState, type PartsState } from '@/store/partsReducer';
import type { QueryCar } from './fitCar';
import { repairQuery } from './repairQuery';

const aggregation = {
  car_maker: [{ id: 1, name: 'Tata' }],
  model_line: [{ id: 5, name: 'Nexon', parent: { car_maker: { id: 1, name: 'Tata' } } }],
} as Aggregation;
const car = {
  id: 9,
  parent: { car_maker: { id: 1 }, model_line: { id: 5 } },
  vostrina_categories: [{ name: 'Engine', url: '' }],
} as ModificationInfo;
const carWithoutOemCatalogue = { ...car, vostrina_categories: [] };
const failure = { name: 'NotFound', detail: '', status: 404 };
const part = {} as PartListItem;

const maker = { 'filter[carMaker]': 1 };
const line = { ...maker, 'filter[modelLine]': 5 };
const exact = { ...line, 'filter[modification]': 9 };

interface Case {
  query: SearchParameters;
  parts?: Partial<PartsState>;
  queryCar?: Partial<QueryCar>;
  repaired: SearchParameters;
}

test.each<[string, Case]>([
  ['a car that there are parts for stays', { query: exact, queryCar: { car }, repaired: exact }],
  [
    'a maker that the facets lack is dropped with its car',
    { query: { ...line, 'filter[carMaker]': 2, 'filter[year]': 2019 }, repaired: maker },
  ],
  ['so is a model line', { query: { ...maker, 'filter[modelLine]': 6 }, repaired: {} }],
  [
    'without facets of this query nothing is dropped',
    {
      query: { 'filter[carMaker]': 2 },
      parts: { aggregationError: failure },
      repaired: { 'filter[carMaker]': 2 },
    },
  ],
  ['a model line tells its maker', { query: { 'filter[modelLine]': 5 }, repaired: line }],
  [
    'a car tells its maker and its model line',
    { query: { 'filter[modification]': 9 }, queryCar: { car }, repaired: exact },
  ],
  [
    'a car that there is not is dropped',
    { query: exact, queryCar: { isCarUnknown: true }, repaired: {} },
  ],
  ['one that could not be looked up stays', { query: exact, repaired: exact }],
  [
    'a car without any parts gives way to its model line',
    {
      query: exact,
      parts: { items: [] },
      queryCar: { car: carWithoutOemCatalogue },
      repaired: line,
    },
  ],
  [
    'but not where there are parts for other lines only',
    {
      query: exact,
      parts: { items: [], aggregation: { ...aggregation, model_line: [] } },
      queryCar: { car: carWithoutOemCatalogue },
      repaired: exact,
    },
  ],
  [
    'a category that has moved is followed',
    {
      query: { 'filter[category]': 3 },
      parts: { categoryInfo: { id: 3, replacement_redirect: { id: 4 } } as CategoryInfo },
      repaired: { 'filter[category]': 4 },
    },
  ],
  [
    'a brand is shown without a category that there is not',
    {
      query: { ...exact, 'filter[category]': 3, 'filter[brand]': [7] },
      parts: { categoryInfoError: failure },
      repaired: { 'filter[brand]': [7] },
    },
  ],
  [
    'but still for the exact car',
    {
      query: { ...exact, 'filter[category]': 3 },
      parts: { categoryInfoError: failure },
      queryCar: { car },
      repaired: exact,
    },
  ],
])('%s', (_, { query, parts, queryCar, repaired }) => {
  const state = { ...initialState, aggregation, items: [part], searchParameters: query, ...parts };
  expect(repairQuery(state, { car: null, isCarUnknown: false, ...queryCar }).query).toEqual(
    repaired,
  );
});

test('an exact car stays as it is, also when there are parts for others only', () => {
  const others = { car_maker: [{ id: 2, name: 'Kia' }], model_line: [] } as Aggregation;
  const state = { ...initialState, aggregation: others, searchParameters: exact };
  expect(repairQuery(state, { car, isCarUnknown: false }).query).toBe(exact);
});

test('the car that was asked for is known where its model line took its place', () => {
  const state = { ...initialState, searchParameters: exact };
  const queryCar = { car: carWithoutOemCatalogue, isCarUnknown: false };
  expect(repairQuery(state, queryCar).redirectModification).toBe(carWithoutOemCatalogue);
});
