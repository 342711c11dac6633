/*
 * Adds the part endpoints to `partOffersApi`, so that one API object serves both parts and their
 * offers. Most endpoints hand their request to `followRequest`, with callbacks that turn its
 * stages into product actions. Loading a part also starts a chain: once its reply is stored,
 * `getOtherProductInfo` requests the offers, fitting cars and wishlists. `requestedProduct` in the
 * product state decides whether a part's reply is still wanted, so it must follow the latest
 * request, even one that RTK Query skips as a duplicate.
 */
import type { FetchArgs } from '@reduxjs/toolkit/query';
import {
  receiveErrorPartsSimpleList,
  receiveErrorProductPartInfo,
  receivePartsSimpleList,
  receiveProduct,
  requestPartsSimpleList,
  requestProduct,
} from '@/store/productActions';
import type { RootState } from '@/store/rootReducer';
import { toErrorBody, isPermanentError } from './BaseQueryError';
import { followRequest } from './followRequest';
import { getOtherProductInfo } from './product/getOtherProductInfo';
import { onDeduplicatedQuery } from './product/onDeduplicatedQuery';
import { partOffersApi } from './product/partOffersApi';
import { reportNumberVisibility } from './product/reportNumberVisibility';
import type {
  CrossLinkCounts,
  CrossLinkPage,
  CrossLinkReply,
  CrossLinkType,
  PartInfo,
  PartSummary,
} from './records/parts';
import type { ApiVersion } from './serviceNames';

interface PartInfoQuery {
  id: number;
  /** The delivery PIN for the offers, which are requested after the part. */
  pin?: number | string;
}

interface CrossLinkQuery {
  partId: number;
  type: CrossLinkType;
  /** The page's number, from 1. */
  offset?: number;
  /**
   * If absent or 0, `crossLinkRequest` asks for 4 parts.
   */
  limit?: number;
  pin?: number | string;
}

/**
 * The type, limit and page are left out because `getReplacements` sets them itself.
 */
type ReplacementsQuery = Pick<CrossLinkQuery, 'partId' | 'pin'>;

/**
 * Serves both as the page size sent and as the divisor for finding the last page. The two must
 * agree, or pages would be skipped or requested past the end.
 */
const REPLACEMENTS_LIMIT = 48;

/**
 * Uses `||`, so 0 falls back to the default just as a missing value does. `page[offset]` carries a
 * page number, not a count of parts to skip.
 */
const crossLinkRequest = ({ partId, type, offset, limit, pin }: CrossLinkQuery): FetchArgs => ({
  url: `/pim/part/${partId}/cross-link/list`,
  params: {
    'filter[type]': type,
    'page[limit]': limit || 4,
    'page[offset]': offset || 1,
    pin: pin || undefined,
  },
});

/** Without a size there are no other pages. */
const toPage = ({ items, list }: CrossLinkReply, page = 1): CrossLinkPage => ({
  items,
  list: { size: list?.size ?? 0, page },
});

/** Restores the requested ids: the response may have them as strings. */
function restoreIds(parts: PartSummary[], ids: number[]): PartSummary[] {
  // Keys are strings so that 12 and "12" meet: a response id of "12" becomes the requested number
  // 12. An id that wasn't requested stays as it came.
  const requestedIds = new Map(ids.map((id) => [String(id), id]));
  return parts.map((part) => ({ ...part, id: requestedIds.get(String(part.id)) ?? part.id }));
}

/** No alert for this status: the product page itself shows the error, as it does for a missing part. */
const BROKEN = 500;
const NOT_COUNTABLE = 422;

/** Requests for known parts: one with all its details, the parts linked to it, summaries. */
export const partApi = partOffersApi.injectEndpoints({
  endpoints: (build) => ({
    getPartInfo: build.query<PartInfo, PartInfoQuery>({
      // The PIN isn't sent here. `onQueryStarted` passes it on to the requests that follow.
      query: ({ id }) => `/catalog/part/${id}`,
      extraOptions: { needs: ['id'] },
      // The response may have the id as a string.
      transformResponse: (part: PartInfo, _meta, { id }) => ({ ...part, id }),
      onQueryStarted({ id, pin }, request) {
        // A function, because the state must be read anew when the reply arrives, not when the
        // request starts.
        const state = () => request.getState() as RootState;
        // If `requestedProduct` is 7 by the time part 5 replies, that reply is outdated. The
        // comparison is strict, so both ids must be numbers.
        const isOutdated = () => state().product.requestedProduct !== id;
        // Read once at the start: a profile that arrives during the request doesn't cause a
        // report.
        const hasProfile = Boolean(state().user.profile);
        followRequest(request, {
          name: 'getPartInfo',
          attempt: requestProduct(id),
          // An outdated reply is neither stored nor reported, and doesn't start the further
          // requests. Otherwise a slow reply could replace the part that the customer has since
          // opened.
          success: (part) => (dispatch) => {
            if (isOutdated()) return;
            dispatch(receiveProduct(id, part));
            if (hasProfile) reportNumberVisibility(part);
            dispatch(getOtherProductInfo(id, pin));
          },
          error: (failure) => (dispatch) => {
            if (!isOutdated()) dispatch(receiveErrorProductPartInfo(toErrorBody(failure)));
          },
          // The alert needs all three conditions: the part is still the requested one, the status
          // isn't `BROKEN`, and the error isn't permanent.
          showAlert: (data) =>
            !isOutdated() && data.status !== BROKEN && !isPermanentError({ data }),
          replacesOlder: true,
        });
      },
    }),

    /** Summaries of the current screen's parts. The product state holds one such list at a time. */
    getPartsSimpleList: build.mutation<
      PartSummary[],
      { filters: { ids: number[] }; isQuiet?: boolean }
    >({
      query: ({ filters }) => ({
        url: '/pim/part/simple-list',
        method: 'POST',
        body: { filters },
      }),
      extraOptions: { needs: 'list', onlyReads: true },
      // Callers can match summaries to their own numeric ids with `===`, since the ids are
      // restored here.
      transformResponse: (parts: PartSummary[], _meta, { filters }) =>
        restoreIds(parts, filters.ids),
      onQueryStarted: ({ isQuiet }, request) =>
        followRequest(request, {
          name: 'getPartsSimpleList',
          attempt: requestPartsSimpleList(),
          success: receivePartsSimpleList,
          error: ({ data }) => receiveErrorPartsSimpleList(data),
          isQuiet,
          private: true,
          replacesOlder: true,
        }),
    }),

    /** The same request, but the result goes only to the caller, not into the product state. */
    getPartSummaries: build.query<PartSummary[], number[]>({
      query: (ids) => ({
        url: '/pim/part/simple-list',
        method: 'POST',
        body: { filters: { ids } },
      }),
      extraOptions: { needs: 'list', onlyReads: true },
      transformResponse: (parts: PartSummary[], _meta, ids) => restoreIds(parts, ids),
      onQueryStarted: (_ids, request) =>
        followRequest(request, { name: 'getPartSummaries', private: true }),
    }),

    getCrossLinkList: build.query<CrossLinkPage, CrossLinkQuery>({
      query: crossLinkRequest,
      // Without an offset, `toPage` falls back to page 1, the same page that the request asks for.
      transformResponse: (reply: CrossLinkReply, _meta, { offset }) => toPage(reply, offset),
      extraOptions: { apiVersion: 'v2' satisfies ApiVersion, lists: ['items'] },
      onQueryStarted: (_query, request) => followRequest(request, { name: 'getCrossLinkList' }),
    }),

    /** All replacements for a part, page by page. Those fulfilled by Tarvel come first. */
    getReplacements: build.infiniteQuery<CrossLinkPage, ReplacementsQuery, number>({
      infiniteQueryOptions: {
        initialPageParam: 1,
        // With a size of 100, page 1 gives 48 < 100 and page 2 gives 96 < 100, so page 3 follows;
        // there 144 < 100 fails and loading ends. A size of exactly 96 ends after page 2, and a
        // reply without a size after page 1.
        getNextPageParam: ({ list }, _pages, page) =>
          page * REPLACEMENTS_LIMIT < list.size ? page + 1 : undefined,
      },
      // The fixed values come after the spread, so they win over anything in `queryArg`.
      query: ({ queryArg, pageParam }) =>
        crossLinkRequest({
          ...queryArg,
          type: 'allSortedByFbb',
          limit: REPLACEMENTS_LIMIT,
          offset: pageParam,
        }),
      transformResponse: (reply: CrossLinkReply, _meta, { pageParam }) => toPage(reply, pageParam),
      extraOptions: { apiVersion: 'v2' satisfies ApiVersion, lists: ['items'] },
      onQueryStarted: (_query, request) => followRequest(request, { name: 'getCrossLinkList' }),
    }),

    getCrossLinkCount: build.query<CrossLinkCounts, number>({
      query: (id) => `/pim/part/${id}/cross-link/count`,
      onQueryStarted: (_id, request) =>
        followRequest(request, {
          name: 'getCrossLinkCount',
          replacesOlder: true,
          showAlert: ({ status }) => status !== NOT_COUNTABLE,
        }),
    }),
  }),
});

// A skipped duplicate doesn't run `onQueryStarted`, so its `requestProduct` would be missing and
// `isOutdated` could judge the pending reply by another part's id.
onDeduplicatedQuery(partApi.endpoints.getPartInfo, ({ id }) => requestProduct(id));

/**
 * The offer hooks come from `partOffersApi`, whose endpoints `partApi` includes.
 */
export const {
  useLazyGetPartInfoQuery,
  useGetPartsSimpleListMutation,
  useLazyGetCrossLinkListQuery,
  useLazyGetCrossLinkCountQuery,
  useLazyGetPartOffersServiceKitsQuery,
  useLazyGetSuppliersQuery,
  useLazyGetPartOffersQuery,
  useLazyGetBulkPartOffersQuery,
} = partApi;
