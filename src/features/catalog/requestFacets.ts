import { catalogApi } from '@/api/catalogApi';
import { FRESH_REQUEST } from '@/api/freshRequest';
import type { AppThunk } from '@/store/AppThunk';
import { getAggregationParams } from './getAggregationParams';

/**
 * Asks what a query can still be narrowed by. The answer replaces the facets that the catalogue
 * holds, or is laid over them (`merge`).
 */
export const requestFacets =
  (options: Parameters<typeof getAggregationParams>[0], merge = false): AppThunk =>
  (dispatch) => {
    const params = getAggregationParams(options);
    dispatch(catalogApi.endpoints.getAggregationParts.initiate({ params, merge }, FRESH_REQUEST));
  };
