import type { AppThunk } from '@/store/AppThunk';
import { marketplaceApi } from './marketplaceApi';

/**
 * Gives up all that an endpoint has been asked for and not answered yet: a late answer would take the
 * place of a newer one, and on a line that hangs each request keeps one of the few connections.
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
