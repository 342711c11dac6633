import { QUARTER_HOUR } from '@/api/cacheLifetimes';
import { followRequest } from '@/api/followRequest';
import { marketplaceApi } from '@/api/marketplaceApi';
import type { LookwellResult } from '@/api/records/lookwell';
import { toLookwellResult } from '@/api/toLookwellResult';

interface NumberPlateLookup {
  numberPlate: string;
  /** The category to search in next. */
  categoryId: number;
  /** The uid of the customer, who may have paid for the result: nobody else gets it from the cache. */
  customer?: string;
}

export const numberPlateApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    /**
     * Finds the car of a number plate, which may cost points. If the customer leaves before the response,
     * the cache keeps the result for the next lookup of the same plate.
     */
    lookUpNumberPlate: build.query<LookwellResult, NumberPlateLookup>({
      query: ({ numberPlate, categoryId }) => ({
        url: `/pim/vehicle/number-plate/${encodeURIComponent(numberPlate)}`,
        method: 'POST',
        body: { categoryId },
      }),
      transformResponse: toLookwellResult,
      keepUnusedDataFor: QUARTER_HOUR,
      onQueryStarted: (_lookup, request) =>
        followRequest(request, { name: 'getVehicleByNumberPlate' }),
    }),
  }),
});
