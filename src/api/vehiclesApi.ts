import { isCar, toCar } from './catalog/toCars';
import { followRequest } from './followRequest';
import { marketplaceApi } from './marketplaceApi';
import type { ModificationInfo } from './records/vehicles';

/** Single cars. The lists of cars belong to the catalogue. */
export const vehiclesApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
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

export const { useLazyGetModificationInfoQuery } = vehiclesApi;
