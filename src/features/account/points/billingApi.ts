import { followRequest } from '@/api/followRequest';
import { marketplaceApi } from '@/api/marketplaceApi';
import type { BundlePaymentOrder, PointsBalance, PointsHistory } from '@/api/records/points';
import { showErrorBody } from '@/api/showErrorBody';

/** The URL parameters of the request for the points history. */
export interface PointsHistoryQuery {
  /** From 1. */
  'page[offset]': number;
  'page[limit]': number;
  /** In Unix seconds. */
  'filter[dateFrom]': number;
  'filter[dateTo]': number;
  /** A field of the entries, with a "-" before it for the highest first. */
  sort: string;
}

/** Requests about points, which pay for extras such as a full part number. */
export const billingApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    getPointsBalance: build.query<PointsBalance, void>({
      query: () => '/billing/balance',
      extraOptions: { needs: [] },
      onQueryStarted: (_none, request) =>
        followRequest(request, { name: 'getPointsBalance', private: true }),
    }),

    getPointsBalanceHistory: build.query<PointsHistory, PointsHistoryQuery>({
      query: (params) => ({ url: '/billing/tarvel-points/balance-history-aggregated', params }),
      extraOptions: { needs: [] },
      onQueryStarted: (_query, request) =>
        followRequest(request, {
          name: 'getBalanceHistory',
          error: ({ data }) => showErrorBody(data),
          private: true,
        }),
    }),

    /** Orders the bundle with this id. The customer pays for it afterwards. */
    purchaseBundle: build.mutation<BundlePaymentOrder, number>({
      query: (id) => ({ url: '/billing/purchase-bundle', method: 'POST', body: { id } }),
      extraOptions: { needs: ['orderId'] },
      onQueryStarted: (_id, request) =>
        followRequest(request, { name: 'purchaseBundle', private: true }),
    }),
  }),
});

export const {
  useLazyGetPointsBalanceQuery,
  useLazyGetPointsBalanceHistoryQuery,
  usePurchaseBundleMutation,
} = billingApi;
