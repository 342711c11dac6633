import type { SearchParameters } from '@/api/records/catalogue';
import type { ModificationInfo } from '@/api/records/vehicles';
import type { PartsState } from '@/store/partsReducer';
import { fitCar, getFacets, toLineFilters, type QueryCar } from './fitCar';
import { followReplacement } from './followReplacement';
import { isUnknown } from './isUnknown';
import { CAR_FILTERS, omitFilters } from './pickFilters';

interface Repair {
  query: SearchParameters;
  /** The car that was asked for, where the query names its model line instead. */
  redirectModification?: ModificationInfo;
}

/** Whether there are parts for others of a car's model line: yes, unless the facets deny it. */
const hasPartsForLine = ({ parent }: ModificationInfo, parts: PartsState) =>
  getFacets(parts).model_line?.some(({ id }) => id === parent.model_line.id) ?? true;

/** What to list in place of a query that leads nowhere, once all is known that belongs to it. */
export function repairQuery(parts: PartsState, queryCar: QueryCar): Repair {
  const { searchParameters, categoryInfo, categoryInfoError, items } = parts;
  const { car } = queryCar;
  if (isUnknown(categoryInfoError) && searchParameters['filter[category]']) {
    // Nothing tells yet whether there are other parts for a maker or a model line.
    const uncertain = car ? [] : CAR_FILTERS;
    return { query: omitFilters(searchParameters, ['filter[category]', ...uncertain]) };
  }

  const query = followReplacement(searchParameters, categoryInfo);
  const fitting = fitCar(query, parts, queryCar);

  if (!car) return { query: fitting };
  if (items.length === 0 && !car.vostrina_categories?.length && hasPartsForLine(car, parts)) {
    const wider = { ...omitFilters(fitting, ['filter[modification]']), ...toLineFilters(car) };
    return { query: wider, redirectModification: car };
  }
  const hasOtherMaker = car.parent.car_maker.id !== searchParameters['filter[carMaker]'];
  return { query: fitting, ...(hasOtherMaker && { redirectModification: car }) };
}
