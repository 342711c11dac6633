import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import { isPrivateRequest } from '@/api/followRequest';
import { marketplaceApi } from '@/api/marketplaceApi';
import type { AppThunk } from '@/store/AppThunk';
import type { RootState } from '@/store/rootReducer';

/** The cache doesn't know the endpoints that features add to it, so it would take no name here. */
interface RequestCache {
  removeQueryData(
    endpointName: string,
    question: unknown,
  ): ThunkAction<boolean, RootState, unknown, UnknownAction>;
}

/**
 * Gives up what is being asked for the customer, whose late answers would bring her data back, and
 * empties the request cache. What a guest's screens are waiting for goes on.
 */
export const resetPrivateCache = (): AppThunk => (dispatch, getState) => {
  const cache: RequestCache = marketplaceApi.util;
  for (const query of Object.values(getState().marketplaceApi.queries)) {
    if (!query?.endpointName) continue;
    const isGuests = query.status === 'pending' && !isPrivateRequest(query.requestId);
    if (!isGuests) dispatch(cache.removeQueryData(query.endpointName, query.originalArgs));
  }
  dispatch(marketplaceApi.util.getRunningMutationsThunk())
    .filter(({ requestId }) => isPrivateRequest(requestId))
    .forEach((request) => request.abort());
};
