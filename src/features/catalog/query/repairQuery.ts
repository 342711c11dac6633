import { isSearchable } from '@/api/catalog/toCatalogueQuery';
import type { SearchParameters } from '@/api/records/catalogue';
import type { ModificationInfo } from '@/api/records/vehicles';
import type { PartsState } from '@/store/partsReducer';
import { followReplacement } from './followReplacement';
import { isNotFound } from './isNotFound';
import { CAR_FILTERS, omitFilters } from './pickFilters';

interface Repair {
  query: SearchParameters;
  /** Set if there are no parts for the customer's car: what the parts of the new query fit instead. */
  insteadFor?: 'other cars' | 'every car';
}

/**
 * Returns a better query if this one leads nowhere (unknown or replaced category, no parts for the car),
 * else the query itself. Call it once category, car and facets have loaded. `car` is null if it doesn't
 * exist; `triedIds` are the categories that the screen has tried before.
 */
export function repairQuery(
  parts: PartsState,
  car: ModificationInfo | null,
  triedIds: (number | undefined)[],
): Repair {
  const { searchParameters: query, categoryInfo, categoryInfoError, items } = parts;
  if (query['filter[category]'] && isNotFound(categoryInfoError)) {
    return { query: omitFilters(query, ['filter[category]']) };
  }
  const moved = followReplacement(query, categoryInfo, triedIds);
  const hasCar = CAR_FILTERS.some((filter) => query[filter]);
  return moved !== query || items.length > 0 || !hasCar
    ? { query: moved }
    : widenCarFilters(parts, car);
}

/** Widens or drops the car filters. Do that only here, so that parts for other cars have `insteadFor`. */
function widenCarFilters(parts: PartsState, car: ModificationInfo | null): Repair {
  const { searchParameters: query, categoryInfo, aggregation, aggregationError } = parts;
  const withoutCar = omitFilters(query, CAR_FILTERS);
  if (categoryInfo?.isCarNotRequired && categoryInfo.id === query['filter[category]']) {
    return { query: withoutCar, insteadFor: 'every car' };
  }
  if (!car) {
    return isSearchable(withoutCar) ? { query: withoutCar, insteadFor: 'other cars' } : { query };
  }

  const { car_maker: maker, model_line: line } = car.parent;
  const ofLine = { ...query, 'filter[carMaker]': maker.id, 'filter[modelLine]': line.id };
  // Correct the maker first: a wrong one matches nothing, and without one there are no model line facets.
  if (query['filter[carMaker]'] !== maker.id) return { query: ofLine };
  // If the facets failed to load, `aggregation` still has those of an earlier query.
  const lines = aggregationError ? [] : aggregation?.model_line;
  return car.vostrina_categories?.length || !lines?.some(({ id }) => id === line.id)
    ? { query }
    : {
        query: omitFilters(ofLine, ['filter[year]', 'filter[modification]']),
        insteadFor: 'other cars',
      };
}
