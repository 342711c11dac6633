import { isResponseLost } from '@/api/BaseQueryError';
import type { PaymentStatus, PayOrderResult } from '@/api/records/payments';
import type { AppThunk } from '@/store/AppThunk';
import type { StartedPayment } from '@/store/paymentActions';
import { PAYMENT_STATUS } from '@/store/paymentStatus';
import {
  clearOrderProcessingPayment,
  isProcessingPaymentStatus,
  setOrderProcessingPayment,
} from '@/store/processingPayments';
import { getPaymentError, showPaymentAlert } from '../paymentMessages';
import { isWallet } from './isWallet';
import { paymentApi, type PaymentStart } from './paymentApi';
import { opensSheet } from './paymentProviders';

interface Options extends PaymentStart {
  /** Show an error for every provider, not only for the wallet. */
  showsError?: boolean;
}

/** A payment to continue at the provider, or the status if there is none to continue. */
type Start = { started: StartedPayment; payment: PayOrderResult } | { status: PaymentStatus };

const { PENDING, FAILED } = PAYMENT_STATUS;

/**
 * Requests a payment from the shop. A toast says if there is none: always with `showsError`, else only
 * for the wallet.
 */
export const startPayment =
  ({ orderId, providerId, showsError }: Options): AppThunk<Promise<Start>> =>
  async (dispatch, getState) => {
    const end = (status: PaymentStatus, reason?: string) => {
      if (showsError || isWallet(providerId)) dispatch(showPaymentAlert(status, reason));
      return { status };
    };
    /** The orders that were paid, or were being paid, before this request. */
    const { processingPayments } = getState().orders;
    // The wallet and a bank transfer have no sheet: the request itself makes the payment.
    const isPaidAtOnce = !opensSheet(providerId);
    if (isPaidAtOnce) {
      if (isProcessingPaymentStatus(orderId, processingPayments)) return end(PENDING);
      dispatch(setOrderProcessingPayment(orderId));
    }

    const { payOrder } = paymentApi.endpoints;
    const request = dispatch(payOrder.initiate({ orderId, providerId }, { track: false }));
    const { data: payment, error } = await request;
    if (payment) return { started: { id: request.requestId, orderId }, payment };
    // Aborted by a sign-out: nothing to report.
    if (!error || !('data' in error)) return { status: PENDING };
    if (isPaidAtOnce) {
      if (isResponseLost(error)) return end(PENDING);
      dispatch(clearOrderProcessingPayment(orderId));
    }
    const refusal = getPaymentError(error.data);
    // If the order was paid before, the shop's refusal of another payment isn't a failure.
    return end(refusal && orderId in processingPayments ? PENDING : FAILED, refusal);
  };
