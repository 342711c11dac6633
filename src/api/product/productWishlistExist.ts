import { auth } from '@/platform/auth';
import type { AppThunk } from '@/store/AppThunk';
import {
  receiveErrorProductWishlistExist,
  receiveProductWishlistExist,
  requestProductWishlistExist,
} from '@/store/productActions';
import { onApiError } from '../onApiError';
import { failureOf, isGivenUp } from '../RequestFailure';
import { wishlistsApi } from '../wishlistsApi';

/** Loads which of the customer's wishlists hold a part. What is known stays when that fails. */
export const productWishlistExist =
  (productId: number, { showAlert = true } = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!auth.currentUser || !getState().user.access_token) return;
    dispatch(requestProductWishlistExist(productId));
    const { data, error: reason } = await dispatch(
      wishlistsApi.endpoints.wishlistPartsExist.initiate(
        { partIds: [productId] },
        { track: false },
      ),
    );
    // It is given up when she signs out.
    if (!reason || isGivenUp(reason)) {
      dispatch(receiveProductWishlistExist(data?.[productId] ?? [], productId));
      return;
    }
    const error = failureOf(reason);
    dispatch(receiveErrorProductWishlistExist(error, productId));
    dispatch(onApiError({ error, name: 'productWishlistExist', showAlert }));
  };
