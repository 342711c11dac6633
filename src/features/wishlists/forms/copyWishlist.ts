import { toErrorBody, mayHaveChanged, type RequestError } from '@/api/BaseQueryError';
import type { Wishlist } from '@/api/records/cart';
import { refetchQuery } from '@/api/refetchQuery';
import { wishlistsApi } from '@/api/wishlistsApi';
import type { AppThunk } from '@/store/AppThunk';
import type { WishlistValues } from './useWishlistForm';

const UNTRACKED = { track: false } as const;

interface Outcome {
  copy?: Wishlist;
  /** If there is a copy, too, only its parts couldn't be added. */
  error?: RequestError;
}

const makeWishlist =
  (values: WishlistValues): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    const { addWishlist, getWishlists } = wishlistsApi.endpoints;
    const { data, error } = await dispatch(addWishlist.initiate(values, UNTRACKED));
    if (!error || !mayHaveChanged(error)) return { copy: data, error };
    // The response may have been lost: look for the new list. One that has parts was made elsewhere.
    const { data: lists } = await dispatch(refetchQuery(getWishlists, { partsLimit: 0 }));
    const made = lists?.find(({ name, count }) => name === values.name && count === 0);
    return made ? { copy: made } : { error };
  };

/**
 * Makes a new list with the parts of another one. If an earlier attempt couldn't add the parts, pass its
 * list as `unfilled`.
 */
export const copyWishlist =
  (shared: Wishlist, values: WishlistValues, unfilled?: Wishlist): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    const { editWishlist, addWishlistParts } = wishlistsApi.endpoints;
    const { partIds } = shared;
    let copy = unfilled && { ...unfilled, ...values };
    if (copy) {
      const change = { id: copy.id, payload: values };
      const { error } = await dispatch(editWishlist.initiate(change, UNTRACKED));
      // With status 404 the list was deleted: the next attempt makes another one.
      if (error) return { copy: toErrorBody(error).status === 404 ? undefined : unfilled, error };
    } else {
      const made = await dispatch(makeWishlist(values));
      if (!made.copy) return made;
      copy = made.copy;
    }
    if (partIds.length === 0) return { copy };
    const filling = { identifier: copy.id, partIds };
    const { error } = await dispatch(addWishlistParts.initiate(filling, UNTRACKED));
    return { copy, error };
  };
