import { categoryInfoApi } from './catalog/categoryInfoApi';
import { loadAllVehicles, type KnownCar } from './catalog/loadAllVehicles';
import { requestPartList } from './catalog/requestPartList';
import { followRequest } from './followRequest';
import type { PartListReply } from './records/parts';
import { toPartsByIds } from './toPartsByIds';

interface PartsByIds {
  'page[limit]': number;
  'filter[id]': number[];
}

/**
 * The endpoints of the catalogue. Each file of `catalog/` adds its own to those of the one before,
 * so that here they are all known.
 */
export const catalogApi = categoryInfoApi.injectEndpoints({
  endpoints: (build) => ({
    /** The argument tells whether to load the list, or only what is told about the query. */
    getPartList: build.query<PartListReply | null, boolean>({
      queryFn: requestPartList,
    }),

    getPartListBasedIds: build.query<PartListReply, PartsByIds>({
      query: (params) => ({ url: '/catalog/part/list', params: { 'page[offset]': 1, ...params } }),
      extraOptions: { lists: ['items'] },
      transformResponse: toPartsByIds,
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
