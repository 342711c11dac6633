import type { AppThunk } from '@/store/AppThunk';
import { resetPaymentProviders } from '@/store/paymentActions';
import { paymentApi } from './paymentApi';

/**
 * Closes the pay-now sheet and aborts its request for the order's providers: while that request runs, the
 * sheet can't be opened again.
 */
export const closePayNow = (): AppThunk => (dispatch, getState) => {
  const { orderId } = getState().payment;
  if (orderId !== null) {
    const { getRunningQueryThunk } = paymentApi.util;
    dispatch(getRunningQueryThunk('getPaymentProviders', orderId))?.abort();
  }
  dispatch(resetPaymentProviders());
};
