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
 * Loads which of the customer's wishlists hold a part. Where that is known, nobody has asked for it: she
 * can go on adding the part meanwhile, and what is known stays when it fails.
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
    // A newer question has taken its place, or she has signed out.
    if (isAborted(reason)) return;
    if (!reason) {
      // She may have added the part since: the answer doesn't know of it.
      const isNewest = getState().product.wishlistsWithPart === known;
      if (isNewest) dispatch(receiveProductWishlistExist(data[productId] ?? [], productId));
      return;
    }
    const error = toErrorBody(reason);
    if (!isKnown) dispatch(receiveErrorProductWishlistExist(error, productId));
    dispatch(onApiError({ error, name: 'productWishlistExist', showAlert: showAlert && !isKnown }));
  };
