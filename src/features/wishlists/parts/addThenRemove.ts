import { wishlistsApi, type WishlistParts } from '@/api/wishlistsApi';
import type { AppThunk } from '@/store/AppThunk';

/** Takes parts off a list once others, or the same ones on another list, have been added. */
export const addThenRemove =
  (added: WishlistParts, removed: WishlistParts): AppThunk<Promise<{ error?: unknown }>> =>
  async (dispatch) => {
    const { addWishlistParts, removeWishlistParts } = wishlistsApi.endpoints;
    const { error } = await dispatch(addWishlistParts.initiate(added, { track: false }));
    if (error) return { error };
    return dispatch(removeWishlistParts.initiate(removed, { track: false }));
  };
