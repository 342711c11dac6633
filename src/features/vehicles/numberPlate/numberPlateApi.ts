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

interface NumberPlateCar {
  numberPlate: string;
  modificationId: number;
}

const createRequest = (numberPlate: string, body: object) => ({
  url: `/pim/vehicle/number-plate/${encodeURIComponent(numberPlate)}`,
  method: 'POST',
  body,
});

export const numberPlateApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    /**
     * Finds the car of a number plate, which may cost points. If the customer leaves before the response,
     * the cache keeps the result for the next lookup of the same plate.
     */
    getVehicleByNumberPlate: build.query<LookwellResult, NumberPlateLookup>({
      query: ({ numberPlate, categoryId }) => createRequest(numberPlate, { categoryId }),
      transformResponse: toLookwellResult,
      keepUnusedDataFor: QUARTER_HOUR,
      onQueryStarted: (_lookup, request) =>
        followRequest(request, { name: 'getVehicleByNumberPlate' }),
    }),

    /** Saves which exact car has a number plate. */
    saveNumberPlateCar: build.mutation<unknown, NumberPlateCar>({
      query: ({ numberPlate, modificationId }) => createRequest(numberPlate, { modificationId }),
      onQueryStarted: (_car, request) =>
        followRequest(request, { name: 'getVehicleByNumberPlate' }),
    }),
  }),
});

export const { useSaveNumberPlateCarMutation } = numberPlateApi;
