import { isResponseLost } from '@/api/BaseQueryError';
import type { PaymentStatus, PayOrderResult } from '@/api/records/payments';
import type { AppThunk } from '@/store/AppThunk';
import type { StartedPayment } from '@/store/paymentActions';
import { PAYMENT_STATUS } from '@/store/paymentStatus';
import { isProcessingPaymentStatus, setOrderProcessingPayment } from '@/store/processingPayments';
import { getPaymentError, showPaymentAlert } from '../paymentMessages';
import { opensSheet } from './findProvider';
import { isWallet } from './isWallet';
import { paymentApi, type PaymentStart } from './paymentApi';

interface Options extends PaymentStart {
  /** Tell the customer when there is no payment, whatever the provider. */
  showsError?: boolean;
}

/** A payment that goes on at the provider's, or how it has ended without one. */
type Start = { started: StartedPayment; payment: PayOrderResult } | { status: PaymentStatus };

const { PENDING, FAILED } = PAYMENT_STATUS;

/** Asks the backend for a payment, and tells her if there is none. */
export const startPayment =
  ({ orderId, providerId, showsError }: Options): AppThunk<Promise<Start>> =>
  async (dispatch, getState) => {
    const end = (status: PaymentStatus, reason?: string) => {
      if (showsError || isWallet(providerId)) dispatch(showPaymentAlert(status, reason));
      return { status };
    };
    /** What she has paid, or begun to, on another screen as well. */
    const { processingPayments } = getState().orders;
    // From the wallet and the bank the money goes as soon as it is asked for.
    const isPaidAtOnce = !opensSheet(providerId);
    if (isPaidAtOnce) {
      if (isProcessingPaymentStatus(orderId, processingPayments)) return end(PENDING);
      dispatch(setOrderProcessingPayment(orderId));
    }

    const { payOrder } = paymentApi.endpoints;
    const request = dispatch(payOrder.initiate({ orderId, providerId }, { track: false }));
    const { data: payment, error } = await request;
    if (payment) return { started: { id: request.requestId, orderId }, payment };
    // She has signed out, and nobody is to be told.
    if (!error || !('data' in error)) return { status: PENDING };
    if (isPaidAtOnce) {
      if (isResponseLost(error)) return end(PENDING);
      dispatch(setOrderProcessingPayment(orderId, true));
    }
    const refusal = getPaymentError(error.data);
    // An order that is known to be paid has no need of this payment.
    return end(refusal && orderId in processingPayments ? PENDING : FAILED, refusal);
  };
