import { catalogApi } from '@/api/catalogApi';
import { FRESH_REQUEST } from '@/api/freshRequest';
import type { PageType, SearchParameters } from '@/api/records/catalogue';
import { applySearchParameters } from '@/store/partsActions';
import type { AppDispatch } from '@/store/store';

const isMissing = (value: unknown) => value == null || (Array.isArray(value) && value.length === 0);

/**
 * Stores the catalogue's query and loads its parts. With `merge` the stored query is refined, else
 * replaced. Without `fetchList` the caller loads the parts later.
 */
export const setSearchParameters =
  (searchParameters: SearchParameters, merge = false, pageType?: PageType, fetchList = true) =>
  (dispatch: AppDispatch) => {
    const entries = Object.entries(searchParameters).filter(
      ([key, value]) => key !== 'type' && !isMissing(value),
    );
    dispatch(applySearchParameters(Object.fromEntries(entries), merge, pageType));

    // A running request would be joined, though it asks for the parts of the query before.
    dispatch(catalogApi.util.removeQueryData('getPartList', true));
    dispatch(catalogApi.util.removeQueryData('getPartList', false));
    return dispatch(catalogApi.endpoints.getPartList.initiate(fetchList, FRESH_REQUEST));
  };
