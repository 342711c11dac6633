import type { AppThunk } from '@/store/AppThunk';
import { marketplaceApi } from './marketplaceApi';

/**
 * Aborts all pending requests of an endpoint: a late response would overwrite a newer one, and on a
 * dead connection each request blocks one of the few sockets.
 */
export const abortRequests =
  (name: string): AppThunk =>
  (dispatch) => {
    const queries = dispatch(marketplaceApi.util.getRunningQueriesThunk());
    const mutations = dispatch(marketplaceApi.util.getRunningMutationsThunk());
    const running = [
      ...queries.filter(({ queryCacheKey }) => queryCacheKey.startsWith(`${name}(`)),
      ...mutations.filter(({ arg }) => arg.endpointName === name),
    ];
    running.forEach((request) => request.abort());
  };
