import type { SearchParameters } from '../records/catalogue';
import { hasValue } from './hasValue';

const SEARCH_TEXT_MAX = 25;

/** The query of a list or facet request. A 0 only says that a filter is off, so it isn't sent. */
export function toCatalogueQuery(parameters: SearchParameters): Record<string, unknown> {
  const searchQuery = parameters.searchQuery?.slice(0, SEARCH_TEXT_MAX);
  const entries = Object.entries({ ...parameters, searchQuery });
  return Object.fromEntries(entries.filter(([, value]) => hasValue(value)));
}

/** Whether anything narrows the catalogue: the backend returns neither parts nor facets for all of it. */
export const isSearchable = (parameters: SearchParameters): boolean =>
  [
    parameters.searchQuery,
    parameters['filter[category]'],
    parameters['filter[brand]'],
    parameters['filter[carMaker]'],
    parameters['filter[modelLine]'],
    parameters['filter[modification]'],
    parameters['filter[damaged]'],
    parameters['filter[bestOffer]'],
  ].some(hasValue);
