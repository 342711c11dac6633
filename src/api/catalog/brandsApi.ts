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
import { DAY } from '../cacheLifetimes';
import { followRequest } from '../followRequest';
import { isAskedAgain } from '../isAskedAgain';
import { marketplaceApi } from '../marketplaceApi';
import type { BrandInfo, Category, FeaturedBrand } from '../records/parts';
import { failureOf } from '../RequestFailure';

/** What is there from the last visit stands on the home page at once. */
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
          success: ({ items }) => getBrandsSuccess([...items]),
          error: ({ data }) => getBrandsError(data),
          isQuiet: isAskedAgain(request) || catalogOf(request).brands.length > 0,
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
          success: (brand) => getBrandInfoSuccess({ ...brand, id }),
          error: (failure) => getBrandInfoError(failureOf(failure)),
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
          success: ({ items }) => getCategoriesSuccess([...items].sort((a, b) => a.sort - b.sort)),
          error: ({ data }) => getCategoriesError(data),
          isQuiet: isAskedAgain(request) || catalogOf(request).categories.length > 0,
          showAlert: true,
        }),
    }),
  }),
});
