import type { AppThunk } from '@/store/AppThunk';
import type { WishlistIdentifier } from '@/store/productActions';
import {
  receiveErrorGetWishlists,
  receiveGetWishlists,
  requestGetWishlists,
} from '@/store/wishlistSlice';
import { explainLostResponse } from './BaseQueryError';
import { followRequest, type StartedRequest } from './followRequest';
import { marketplaceApi } from './marketplaceApi';
import type { Wishlist } from './records/cart';
import type { PartListItem } from './records/parts';
import { refetchQuery } from './refetchQuery';
import { withNumericIds } from './withNumericIds';

export interface WishlistPartsArgs {
  /** "default" is the default list, "fromCart" the one for parts that left the cart as unavailable. */
  identifier: WishlistIdentifier | 'fromCart';
  partIds: number[];
}

/** Ids may be strings. */
interface WishlistReply extends Omit<Wishlist, 'id' | 'partIds'> {
  id: number | string;
  partIds?: (number | string)[] | null;
}

const toWishlist = ({ id, partIds, ...list }: WishlistReply): Wishlist => ({
  ...list,
  id: Number(id),
  partIds: partIds?.map(Number) ?? [],
});

const LISTS = { type: 'Wishlists', id: 'LIST' } as const;

/** The `onQueryStarted` of an endpoint that only reports its failures. */
const reportAs = (name: string) => (_query: unknown, request: StartedRequest<unknown>) =>
  followRequest(request, { name, private: true });

const reloadLists: AppThunk = (dispatch) => {
  void dispatch(refetchQuery(wishlistsApi.endpoints.getWishlists, { partsLimit: 0 }));
};

/** Shared by the endpoints that change wishlists. On success, the screens refetch what they show. */
const changeAs = (name: string) => ({
  transformErrorResponse: explainLostResponse,
  onQueryStarted: (_change: unknown, request: StartedRequest<unknown>) =>
    followRequest(request, {
      name,
      private: true,
      reload: (hasSucceeded) => (hasSucceeded ? undefined : reloadLists),
    }),
});

export const wishlistsApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    /** With `partsLimit`, each list has the ids of its first parts. */
    getWishlists: build.query<Wishlist[], { partsLimit?: number; isQuiet?: boolean } | void>({
      query: (options) => ({
        url: '/crm/wishlist/list',
        params: { partsLimit: options?.partsLimit ?? 0 },
      }),
      transformResponse: ({ items }: { items?: WishlistReply[] }) =>
        (items ?? []).map(toWishlist).filter(({ isSystem, count }) => !isSystem || count > 0),
      providesTags: [LISTS],
      onQueryStarted: (options, request) =>
        followRequest(request, {
          name: 'getWishlists',
          attempt: requestGetWishlists(),
          success: receiveGetWishlists,
          error: ({ data }) => receiveErrorGetWishlists(data),
          isQuiet: options?.isQuiet,
          subject: 'wishlists',
          private: true,
        }),
    }),

    addWishlist: build.mutation<Wishlist, { name: string; isDefault: boolean }>({
      query: (body) => ({ url: '/crm/wishlist', method: 'POST', body }),
      invalidatesTags: [LISTS],
      ...changeAs('addWishlist'),
    }),

    editWishlist: build.mutation<
      unknown,
      { id: number; payload: { name: string; isDefault?: boolean } }
    >({
      query: ({ id, payload }) => ({ url: `/crm/wishlist/${id}`, method: 'PUT', body: payload }),
      invalidatesTags: [LISTS],
      ...changeAs('editWishlist'),
    }),

    deleteWishlist: build.mutation<unknown, number>({
      query: (id) => ({ url: `/crm/wishlist/${id}`, method: 'DELETE' }),
      invalidatesTags: [LISTS],
      ...changeAs('deleteWishlist'),
    }),

    /** One list with all its parts. Its id may come from a link that somebody shared. */
    getWishlistSingle: build.query<Wishlist, number | string>({
      query: (id) => `/crm/wishlist/${encodeURIComponent(id)}`,
      extraOptions: { needs: ['id'] },
      transformResponse: toWishlist,
      onQueryStarted: reportAs('getWishlistSingle'),
    }),

    /** In any order. Parts that have left the catalogue are missing. */
    getWishlistParts: build.query<
      { items: PartListItem[] },
      { 'page[limit]': number; 'filter[id]': number[] }
    >({
      query: (filter) => ({
        url: '/catalog/part/list',
        params: { 'page[offset]': 1, ...filter },
      }),
      extraOptions: { lists: ['items'] },
      transformResponse: withNumericIds,
      onQueryStarted: reportAs('getWishlistParts'),
    }),

    removeWishlistParts: build.mutation<unknown, WishlistPartsArgs>({
      query: (body) => ({ url: '/crm/wishlist/parts/remove', method: 'POST', body }),
      ...changeAs('removeWishlistParts'),
    }),

    addWishlistParts: build.mutation<unknown, WishlistPartsArgs>({
      query: (body) => ({ url: '/crm/wishlist/parts/add', method: 'POST', body }),
      ...changeAs('addWishlistParts'),
    }),

    /** The lists that hold each part. A mutation, so that the response is never cached. */
    wishlistPartsExist: build.mutation<Record<number, WishlistIdentifier[]>, { partIds: number[] }>(
      {
        query: (body) => ({ url: '/crm/wishlist/parts/exist', method: 'POST', body }),
        extraOptions: { onlyReads: true },
        transformResponse: (lists: Record<number, WishlistIdentifier[]> | null) => lists ?? {},
        onQueryStarted: (_parts, request) =>
          followRequest(request, {
            name: 'wishlistPartsExist',
            private: true,
            replacesOlder: true,
          }),
      },
    ),
  }),
});

export const {
  useLazyGetWishlistsQuery,
  useAddWishlistMutation,
  useEditWishlistMutation,
  useDeleteWishlistMutation,
  useLazyGetWishlistSingleQuery,
  useLazyGetWishlistPartsQuery,
  useRemoveWishlistPartsMutation,
  useAddWishlistPartsMutation,
  useWishlistPartsExistMutation,
} = wishlistsApi;
