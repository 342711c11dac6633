import type { PageType, SearchParameters } from '@/api/records/catalogue';
import type { AppThunk } from '@/store/AppThunk';
import { resetPartsState } from '@/store/partsActions';
import { clearModificationInfo } from '@/store/vehiclesSlice';
import { requestFacets } from './requestFacets';
import { replaceSearchParameters } from './setSearchParameters';

interface Options {
  pageType?: PageType;
  loadParts?: boolean;
  /** Requests only the facets that are needed to choose a category, not all of them. */
  optimizeForCatalog?: boolean;
}

/** Resets the catalogue and requests the parts and facets of a new query. Doesn't open the screen. */
export const prepareCatalogue =
  (
    searchParams: SearchParameters,
    { pageType, loadParts = true, optimizeForCatalog = false }: Options = {},
  ): AppThunk =>
  (dispatch) => {
    dispatch(resetPartsState());
    dispatch(clearModificationInfo());
    dispatch(replaceSearchParameters(searchParams, pageType, loadParts));

    const facets = { pageType, optimizeForCatalog, refresh: !optimizeForCatalog };
    dispatch(requestFacets({ searchParams, ...facets }));
  };
