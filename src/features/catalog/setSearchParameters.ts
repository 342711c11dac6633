import { catalogApi } from '@/api/catalogApi';
import { FORCE_REFETCH } from '@/api/forceRefetch';
import type { PageType, SearchParameters } from '@/api/records/catalogue';
import { applySearchParameters } from '@/store/partsActions';
import type { AppDispatch } from '@/store/store';
import { CAR_FILTERS } from './query/pickFilters';

function isSet([key, value]: [string, unknown]): boolean {
  if (key === 'type' || value == null) return false;
  // An id that isn't above 0 names no car.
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

    // A running request would be joined, though it asks for the parts of the query before.
    dispatch(catalogApi.util.removeQueryData('getPartList', true));
    dispatch(catalogApi.util.removeQueryData('getPartList', false));
    return dispatch(catalogApi.endpoints.getPartList.initiate(fetchList, FORCE_REFETCH));
  };
