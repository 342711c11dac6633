import type { Aggregation, SearchParameters } from '@/api/records/catalogue';
import type { ModificationInfo } from '@/api/records/vehicles';
import type { PartsState } from '@/store/partsReducer';
import { CAR_FILTERS, omitFilters } from './pickFilters';

/** The exact car of a query, as far as it could be looked up. */
export interface QueryCar {
  car: ModificationInfo | null;
  isCarUnknown: boolean;
}

const withoutCar = (query: SearchParameters) => omitFilters(query, CAR_FILTERS);

/** The filters that name the maker and the model line of a car. */
export const toLineFilters = ({ parent }: ModificationInfo) =>
  ({
    'filter[carMaker]': parent.car_maker.id,
    'filter[modelLine]': parent.model_line.id,
  }) satisfies SearchParameters;

/** What a query can still be narrowed by. Those that could not be loaded are of a query before. */
export const getFacets = ({ aggregation, aggregationError }: PartsState): Aggregation =>
  (!aggregationError && aggregation) || {};

/**
 * The query with a car that its parts can be for. An exact car stays, also when there are no parts for
 * it: those for other cars would be taken for its own. Only a maker that contradicts it is corrected. A
 * maker or a model line alone is dropped when the facets don't offer it. Gives the query itself when
 * its car fits.
 */
export function fitCar(
  query: SearchParameters,
  parts: PartsState,
  { car, isCarUnknown }: QueryCar,
): SearchParameters {
  const maker = query['filter[carMaker]'];
  const line = query['filter[modelLine]'];
  if (query['filter[modification]']) {
    if (isCarUnknown) return withoutCar(query);
    const isOtherMaker = car && car.parent.car_maker.id !== maker;
    return isOtherMaker ? { ...query, ...toLineFilters(car) } : query;
  }

  const { car_maker: makers, model_line: lines } = getFacets(parts);
  let fitting = query;
  if (maker && makers && !makers.some(({ id }) => id === maker)) fitting = withoutCar(query);
  if (line && lines) {
    const offered = lines.find(({ id }) => id === line);
    if (!offered) fitting = withoutCar(query);
    else if (offered.parent && !fitting['filter[carMaker]']) {
      fitting = { ...fitting, 'filter[carMaker]': offered.parent.car_maker.id };
    }
  }
  return fitting;
}
