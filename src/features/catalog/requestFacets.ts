import { catalogApi } from '@/api/catalogApi';
import { FORCE_REFETCH } from '@/api/forceRefetch';
import type { AppThunk } from '@/store/AppThunk';
import { getAggregationParams } from './getAggregationParams';

/**
 * Asks what a query can still be narrowed by. The answer replaces the facets that the catalogue
 * holds, or is laid over them (`merge`).
 */
export const requestFacets =
  (options: Parameters<typeof getAggregationParams>[0], merge = false): AppThunk =>
  (dispatch, getState) => {
    const question = { params: getAggregationParams(options), merge };
    // A running request is joined, but not one that the catalogue has forgotten as it was reset.
    if (!getState().parts.aggregationFetching) {
      dispatch(catalogApi.util.removeQueryData('getAggregationParts', question));
    }
    dispatch(catalogApi.endpoints.getAggregationParts.initiate(question, FORCE_REFETCH));
  };
