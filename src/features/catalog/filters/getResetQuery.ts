import type { PageType, SearchParameters } from '@/api/records/catalogue';
import { pickFilters } from '../query/pickFilters';

/** Removes all filters but the one that defines the page: the first of `lasting` that is set. */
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

/** Whether the query has any filter that `getResetQuery` would remove. */
export const canReset = (query: SearchParameters): boolean =>
  Object.entries(query).filter(
    ([key, value]) => (key.includes('filter') && value !== 0) || key === 'searchQuery',
  ).length > 1;
