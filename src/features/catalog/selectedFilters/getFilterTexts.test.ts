/*
 * Compares the text of each filter in a catalogue query with a table of expected results. Every
 * row is resolved against the shared `names`, in which the facets, the plain lists and `brandInfo`
 * hold different entries, so the expected text also reveals which source supplied it. The optional
 * third column replaces whole entries of `names` for one row.
 */
import type { Aggregation, SearchParameters } from '@/api/records/catalogue';
import type { ModificationInfo } from '@/api/records/vehicles';
import { getFilterTexts, type FilterNames } from './getFilterTexts';

const maker = { id: 1, name: 'Tata' };
/**
 * The index serves as the id, so one brand has the falsy id 0 and must still be found.
 */
const brands = ['A', 'B', 'C', 'D', 'E'].map((name, id) => ({ id, name, quantity: 1 }));
const parent = { car_maker: maker, model_line: { id: 5, name: 'Nexon' } };
const aggregation = {
  category: [{ id: 7, name: 'Brakes' }],
  origin: [{ id: 0, name: 'Aftermarket', quantity: 2 }],
  brand: brands,
  price: { min: 300, max: 800 },
  model_line: [{ id: 5, name: 'Nexon', parent: { car_maker: maker } }],
  modification: [{ id: 9, name: '1.2/Petrol/BS VI', modification_name: '1.2', parent }],
} as Aggregation;

const names: FilterNames = {
  aggregation,
  car: null,
  carMakers: [maker],
  modelLines: [{ id: 6, name: 'Safari' }],
  brands: [{ id: 20, name: 'Brakora' }],
  brandInfo: { id: 30, name: 'Stopwell', slug: 'stopwell' },
};
const car = { id: 9, name: '1.2', parent } as ModificationInfo;

test.each<[SearchParameters, string | undefined, Partial<FilterNames>?]>([
  [{ 'filter[category]': 7 }, 'Brakes'],
  [{ 'filter[category]': 8 }, undefined],
  [{ 'filter[oem]': [1, 0] }, 'OEM, Aftermarket'],
  [{ 'filter[brand]': [2, 1, 0] }, 'C, B, A'],
  [{ 'filter[brand]': [0, 1, 2, 3, 4] }, 'A, B, C (+2)'],
  [{ 'filter[brand]': [20] }, 'Brakora'],
  [{ 'filter[brand]': [30] }, 'Stopwell'],
  [{ 'filter[price][from]': 100, 'filter[price][to]': 900 }, '₹300-₹800'],
  [{ 'filter[price][from]': 500 }, '₹500-₹800'],
  [{ 'filter[price][to]': 500 }, '₹300-₹500'],
  [{ 'filter[carMaker]': 1 }, 'Tata'],
  [{ 'filter[carMaker]': 2 }, undefined],
  [{ 'filter[modelLine]': 5, 'filter[year]': 2019 }, 'Tata Nexon 2019'],
  [{ 'filter[carMaker]': 2, 'filter[modelLine]': 6, 'filter[year]': 2019 }, 'Safari 2019'],
  [{ 'filter[modification]': 9 }, 'Tata Nexon 1.2'],
  [{ 'filter[modification]': 9 }, 'Tata Nexon 1.2', { aggregation: null, car }],
  [{ 'filter[carMaker]': 1, 'filter[modification]': 8 }, 'Tata', { car }],
])('%j reads %s', (query, text, others = {}) => {
  // Kinds without a filter give undefined or an empty string. Dropping both leaves one text at
  // most, so an unexpected text of another kind fails the row.
  const texts = Object.values(getFilterTexts(query, { ...names, ...others })).filter(Boolean);
  expect(texts).toEqual(text ? [text] : []);
});
