import { catalogApi } from '@/api/catalogApi';
import { FORCE_REFETCH } from '@/api/forceRefetch';
import type { AppThunk } from '@/store/AppThunk';
import { getAggregationParams } from './getAggregationParams';

type Options = Parameters<typeof getAggregationParams>[0] & {
  /** Merge the response into the stored facets, instead of replacing them. */
  merge?: boolean;
};

/** Requests the facets for a query. */
export const requestFacets =
  ({ merge = false, ...options }: Options): AppThunk =>
  (dispatch, getState) => {
    const question = { params: getAggregationParams(options), merge };
    // `initiate` joins a running request. But if the catalogue was reset since, the loading state of that
    // request is gone: abort it, so that a new one starts.
    if (!getState().parts.aggregationFetching) {
      dispatch(catalogApi.util.removeQueryData('getAggregationParts', question));
    }
    dispatch(catalogApi.endpoints.getAggregationParts.initiate(question, FORCE_REFETCH));
  };
