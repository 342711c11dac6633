/*
 * Adds three content queries to the shared marketplace API and exports their hooks. Each query
 * turns its argument into a request, tidies the response where lists may be null, and hands the
 * running request to `followRequest`. Components therefore get lists that they can map without a
 * check, while failures are handled here.
 */
import { QUARTER_HOUR } from '@/api/cacheLifetimes';
import { followRequest } from '@/api/followRequest';
import { isRefetch } from '@/api/isRefetch';
import { marketplaceApi } from '@/api/marketplaceApi';
import type { HomeSlide, PageSummary } from '@/api/records/content';
import { showErrorBody } from '@/api/showErrorBody';
import { MEDIA_URL, WEBSITE_HOST } from '@/config/constants';

/** In seconds. */
const PAGE_LIFETIME = 5;

/** The shop's texts for sellers may be missing: show no error for them. */
const isSellerPage = (slug: string) => slug.startsWith('seller_');

/** Links to our own site are stored as paths. */
const toAddress = (url: string) => (url.includes('//') ? url : WEBSITE_HOST + url);

/** Requests for the shop's texts and for the slides of the home page. */
export const cmsApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    getContent: build.query<{ content?: string }, string>({
      // Encoding keeps the slug within one path segment: "a/b" is sent as "a%2Fb".
      query: (slug) => `/cms/page/${encodeURIComponent(slug)}`,
      extraOptions: { needs: [] },
      keepUnusedDataFor: PAGE_LIFETIME,
      // Returning early only skips the alert; the query still ends in an error that the component
      // can read.
      onQueryStarted(slug, request) {
        if (isSellerPage(slug)) return;
        followRequest(request, { name: 'getContent', error: ({ data }) => showErrorBody(data) });
      },
    }),

    getSlides: build.query<HomeSlide[], void>({
      query: () => '/cms/slider/home',
      extraOptions: { needs: [] },
      // "/best_offers/" gets the site's host in front, while "//partner.example/" contains "//"
      // and stays. A slide without a link keeps its empty value. `sort` works in place, but on the
      // new array from `map`, so the response is not reordered.
      transformResponse: ({ items }: { items?: HomeSlide[] | null }) =>
        (items ?? [])
          .map(({ url, image, ...slide }) => ({
            ...slide,
            url: url && toAddress(url),
            image: MEDIA_URL.base + image,
          }))
          .sort((a, b) => a.sort - b.sort),
      keepUnusedDataFor: QUARTER_HOUR,
      onQueryStarted: (_none, request) =>
        followRequest(request, {
          name: 'getSlides',
          error: ({ data }) => showErrorBody(data),
          isQuiet: isRefetch(request),
        }),
    }),

    getPageList: build.query<{ items: PageSummary[] }, Record<string, string | number>>({
      // The parameters are also part of the cache key, so each different set is fetched and kept
      // separately.
      query: (params) => ({ url: '/cms/page/list', params }),
      extraOptions: { needs: [] },
      transformResponse: ({ items }: { items?: PageSummary[] | null }) => ({ items: items ?? [] }),
      keepUnusedDataFor: QUARTER_HOUR,
      onQueryStarted: (_params, request) => followRequest(request, { name: 'getPageList' }),
    }),
  }),
});

export const {
  useGetContentQuery,
  useLazyGetContentQuery,
  useGetSlidesQuery,
  useGetPageListQuery,
} = cmsApi;
