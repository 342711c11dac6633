import { followRequest } from '@/api/followRequest';
import { marketplaceApi } from '@/api/marketplaceApi';
import type { OrdersListReply, OrdersListRequest } from '@/api/records/orders';

/** An order may be waiting for them. */
const TIMEOUT_MS = 5000;

const NEWEST: OrdersListRequest = {
  page: 1,
  limit: 10,
  filters: {},
  sorting: { orderNumber: 'DESC' },
};

/** Stands alone because the app needs it as it starts: the rest of the checkout comes later. */
export const newestOrdersApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    /** The customer's newest orders of every status. A mutation, so that none is older than it. */
    getNewestOrders: build.mutation<OrdersListReply, void>({
      query: () => ({ url: '/sales/order/list', method: 'POST', body: NEWEST }),
      extraOptions: { apiVersion: 'v2', lists: ['data'], onlyReads: true, timeout: TIMEOUT_MS },
      onQueryStarted: (_none, request) =>
        followRequest(request, { name: 'getNewestOrders', isQuiet: true, private: true }),
    }),
  }),
});
