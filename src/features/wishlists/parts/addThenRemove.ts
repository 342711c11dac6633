import { mayHaveChanged, type RequestError } from '@/api/BaseQueryError';
import { wishlistsApi, type WishlistPartsArgs } from '@/api/wishlistsApi';
import type { AppThunk } from '@/store/AppThunk';

interface Outcome {
  error?: RequestError;
  /** The lists may have changed, even if there is an error. */
  hasChanged: boolean;
}

/** Adds parts to a list and, if that succeeds, removes parts from the same list or another one. */
export const addThenRemove =
  (added: WishlistPartsArgs, removed: WishlistPartsArgs): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    const { addWishlistParts, removeWishlistParts } = wishlistsApi.endpoints;
    const { error } = await dispatch(addWishlistParts.initiate(added, { track: false }));
    if (error) return { error, hasChanged: mayHaveChanged(error) };
    const removal = await dispatch(removeWishlistParts.initiate(removed, { track: false }));
    return { error: removal.error, hasChanged: true };
  };
