import { createApi } from '@reduxjs/toolkit/query/react';
import { createBaseQuery } from './createBaseQuery';
import { API_NAME } from './serviceNames';

/** The marketplace's customer API. Each feature adds its own endpoints. */
export const marketplaceApi = createApi({
  reducerPath: 'marketplaceApi',
  baseQuery: createBaseQuery({ api: API_NAME.MARKETPLACE }),
  refetchOnMountOrArgChange: true,
  // Longer than any request of a screen takes: when the cache entry of a closed screen expires, RTK Query
  // aborts its request, and loading states in the store would never end.
  keepUnusedDataFor: 3 * 60,
  // By default, refetches after a change wait until no request is pending, such as a slow download.
  invalidationBehavior: 'immediately',
  tagTypes: ['OrderInfo', 'OrderItems', 'OrderTotals', 'Returns', 'Wishlists'],
  endpoints: () => ({}),
});
