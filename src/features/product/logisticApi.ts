import { followRequest } from '@/api/followRequest';
import { marketplaceApi } from '@/api/marketplaceApi';
import type { PickupPoint } from '@/api/records/checkout';

/** Requests about the points where offers can be collected. */
export const logisticApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    getLogisticKiosk: build.query<PickupPoint[], { id?: number[] }>({
      query: ({ id = [] }) => {
        const query = new URLSearchParams(id.map((point) => ['id[]', String(point)])).toString();
        return query ? `/logistic/kiosk?${query}` : '/logistic/kiosk';
      },
      extraOptions: { needs: 'list' },
      // Drop points without an address: nobody could find them.
      transformResponse: (points: PickupPoint[]) => points.filter(({ address }) => address),
      onQueryStarted: (_ids, request) => followRequest(request, { name: 'getLogisticKiosk' }),
    }),
  }),
});

export const { useGetLogisticKioskQuery, useLazyGetLogisticKioskQuery } = logisticApi;
