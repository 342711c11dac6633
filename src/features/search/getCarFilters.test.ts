/*
 * Checks which catalogue filters follow from a car and an answer: maker and line, the exact
 * modification, a year, or none.
 */
import type { ModificationReply } from '@/api/records/vehicles';
import { getCarFilters } from './getCarFilters';

/**
 * It has neither quantity nor oem_url, so a row must add one of them to get past the first check
 * in getCarFilters.
 */
const car = {
  id: 7,
  date_start: '201104',
  parent: { car_maker: { id: 1 }, model_line: { id: 2 } },
} as ModificationReply;
const line = { 'filter[carMaker]': 1, 'filter[modelLine]': 2 };

test.each([
  ['/catalog/3-pads/7-swift/', { quantity: 4 }, 2012, { year: 2012, modification: 7 }],
  ['/catalog/3-pads/7-swift/', { oem_url: '/swift' }, undefined, { year: 2011, modification: 7 }],
  [
    '/catalog/3-pads/7-swift/',
    { quantity: 4, date_start: undefined },
    undefined,
    { modification: 7 },
  ],
  ['/catalog/3-pads/7-swift/', {}, 2012, { modification: 7 }],
])('%s with %j is for the car', (answer, facts, year, exact) => {
  const filters = getCarFilters({ ...car, ...facts }, { query: { year }, result: { answer } });
  const exactFilters = Object.entries(exact).map(([key, value]) => [`filter[${key}]`, value]);
  // toEqual treats an undefined value like a missing key. The row without any year passes that
  // way, although the result has a year key.
  expect(filters).toEqual({ ...line, ...Object.fromEntries(exactFilters) });
});

test('an answer for a category alone is for every car', () => {
  const reply = { query: {}, result: { answer: '/catalog/3-pads/' } };
  expect(getCarFilters({ ...car, quantity: 4 }, reply)).toEqual({});
});
