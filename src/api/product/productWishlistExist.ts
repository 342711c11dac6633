import { auth } from '@/platform/auth';
import type { AppThunk } from '@/store/AppThunk';
import {
  receiveErrorProductWishlistExist,
  receiveProductWishlistExist,
  requestProductWishlistExist,
} from '@/store/productActions';
import { toErrorBody, isAborted } from '../BaseQueryError';
import { onApiError } from '../onApiError';
import { wishlistsApi } from '../wishlistsApi';

/**
 * Loads which of the customer's wishlists hold a part. If that is known already, it refreshes silently:
 * no loading state, and a failure keeps the old value.
 */
export const productWishlistExist =
  (productId: number, { showAlert = true } = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!auth.currentUser || !getState().user.access_token) return;
    const { wishlistsPart, wishlistsWithPartLoading, wishlistsWithPartError } = getState().product;
    const isKnown =
      wishlistsPart === productId && !wishlistsWithPartLoading && !wishlistsWithPartError;
    if (!isKnown) dispatch(requestProductWishlistExist(productId));
    const { wishlistsWithPart: known } = getState().product;

    const { data, error: reason } = await dispatch(
      wishlistsApi.endpoints.wishlistPartsExist.initiate(
        { partIds: [productId] },
        { track: false },
      ),
    );
    // Aborted by a newer request or by a sign-out.
    if (isAborted(reason)) return;
    if (!reason) {
      // If the part was added to a list during the request, the response may lack that.
      const isNewest = getState().product.wishlistsWithPart === known;
      if (isNewest) dispatch(receiveProductWishlistExist(data[productId] ?? [], productId));
      return;
    }
    const error = toErrorBody(reason);
    if (!isKnown) dispatch(receiveErrorProductWishlistExist(error, productId));
    dispatch(onApiError({ error, name: 'productWishlistExist', showAlert: showAlert && !isKnown }));
  };
