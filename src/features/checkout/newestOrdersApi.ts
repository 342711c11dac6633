import { followRequest } from '@/api/followRequest';
import { marketplaceApi } from '@/api/marketplaceApi';
import type {
  OrderListEntry,
  OrdersListReply,
  OrdersListRequest,
  UnixTime,
} from '@/api/records/orders';

export interface NewestOrders {
  orders: OrderListEntry[];
  /** When the shop has listed them, by its own clock. */
  listedAt: UnixTime;
}

const NEWEST: OrdersListRequest = {
  page: 1,
  limit: 10,
  filters: {},
  sorting: { orderNumber: 'DESC' },
};

export const newestOrdersApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    /** The customer's newest orders of every status. A mutation, so that none is older than it. */
    getNewestOrders: build.mutation<NewestOrders, void>({
      query: () => ({ url: '/sales/order/list', method: 'POST', body: NEWEST }),
      extraOptions: { apiVersion: 'v2', lists: ['data'], onlyReads: true },
      transformResponse: ({ data }: OrdersListReply, meta) => ({
        orders: data,
        listedAt: Date.parse(meta?.response?.headers.get('Date') ?? '') / 1000,
      }),
      onQueryStarted: (_none, request) =>
        followRequest(request, { name: 'getNewestOrders', isQuiet: true, private: true }),
    }),
  }),
});
