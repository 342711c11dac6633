import { categoryInfoApi } from './catalog/categoryInfoApi';
import { loadAllVehicles, type KnownCar } from './catalog/loadAllVehicles';
import { requestPartList } from './catalog/requestPartList';
import { followRequest } from './followRequest';
import type { PartListReply } from './records/parts';
import { withNumericIds } from './withNumericIds';

interface PartsByIds {
  'page[limit]': number;
  'filter[id]': number[];
}

/**
 * All endpoints of the catalogue. Each file of `catalog/` injects its own into the API of the previous
 * one, so that this one has the types of all.
 */
export const catalogApi = categoryInfoApi.injectEndpoints({
  endpoints: (build) => ({
    /** True also loads the list of parts, false only the details of the query's car and category. */
    getPartList: build.query<PartListReply | null, boolean>({
      queryFn: requestPartList,
    }),

    getPartListBasedIds: build.query<PartListReply, PartsByIds>({
      query: (params) => ({ url: '/catalog/part/list', params: { 'page[offset]': 1, ...params } }),
      extraOptions: { lists: ['items'] },
      transformResponse: withNumericIds,
      onQueryStarted: (_ids, request) =>
        followRequest(request, { name: 'getPartListBasedIds', private: true }),
    }),

    getAllVehicles: build.query<'success', KnownCar>({
      async queryFn(car, { dispatch }) {
        await dispatch(loadAllVehicles(car));
        return { data: 'success' };
      },
    }),
  }),
});

export const {
  useGetBrandsQuery,
  useLazyGetBrandsQuery,
  useGetCategoriesQuery,
  useLazyGetCategoriesQuery,
  useLazyGetCarMakersQuery,
  useLazyGetModelLinesQuery,
  useLazyGetModificationsQuery,
  useLazyGetAllVehiclesQuery,
  useLazyGetPartListQuery,
  useLazyGetPartListBasedIdsQuery,
  useLazyGetAggregationQuery,
  useLazyGetAggregationPartsQuery,
} = catalogApi;
