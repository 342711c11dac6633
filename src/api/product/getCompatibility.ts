/*
 * Requests the cars for a part, records the start and the outcome in the product state, and also
 * returns the cars to the caller.
 */
import type { AppThunk } from '@/store/AppThunk';
import {
  receiveErrorProductCompatibility,
  receiveProductCompatibility,
  requestProductCompatibility,
} from '@/store/productActions';
import { toErrorBody, isAborted } from '../BaseQueryError';
import { catalogApi } from '../catalogApi';
import { onApiError } from '../onApiError';
import type { ModificationReply } from '../records/vehicles';

/** Loads the cars that a part fits. Returns undefined if the request failed. */
export const getCompatibility =
  (
    productId: number,
    { showAlert = true } = {},
  ): AppThunk<Promise<ModificationReply[] | undefined>> =>
  async (dispatch) => {
    dispatch(requestProductCompatibility(productId));
    // Without a subscription, this call doesn't keep the result in RTK Query's cache.
    const { data, error: reason } = await dispatch(
      catalogApi.endpoints.getModificationList.initiate(
        { 'filter[applicableTo]': productId },
        { subscribe: false },
      ),
    );
    if (data) {
      dispatch(receiveProductCompatibility(data, productId));
      return data.items;
    }
    const error = toErrorBody(reason);
    dispatch(receiveErrorProductCompatibility(error, productId));
    // An aborted request still ends as an error in the state, but isn't passed to `onApiError`.
    if (!isAborted(reason)) dispatch(onApiError({ error, name: 'getCompatibility', showAlert }));
  };
