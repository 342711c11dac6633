import type { PageType, SearchParameters } from '@/api/records/catalogue';
import type { AppThunk } from '@/store/AppThunk';
import { resetPartsState } from '@/store/partsActions';
import { receiveModificationInfo } from '@/store/vehiclesSlice';
import { requestFacets } from './requestFacets';
import { setSearchParameters } from './setSearchParameters';

interface Options {
  pageType?: PageType;
  loadParts?: boolean;
  /** Only the facets for choosing among categories, in place of all. */
  optimizeForCatalog?: boolean;
}

/** Gives the catalogue a new query. Its screen is shown while the answers are on their way. */
export const prepareCatalogue =
  (
    searchParams: SearchParameters,
    { pageType, loadParts = true, optimizeForCatalog = false }: Options = {},
  ): AppThunk =>
  (dispatch) => {
    dispatch(resetPartsState());
    dispatch(receiveModificationInfo(null));
    dispatch(setSearchParameters(searchParams, false, pageType, loadParts));

    const facets = { pageType, optimizeForCatalog, refresh: !optimizeForCatalog };
    dispatch(requestFacets({ searchParams, ...facets }));
  };
