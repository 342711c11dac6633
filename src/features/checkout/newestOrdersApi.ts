import { followRequest } from '@/api/followRequest';
import { marketplaceApi } from '@/api/marketplaceApi';
import type { OrdersListReply, OrdersListRequest } from '@/api/records/orders';

/** Short, because the next placement waits for this request. */
const TIMEOUT_MS = 5000;

const NEWEST: OrdersListRequest = {
  page: 1,
  limit: 10,
  filters: {},
  sorting: { orderNumber: 'DESC' },
};

/** In a file of its own because the app needs it at the start. The rest of the checkout is loaded later. */
export const newestOrdersApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    /** The customer's newest orders of every status. A mutation, because its response is never cached. */
    getNewestOrders: build.mutation<OrdersListReply, void>({
      query: () => ({ url: '/sales/order/list', method: 'POST', body: NEWEST }),
      extraOptions: { apiVersion: 'v2', lists: ['data'], onlyReads: true, timeout: TIMEOUT_MS },
      onQueryStarted: (_none, request) =>
        followRequest(request, { name: 'getNewestOrders', isQuiet: true, private: true }),
    }),
  }),
});
