/*
 * Translates a website link's query into catalogue filters and leaves out those that the link
 * doesn't mention.
 */
import type { SearchParameters } from '@/api/records/catalogue';
import type { Link } from '../parseLink';

/** Reads the catalogue's query from the parameters of a website link. Invalid numbers become NaN. */
export function parseSearchParameters(query: Link['query']): SearchParameters {
  const parameters: SearchParameters = {};

  for (const key of ['filter[brand]', 'filter[family]', 'filter[oem]'] as const) {
    const ids = query[key];
    if (ids !== undefined) parameters[key] = ids.split(',').map(Number);
  }
  for (const key of ['filter[fulfilledByTarvel]', 'filter[freeDelivery]'] as const) {
    // A missing flag becomes NaN and "2" stays 2, so neither is set.
    const state = Number(query[key]);
    if (state === 0 || state === 1) parameters[key] = state;
  }

  const { 'filter[priceRange]': prices, 'price-order': order, year } = query;
  if (prices !== undefined) {
    // "500-2000" gives 500 and 2000. "500" leaves `to` undefined, which becomes NaN.
    const [from, to] = prices.split('-');
    parameters['filter[price][from]'] = Number(from);
    parameters['filter[price][to]'] = Number(to);
  }
  if (order !== undefined) {
    // An unknown order, such as "cheap", falls back to 'new'.
    parameters.sort = order === 'price' || order === '-price' ? order : 'new';
  }
  if (year !== undefined) parameters['filter[year]'] = Number(year);
  return parameters;
}
