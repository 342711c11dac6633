import { toErrorBody, mayHaveChanged, type RequestError } from '@/api/BaseQueryError';
import type { Wishlist } from '@/api/records/cart';
import { refetchQuery } from '@/api/refetchQuery';
import { wishlistsApi } from '@/api/wishlistsApi';
import type { AppThunk } from '@/store/AppThunk';
import type { WishlistValues } from './useWishlistForm';

const UNTRACKED = { track: false } as const;

interface Outcome {
  copy?: Wishlist;
  /** With a copy it tells that the parts are missing. */
  error?: RequestError;
}

const makeWishlist =
  (values: WishlistValues): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    const { addWishlist, getWishlists } = wishlistsApi.endpoints;
    const { data, error } = await dispatch(addWishlist.initiate(values, UNTRACKED));
    if (!error || !mayHaveChanged(error)) return { copy: data, error };
    // The answer may have been lost. A list with parts was made elsewhere: it is no copy.
    const { data: lists } = await dispatch(refetchQuery(getWishlists, { partsLimit: 0 }));
    const made = lists?.find(({ name, count }) => name === values.name && count === 0);
    return made ? { copy: made } : { error };
  };

/**
 * Makes a new list with the parts of another one. `unfilled` is the list of an earlier try, whose
 * parts couldn't be added; an error with a copy tells that this is so again.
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
      // She may have deleted it. Then the next try makes another one.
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
