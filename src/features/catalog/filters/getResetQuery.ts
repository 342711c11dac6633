import type { PageType, SearchParameters } from '@/api/records/catalogue';
import { pickFilters } from '../query/pickFilters';

/**
 * The query without the filters that the customer has set. What makes the catalogue the one that it is
 * stays: the first of these that it has.
 */
export function getResetQuery(query: SearchParameters, pageType?: PageType): SearchParameters {
  const lasting = [
    'filter[bestOffer]',
    'filter[damaged]',
    'searchQuery',
    pageType === 'brand' ? 'filter[brand]' : 'filter[category]',
    'filter[carMaker]',
  ] as const;
  const key = lasting.find((name) => query[name]);
  return key ? pickFilters(query, [key]) : {};
}

/** Whether there is anything to take back. */
export const canReset = (query: SearchParameters): boolean =>
  Object.entries(query).filter(
    ([key, value]) => (key.includes('filter') && value !== 0) || key === 'searchQuery',
  ).length > 1;
