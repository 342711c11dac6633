/*
 * Follows links to a single part, to a category's parts for a car, or to the choice among
 * categories. `openCategory` decides by the second and third path segments and hands the third to
 * `readCar`, which turns it into filters and requests the car's details. Whether there is a car
 * decides both if parts are loaded and which screen opens.
 */
import { isSearchable } from '@/api/catalog/toCatalogueQuery';
import { catalogApi } from '@/api/catalogApi';
import { FORCE_REFETCH } from '@/api/forceRefetch';
import type { SearchParameters } from '@/api/records/catalogue';
import { prepareCatalogue } from '@/features/catalog/prepareCatalogue';
import { getModificationInfo } from '@/features/vehicles/getModificationInfo';
import type { LinkHandler, Store } from '../LinkRow';
import { openHome } from '../openHome';
import { findMakerOfModelLine, findMakerOfModification, joinMakerName } from './findCarMaker';
import { getIdFromUrlSegment } from './getIdFromUrlSegment';
import { parseSearchParameters } from './parseSearchParameters';

/** The filters for the car in the last segment of a category's path. */
function readCar(urlPart: string, { dispatch, getState }: Store): SearchParameters {
  const { carMakers } = getState().vehicles;
  const segment = joinMakerName(carMakers, urlPart);
  const id = getIdFromUrlSegment(segment);
  if (!segment.startsWith('m')) {
    // Throws for a segment without a dash, such as "nodash", before anything is requested. An
    // unknown maker is merely left out, and the modification still filters.
    const maker = findMakerOfModification(carMakers, segment);
    dispatch(getModificationInfo(id));
    return { ...(maker && { 'filter[carMaker]': maker.id }), 'filter[modification]': id };
  }

  // Dashes within a known maker's name are underscores by now: "m55-rolls-royce" has two pieces
  // and is a maker, "m9-rolls-royce-ghost" has three and is a model line.
  const pieces = segment.split('-').length;
  if (pieces === 2) return { 'filter[carMaker]': id };
  if (pieces === 1) return {};
  const maker = findMakerOfModelLine(carMakers, segment);
  dispatch(catalogApi.endpoints.getModelLineInfo.initiate(id, FORCE_REFETCH));
  return { ...(maker && { 'filter[carMaker]': maker.id }), 'filter[modelLine]': id };
}

/** One part, or the parts of a category. Without a car the customer chooses among categories. */
export const openCategory: LinkHandler = ({ segments, query }, store) => {
  const [, category, lastSegment] = segments;
  if (category?.startsWith('part')) {
    return { route: 'Product', params: { partId: getIdFromUrlSegment(category), b2b: false } };
  }

  const filters = parseSearchParameters(query);
  if (!category && !isSearchable(filters)) return openHome();

  // "/catalog/5-brakes/0/" names no car and leads to the categories.
  const car = lastSegment === '0' ? undefined : lastSegment;
  const categoryId = category && getIdFromUrlSegment(category);
  // An id of NaN, as from "brake-pads", is falsy and adds no filter.
  const searchParams: SearchParameters = {
    ...filters,
    ...(categoryId && { 'filter[category]': categoryId }),
    ...(car && readCar(car, store)),
  };
  store.dispatch(
    prepareCatalogue(searchParams, { loadParts: Boolean(car), optimizeForCatalog: true }),
  );
  return car
    ? { route: 'Catalog', params: { searchParams } }
    : { route: 'CatalogCategories', params: { searchParams, checkLevelCategory: true } };
};
