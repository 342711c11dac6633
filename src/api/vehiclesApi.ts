import { isRecord } from '@/platform/isRecord';
import { isCar, toCar } from './catalog/toCars';
import { followRequest } from './followRequest';
import { marketplaceApi } from './marketplaceApi';
import type { LookwellResult } from './records/lookwell';
import type { ModificationInfo } from './records/vehicles';

interface NumberPlateQuery {
  numberPlate: string;
  /** The category to go on searching in, or the car that the customer's answers led to. */
  payload: { categoryId: number } | { modificationId: number };
}

/** A plate without a car may have no result either: there is nothing to go on with. */
const isLookup = ({ ok }: Response, body: unknown) =>
  ok && isRecord(body) && isRecord(body.query) && Boolean(body.result || !body.query.brand);

/** Single cars. The lists of cars belong to the catalogue. */
export const vehiclesApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    getVehicleByNumberPlate: build.mutation<LookwellResult, NumberPlateQuery>({
      query: ({ numberPlate, payload }) => ({
        url: `/pim/vehicle/number-plate/${encodeURIComponent(numberPlate.toUpperCase())}`,
        method: 'POST',
        body: payload,
        validateStatus: isLookup,
      }),
      extraOptions: { onlyReads: true },
      transformResponse: ({ query, result }: LookwellResult) => ({ query, result: result ?? {} }),
      onQueryStarted: (_query, request) =>
        followRequest(request, { name: 'getVehicleByNumberPlate' }),
    }),

    getModificationInfo: build.query<ModificationInfo, number>({
      query: (id) => ({
        url: `/catalog/vehicle/modification/${id}`,
        validateStatus: ({ ok }, body) => ok && isCar(body),
      }),
      extraOptions: { needs: ['id'] },
      transformResponse: (car: ModificationInfo) => toCar(car),
      keepUnusedDataFor: 0,
      onQueryStarted: (_id, request) => followRequest(request, { name: 'getModificationInfo' }),
    }),
  }),
});

export const { useGetVehicleByNumberPlateMutation, useLazyGetModificationInfoQuery } = vehiclesApi;
