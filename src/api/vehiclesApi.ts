import { isCar, toCar } from './catalog/toCars';
import { followRequest } from './followRequest';
import { marketplaceApi } from './marketplaceApi';
import type { LookwellResult } from './records/lookwell';
import type { ModificationInfo } from './records/vehicles';
import { toLookwellResult } from './toLookwellResult';

interface NumberPlateRequest {
  numberPlate: string;
  /**
   * `categoryId` looks up the car, which may cost points, and is the category to search in next.
   * `modificationId` saves which exact car has the plate.
   */
  payload: { categoryId: number } | { modificationId: number };
}

/** Single cars. The lists of cars belong to the catalogue. */
export const vehiclesApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    getVehicleByNumberPlate: build.mutation<LookwellResult, NumberPlateRequest>({
      query: ({ numberPlate, payload }) => ({
        url: `/pim/vehicle/number-plate/${encodeURIComponent(numberPlate.toUpperCase())}`,
        method: 'POST',
        body: payload,
      }),
      transformResponse: toLookwellResult,
      onQueryStarted: (_request, request) =>
        followRequest(request, { name: 'getVehicleByNumberPlate' }),
    }),

    getModificationInfo: build.query<ModificationInfo, number>({
      query: (id) => ({
        url: `/catalog/vehicle/modification/${id}`,
        validateStatus: ({ ok }, body) => ok && isCar(body),
      }),
      transformResponse: (car: ModificationInfo, _meta, id) => ({ ...toCar(car), id }),
      keepUnusedDataFor: 0,
      onQueryStarted: (_id, request) => followRequest(request, { name: 'getModificationInfo' }),
    }),
  }),
});

export const { useGetVehicleByNumberPlateMutation, useLazyGetModificationInfoQuery } = vehiclesApi;
