/*
 * Checks that overlapping, open-ended, numeric and missing build periods all end up as one
 * ascending list of year entries.
 */
import { composeYears } from './composeYears';

/**
 * Keeps only the ids for comparison. `& object` removes undefined from the optional parameter's
 * type, so that it can type a rest parameter.
 */
const years = (...modifications: Parameters<typeof composeYears>[0] & object) =>
  composeYears(modifications).map(({ id }) => id);

test('lists every year of all modifications once, in order', () => {
  // Both periods contain 2012 and the later one comes first, so a missing deduplication or sort
  // would fail here.
  const modifications = [
    { date_start: '201201', date_end: '201402' },
    { date_start: '20100301', date_end: '20120831' },
  ];
  expect(composeYears(modifications)).toEqual(
    [2010, 2011, 2012, 2013, 2014].map((year) => ({ id: year, name: String(year) })),
  );
});

test('a car that is still built has every year up to this one', () => {
  const thisYear = new Date().getFullYear();
  expect(years({ date_start: `${thisYear - 2}06` })).toEqual([
    thisYear - 2,
    thisYear - 1,
    thisYear,
  ]);
});

test('takes dates as numbers, and nothing from a modification without a start', () => {
  expect(years({ date_start: 201005, date_end: 201106 }, { date_end: '201512' })).toEqual([
    2010, 2011,
  ]);
  expect(composeYears()).toEqual([]);
});
