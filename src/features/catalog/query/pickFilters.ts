/*
 * Selects filters of a query by name. Both helpers build a new object even when nothing is
 * removed, so a caller that compares queries by reference sees a change.
 */
import type { SearchParameters } from '@/api/records/catalogue';

type FilterKey = keyof SearchParameters;

/** The filters that select a car, the least exact first. */
export const CAR_FILTERS: readonly FilterKey[] = [
  'filter[carMaker]',
  'filter[modelLine]',
  'filter[year]',
  'filter[modification]',
];

const filterKeys = (query: SearchParameters, isKept: (key: string) => boolean): SearchParameters =>
  Object.fromEntries(Object.entries(query).filter(([key]) => isKept(key)));

export const pickFilters = (query: SearchParameters, keys: readonly FilterKey[]) => {
  // Widened to strings because `includes` on a `FilterKey[]` wouldn't accept the plain string keys
  // of `Object.entries`.
  const kept: readonly string[] = keys;
  return filterKeys(query, (key) => kept.includes(key));
};

export const omitFilters = (query: SearchParameters, keys: readonly FilterKey[]) => {
  const omitted: readonly string[] = keys;
  return filterKeys(query, (key) => !omitted.includes(key));
};
