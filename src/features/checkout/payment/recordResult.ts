import type { UnknownAction } from '@reduxjs/toolkit';
import type { PaymentResult } from '@/api/records/payments';
import type { AppThunk } from '@/store/AppThunk';
import { processPaymentSuccess, type StartedPayment } from '@/store/paymentActions';
import { PAYMENT_STATUS } from '@/store/paymentStatus';
import { clearOrderProcessingPayment, setOrderProcessingPayment } from '@/store/processingPayments';

/** Dispatches an action about a payment, unless a newer one has started: screens show the newest payment. */
export const recordFor =
  ({ id }: StartedPayment, action: UnknownAction): AppThunk =>
  (dispatch, getState) => {
    if (getState().payment.startedPayment?.id === id) dispatch(action);
  };

/** Records what became of a payment, and whether its order may be paid again. */
export const recordResult =
  (started: StartedPayment, result: PaymentResult): AppThunk =>
  (dispatch, getState) => {
    const { id, orderId } = started;
    dispatch(recordFor(started, processPaymentSuccess(result)));
    const isFailed = result.status === PAYMENT_STATUS.FAILED;
    const { startedPayment: last } = getState().payment;
    // A newer payment of the same order may have succeeded.
    if (isFailed && last?.orderId === orderId && last.id !== id) return;
    dispatch(isFailed ? clearOrderProcessingPayment(orderId) : setOrderProcessingPayment(orderId));
  };
