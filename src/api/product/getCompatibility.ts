import type { AppThunk } from '@/store/AppThunk';
import {
  receiveErrorProductCompatibility,
  receiveProductCompatibility,
  requestProductCompatibility,
} from '@/store/productActions';
import { catalogApi } from '../catalogApi';
import { onApiError } from '../onApiError';
import { failureOf } from '../RequestFailure';

/** Loads the cars that a part fits. */
export const getCompatibility =
  (productId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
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
