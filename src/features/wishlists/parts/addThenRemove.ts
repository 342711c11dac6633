import { mayHaveChanged, type RequestError } from '@/api/BaseQueryError';
import { wishlistsApi, type WishlistPartsArgs } from '@/api/wishlistsApi';
import type { AppThunk } from '@/store/AppThunk';

interface Outcome {
  error?: RequestError;
  /** Lists may hold other parts than before, though not all has worked. */
  hasChanged: boolean;
}

/** Takes parts off a list once others, or the same ones on another list, have been added. */
export const addThenRemove =
  (added: WishlistPartsArgs, removed: WishlistPartsArgs): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    const { addWishlistParts, removeWishlistParts } = wishlistsApi.endpoints;
    const { error } = await dispatch(addWishlistParts.initiate(added, { track: false }));
    if (error) return { error, hasChanged: mayHaveChanged(error) };
    const answer = await dispatch(removeWishlistParts.initiate(removed, { track: false }));
    return { error: answer.error, hasChanged: true };
  };
