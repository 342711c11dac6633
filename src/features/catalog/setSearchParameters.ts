import { catalogApi } from '@/api/catalogApi';
import { FORCE_REFETCH } from '@/api/forceRefetch';
import type { PageType, SearchParameters } from '@/api/records/catalogue';
import { applySearchParameters } from '@/store/partsActions';
import type { AppDispatch } from '@/store/store';
import { CAR_FILTERS } from './query/pickFilters';

function isSet([key, value]: [string, unknown]): boolean {
  // `type` names the facets to request: it is no filter.
  if (key === 'type' || value == null) return false;
  // Drop 0 and NaN in the car filters: they mean that no car is chosen.
  if (CAR_FILTERS.some((filter) => filter === key)) return Number(value) > 0;
  return !Array.isArray(value) || value.length > 0;
}

/**
 * Stores the catalogue's query and loads its parts. With `merge` the stored query is refined, else
 * replaced. Without `fetchList` the caller loads the parts later.
 */
export const setSearchParameters =
  (searchParameters: SearchParameters, merge = false, pageType?: PageType, fetchList = true) =>
  (dispatch: AppDispatch) => {
    const query = Object.fromEntries(Object.entries(searchParameters).filter(isSet));
    dispatch(applySearchParameters(query, merge, pageType));

    // Abort running requests, which are for an earlier query: `initiate` would join them.
    dispatch(catalogApi.util.removeQueryData('getPartList', true));
    dispatch(catalogApi.util.removeQueryData('getPartList', false));
    return dispatch(catalogApi.endpoints.getPartList.initiate(fetchList, FORCE_REFETCH));
  };

/** Stores a query that replaces the last one, and loads its parts. */
export const replaceSearchParameters = (
  searchParameters: SearchParameters,
  pageType?: PageType,
  fetchList?: boolean,
) => setSearchParameters(searchParameters, false, pageType, fetchList);
