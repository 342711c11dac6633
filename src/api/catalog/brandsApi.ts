/*
 * Adds queries for the featured brands, a single brand and the categories to the marketplace API.
 * Each answer is kept for a day after its last use and is also handed to the store, through the
 * actions that `followRequest` gets for the start, success and failure of a request. The two lists
 * count as quiet when they are refetched or when the catalogue state already has entries.
 */
import {
  getBrandsAttempt,
  getBrandsError,
  getBrandsSuccess,
  getCategoriesAttempt,
  getCategoriesError,
  getCategoriesSuccess,
} from '@/store/catalogActions';
import { getBrandInfoAttempt, getBrandInfoError, getBrandInfoSuccess } from '@/store/partsActions';
import type { RootState } from '@/store/rootReducer';
import { toErrorBody } from '../BaseQueryError';
import { DAY } from '../cacheLifetimes';
import { followRequest } from '../followRequest';
import { isRefetch } from '../isRefetch';
import { marketplaceApi } from '../marketplaceApi';
import type { BrandInfo, Category, FeaturedBrand } from '../records/parts';

/** The home page shows the saved lists at once, so refetching them can be quiet. */
const catalogOf = ({ getState }: { getState: () => unknown }) => (getState() as RootState).catalog;

export const brandsApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    getBrands: build.query<{ items: FeaturedBrand[] }, void>({
      query: () => ({
        url: '/catalog/brand/list',
        params: { 'page[limit]': -1, 'filter[featured]': 1, sort: 'sort' },
      }),
      extraOptions: { lists: ['items'] },
      keepUnusedDataFor: DAY,
      onQueryStarted: (_none, request) =>
        followRequest(request, {
          name: 'getBrands',
          attempt: getBrandsAttempt(),
          // The copy keeps the array in the store apart from the one in the query cache.
          success: ({ items }) => getBrandsSuccess([...items]),
          error: ({ data }) => getBrandsError(data),
          isQuiet: isRefetch(request) || catalogOf(request).brands.length > 0,
          showAlert: true,
        }),
    }),

    getBrandInfo: build.query<BrandInfo, number>({
      query: (id) => `/catalog/brand/${id}`,
      keepUnusedDataFor: DAY,
      onQueryStarted: (id, request) =>
        followRequest(request, {
          name: 'getBrandInfo',
          attempt: getBrandInfoAttempt(),
          // The id that was asked for replaces any id in the reply, so the stored brand can be
          // matched with the request.
          success: (brand) => getBrandInfoSuccess({ ...brand, id }),
          error: (failure) => getBrandInfoError(toErrorBody(failure)),
          replacesOlder: true,
        }),
    }),

    getCategories: build.query<{ items: Category[] }, void>({
      query: () => '/catalog/category/list',
      extraOptions: { lists: ['items'] },
      keepUnusedDataFor: DAY,
      onQueryStarted: (_none, request) =>
        followRequest(request, {
          name: 'getCategories',
          attempt: getCategoriesAttempt(),
          // `sort` works in place, and cached data must not be changed, so a copy is sorted.
          // Categories with `sort` 30, 10 and 20 end up as 10, 20, 30.
          success: ({ items }) => getCategoriesSuccess([...items].sort((a, b) => a.sort - b.sort)),
          error: ({ data }) => getCategoriesError(data),
          isQuiet: isRefetch(request) || catalogOf(request).categories.length > 0,
          showAlert: true,
        }),
    }),
  }),
});
