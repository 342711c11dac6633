import { FirebaseService } from '@/analytics/FirebaseService';
import { cartApi } from '@/api/cartApi';
import { createSameUserCheck } from '@/api/createSameUserCheck';
import type { PaymentResult, PaymentStatus, PayOrderResult } from '@/api/records/payments';
import { refetchQuery } from '@/api/refetchQuery';
import type { AppThunk } from '@/store/AppThunk';
import type { StartedPayment } from '@/store/paymentActions';
import { PAYMENT_STATUS } from '@/store/paymentStatus';
import { isProcessingPaymentStatus, setOrderProcessingPayment } from '@/store/processingPayments';
import { PAYMENT_MESSAGES, showPaymentAlert } from '../paymentMessages';
import { findProvider } from './findProvider';
import { isWallet } from './isWallet';
import { paymentApi } from './paymentApi';
import type { ProviderResult } from './ProviderResult';
import { recordResult } from './recordResult';

export interface ProviderPayment {
  started: StartedPayment;
  providerId: string;
  payment: PayOrderResult;
  /** Tells her of the outcome, once. */
  notify: (result: PaymentResult) => void;
  /**
   * Called with how it ended: for a payment that she cancelled at once, and again if the backend
   * answers. One that was made is pending while the backend can't be told.
   */
  onStatus: (status: PaymentStatus) => void;
}

/** She has paid at the provider's, from where the backend hears of it, too. */
const PENDING_RESULT: PaymentResult = {
  status: PAYMENT_STATUS.PENDING,
  message: PAYMENT_MESSAGES.pending,
};

/** A status that the app doesn't know says no more than a missing answer. */
const readResult = (result?: PaymentResult) =>
  result && result.status in PAYMENT_MESSAGES
    ? { ...result, message: result.message || PAYMENT_MESSAGES[result.status] }
    : undefined;

/** Lets the customer pay at the provider's, and tells the backend how it went. */
export const payWithProvider =
  (handover: ProviderPayment): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { started, providerId, payment, notify, onStatus } = handover;
    const { orderId } = started;
    const provider = findProvider(providerId);
    const { processingPayments } = getState().orders;
    // She may have paid it on another screen since this payment was started.
    if (provider?.opensSheet && isProcessingPaymentStatus(orderId, processingPayments)) {
      onStatus(PAYMENT_STATUS.PENDING);
      notify(PENDING_RESULT);
      return;
    }
    const isStillHers = createSameUserCheck();
    const settle = (outcome: PaymentStatus) => {
      onStatus(outcome);
      // What a business customer has spent decides her prices.
      const isPriced = outcome !== PAYMENT_STATUS.FAILED && getState().user.profile?.b2b;
      if (isPriced) void dispatch(refetchQuery(cartApi.endpoints.getCart, undefined));
    };
    if (provider) void FirebaseService.logEvent(provider.event);
    // The system may end the app while she is in her bank's: the order must not be paid again then.
    dispatch(setOrderProcessingPayment(orderId));
    const { status, report }: ProviderResult = (await provider?.pay(payment)) ?? {
      status: PAYMENT_STATUS.FAILED,
    };
    if (status) dispatch(recordResult(started, { status, message: PAYMENT_MESSAGES[status] }));
    // The provider tells the backend as well, and who is signed in by now has nothing to do with it.
    if (!isStillHers()) return;
    if (status) settle(status);
    if (report) {
      const { paymentData } = payment;
      const request = { started, report, paymentData };
      const { processPayment } = paymentApi.endpoints;
      const { data } = await dispatch(processPayment.initiate(request, { track: false }));
      const result = readResult(data) ?? (report.paymentCanceled ? undefined : PENDING_RESULT);
      if (!result || !isStillHers()) return;
      dispatch(recordResult(started, result));
      settle(result.status);
      notify(result);
    } else if (status && isWallet(providerId)) {
      dispatch(showPaymentAlert(status));
    } else if (status === PAYMENT_STATUS.FAILED) {
      notify({ status, message: 'Payment was not complete' });
    }
  };
