import { auth } from '@/platform/auth';
import {
  receiveErrorProductWishlistExist,
  receiveProductWishlistExist,
  requestProductWishlistExist,
} from '@/store/productActions';
import type { RootState } from '@/store/rootReducer';
import type { AppDispatch } from '@/store/store';
import { failureOf } from '../failureOf';
import { isGivenUp } from '../isGivenUp';
import { onApiError } from '../onApiError';
import { wishlistsApi } from '../wishlistsApi';

/** Loads which of the customer's wishlists hold a part. */
export const productWishlistExist =
  (productId: number) => async (dispatch: AppDispatch, getState: () => RootState) => {
    if (!auth.currentUser || !getState().user.access_token) return;
    dispatch(requestProductWishlistExist(productId));
    const { data, error: reason } = await dispatch(
      wishlistsApi.endpoints.wishlistPartsExist.initiate(
        { partIds: [productId] },
        { track: false },
      ),
    );
    if (data) {
      dispatch(receiveProductWishlistExist(data[productId] ?? [], productId));
      return;
    }
    if (isGivenUp(reason)) return;
    const error = failureOf(reason);
    dispatch(receiveErrorProductWishlistExist(error, productId));
    dispatch(onApiError({ error, name: 'productWishlistExist', showAlert: true }));
  };
