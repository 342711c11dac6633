/*
 * Turns an answer of the search into the filters for the catalogue. It asks for the facets of the
 * category and car, and looks the car up separately if they don't list it. Failed requests give
 * undefined, which callers must tell from a result with only the category.
 */
import { catalogApi } from '@/api/catalogApi';
import { FRESH_REQUEST } from '@/api/freshRequest';
import type { FacetName, SearchParameters } from '@/api/records/catalogue';
import type { LookwellResult } from '@/api/records/lookwell';
import { failureOf } from '@/api/RequestFailure';
import { vehiclesApi } from '@/api/vehiclesApi';
import type { AppThunk } from '@/store/AppThunk';
import { AGGREGATION_PAGE_TYPE } from '@/store/catalogConstants';
import { getCarFilters, getExactFilters } from '../getCarFilters';

const FACETS: FacetName[] = ['category', 'fulfilledByTarvel', 'freeDelivery'];

/** Finds out which parts the catalogue is to show for an answer; gives nothing when that fails. */
export const findAnswerQuery =
  (answer: LookwellResult): AppThunk<Promise<SearchParameters | undefined>> =>
  async (dispatch) => {
    const { category, vehicle } = answer.query;
    const ofCategory = { 'filter[category]': category };
    const params: SearchParameters = {
      ...ofCategory,
      ...(vehicle && { 'filter[modification]': vehicle }),
      type: vehicle ? ['modification', ...FACETS] : FACETS,
      pageType: AGGREGATION_PAGE_TYPE.CATEGORY,
    };
    const { getAggregation } = catalogApi.endpoints;
    const { data } = await dispatch(getAggregation.initiate({ params }, FRESH_REQUEST));
    if (!data) return undefined;
    // Without a car, or when the facets list no modifications, the category alone is the filter.
    if (!vehicle || !data.modification?.length) return ofCategory;

    // The list can hold other modifications, so the car is picked by its id.
    const car = data.modification.find(({ id }) => id === vehicle);
    if (car) return { ...ofCategory, ...getCarFilters(car, answer) };
    const { getModificationInfo } = vehiclesApi.endpoints;
    // Reached only if modifications are listed but this car isn't among them.
    const { data: info, error } = await dispatch(
      getModificationInfo.initiate(vehicle, FRESH_REQUEST),
    );
    if (info) return { ...ofCategory, ...getExactFilters(info) };
    // Only a car that there is not leaves the parts for all cars.
    return failureOf(error).status === 404 ? ofCategory : undefined;
  };
