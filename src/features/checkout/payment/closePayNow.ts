import type { AppThunk } from '@/store/AppThunk';
import { resetPaymentProviders } from '@/store/paymentActions';
import { paymentApi } from './paymentApi';

/** Gives up the order's ways to pay as well: while they load they can't be asked for again. */
export const closePayNow = (): AppThunk => (dispatch, getState) => {
  const { orderId } = getState().payment;
  if (orderId !== null) {
    const { getRunningQueryThunk } = paymentApi.util;
    dispatch(getRunningQueryThunk('getPaymentProviders', orderId))?.abort();
  }
  dispatch(resetPaymentProviders());
};
