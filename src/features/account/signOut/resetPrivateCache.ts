import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import { isPrivateRequest } from '@/api/followRequest';
import { marketplaceApi } from '@/api/marketplaceApi';
import type { AppThunk } from '@/store/AppThunk';
import type { RootState } from '@/store/rootReducer';

/** The type of `marketplaceApi` lacks the endpoints that features inject, so it would accept no name here. */
interface RequestCache {
  removeQueryData(
    endpointName: string,
    args: unknown,
  ): ThunkAction<boolean, RootState, unknown, UnknownAction>;
}

/**
 * Aborts the customer's pending requests, whose late responses would restore their data, and clears the
 * cache. Pending requests that need no sign-in continue.
 */
export const resetPrivateCache = (): AppThunk => (dispatch, getState) => {
  const cache: RequestCache = marketplaceApi.util;
  for (const query of Object.values(getState().marketplaceApi.queries)) {
    if (!query?.endpointName) continue;
    const isPendingPublic = query.status === 'pending' && !isPrivateRequest(query.requestId);
    if (!isPendingPublic) dispatch(cache.removeQueryData(query.endpointName, query.originalArgs));
  }
  dispatch(marketplaceApi.util.getRunningMutationsThunk())
    .filter(({ requestId }) => isPrivateRequest(requestId))
    .forEach((request) => request.abort());
};
