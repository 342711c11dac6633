import type { Wishlist } from '@/api/records/cart';
import { failureOf } from '@/api/RequestFailure';
import { wishlistsApi } from '@/api/wishlistsApi';
import type { AppThunk } from '@/store/AppThunk';
import type { WishlistValues } from './useWishlistForm';

const UNTRACKED = { track: false } as const;

/**
 * Makes a new list with the parts of another one. `unfilled` is the list of an earlier try, whose
 * parts couldn't be added; an error with a copy tells that this is so again.
 */
export const copyWishlist =
  (
    { partIds }: Wishlist,
    values: WishlistValues,
    unfilled?: Wishlist,
  ): AppThunk<Promise<{ copy?: Wishlist; error?: unknown }>> =>
  async (dispatch) => {
    const { addWishlist, editWishlist, addWishlistParts } = wishlistsApi.endpoints;
    let copy = unfilled && { ...unfilled, ...values };
    if (copy) {
      const change = { id: copy.id, payload: values };
      const { error } = await dispatch(editWishlist.initiate(change, UNTRACKED));
      // She may have deleted it. Then the next try makes another one.
      if (error) return { copy: failureOf(error).status === 404 ? undefined : unfilled, error };
    } else {
      const { data, error } = await dispatch(addWishlist.initiate(values, UNTRACKED));
      if (!data) return { error };
      copy = data;
    }
    if (partIds.length === 0) return { copy };
    const filling = { identifier: copy.id, partIds };
    const { error } = await dispatch(addWishlistParts.initiate(filling, UNTRACKED));
    return { copy, error };
  };
