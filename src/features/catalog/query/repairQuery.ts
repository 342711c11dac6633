import { isSearchable } from '@/api/catalog/toCatalogueQuery';
import type { SearchParameters } from '@/api/records/catalogue';
import type { ModificationInfo } from '@/api/records/vehicles';
import type { PartsState } from '@/store/partsReducer';
import { followReplacement } from './followReplacement';
import { isNotFound } from './isNotFound';
import { CAR_FILTERS, omitFilters } from './pickFilters';

interface Repair {
  query: SearchParameters;
  /** Given where there are no parts for her car: what those fit that the query finds instead. */
  insteadFor?: 'other cars' | 'every car';
}

/**
 * What to list in place of a query that leads nowhere, once all is known that belongs to it. `car` is
 * its exact car, unless there is no such car; `triedIds` are the categories that the screen has tried
 * before. Gives the query itself when there is nothing better.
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

/** The only place where her car is changed: nobody else may show her parts for others. */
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
  // Another maker explains why nothing was found, and without one there are no facets for model lines.
  if (query['filter[carMaker]'] !== maker.id) return { query: ofLine };
  // Facets that could not be loaded leave those of a query before.
  const lines = aggregationError ? [] : aggregation?.model_line;
  return car.vostrina_categories?.length || !lines?.some(({ id }) => id === line.id)
    ? { query }
    : {
        query: omitFilters(ofLine, ['filter[year]', 'filter[modification]']),
        insteadFor: 'other cars',
      };
}
