import {
  receiveErrorProductCompatibility,
  receiveProductCompatibility,
  requestProductCompatibility,
} from '@/store/productActions';
import type { AppDispatch } from '@/store/store';
import { catalogApi } from '../catalogApi';
import { failureOf } from '../failureOf';
import { onApiError } from '../onApiError';

/** Loads the cars that a part fits. */
export const getCompatibility = (productId: number) => async (dispatch: AppDispatch) => {
  dispatch(requestProductCompatibility(productId));
  const { data, error: reason } = await dispatch(
    catalogApi.endpoints.getModificationList.initiate(
      { 'filter[applicableTo]': productId },
      { subscribe: false },
    ),
  );
  if (data) {
    dispatch(receiveProductCompatibility(data, productId));
    return;
  }
  const error = failureOf(reason);
  dispatch(receiveErrorProductCompatibility(error, productId));
  dispatch(onApiError({ error, name: 'getCompatibility', showAlert: true }));
};
