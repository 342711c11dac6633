/*
 * Fetches the parts of a list in a single request and puts the answer into the order of the list's
 * own ids.
 */
import type { RequestError } from '@/api/BaseQueryError';
import type { Wishlist } from '@/api/records/cart';
import type { PartListItem } from '@/api/records/parts';
import { refetchQuery } from '@/api/refetchQuery';
import { wishlistsApi } from '@/api/wishlistsApi';
import type { AppThunk } from '@/store/AppThunk';

/** The parts of a list as they are offered now, in the list's order. */
export const loadParts =
  ({ partIds }: Wishlist): AppThunk<Promise<{ data?: PartListItem[]; error?: RequestError }>> =>
  async (dispatch) => {
    if (partIds.length === 0) return { data: [] };
    // The limit equals the number of ids, so one page can hold them all.
    const filter = { 'page[limit]': partIds.length, 'filter[id]': partIds };
    const { getWishlistParts } = wishlistsApi.endpoints;
    const { data, error } = await dispatch(refetchQuery(getWishlistParts, filter));
    if (!data) return { error };
    const found = new Map(data.items.map((part) => [part.id, part]));
    // Ids without a part in the answer are dropped: ids 7, 3, 9 with parts 3 and 7 found give 7,
    // 3.
    return { data: partIds.flatMap((id) => found.get(id) ?? []) };
  };
