import type { Aggregation, SearchParameters } from '@/api/records/catalogue';
import type { ModificationInfo } from '@/api/records/vehicles';
import { canReset } from '../filters/getResetQuery';
import { CAR_FILTERS, omitFilters } from '../query/pickFilters';

const NO_PARTS = "We're sorry, there are no parts for this car in this category.";
const NO_SUCH_PARTS = "We're sorry, no parts for this car match your search.";
const CHANGE_SEARCH = 'Please update the search conditions or fill out the form to contact us';

interface Facts {
  aggregation: Aggregation | null;
  /** The exact car of the query. */
  car: ModificationInfo | null;
  /** The car that the customer has chosen, if the query was widened to other cars. */
  redirectModification?: ModificationInfo;
}

/** Why the catalogue has nothing to show, and what the customer can do. */
export function getEmptyText(query: SearchParameters, facts: Facts): string {
  if (query.searchQuery) {
    const car = getCarName(query, facts);
    return `No results found for "${query.searchQuery}"${car && ` (${car})`}`;
  }
  if (facts.car?.vostrina_categories?.length) {
    return `${NO_PARTS} We recommend to follow links below to continue search in the Original Catalogue or fill out the form to contact us`;
  }
  const hasCarOrCategory = [...CAR_FILTERS, 'filter[category]' as const].some((key) => query[key]);
  return hasCarOrCategory ? `${NO_PARTS} ${CHANGE_SEARCH}` : CHANGE_SEARCH;
}

/** The notice above parts for other cars, which are listed if there are none for the chosen car. */
export function getOtherCarsNotice(query: SearchParameters): string {
  // If the query has other filters, too, the category may still have parts for the car.
  const isOfCategoryAlone = query['filter[category]'] && !canReset(omitFilters(query, CAR_FILTERS));
  return `${isOfCategoryAlone ? NO_PARTS : NO_SUCH_PARTS} The parts below may not fit it.`;
}

function getCarName(
  query: SearchParameters,
  { aggregation, car, redirectModification }: Facts,
): string {
  const exactCar = redirectModification ?? car;
  if (exactCar) {
    const { car_maker, model_line } = exactCar.parent;
    return `${car_maker.name} ${model_line.name} ${exactCar.name}`;
  }
  if (query['filter[modification]']) return '';
  const lineId = query['filter[modelLine]'];
  if (lineId) {
    const line = aggregation?.model_line?.find(({ id }) => id === lineId);
    return line ? [line.parent?.car_maker.name, line.name].filter(Boolean).join(' ') : '';
  }
  return aggregation?.car_maker?.find(({ id }) => id === query['filter[carMaker]'])?.name ?? '';
}
