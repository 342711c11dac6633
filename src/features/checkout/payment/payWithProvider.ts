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
import { isWallet } from './isWallet';
import { paymentApi } from './paymentApi';
import { findProvider } from './paymentProviders';
import type { ProviderResult } from './ProviderResult';
import { recordResult } from './recordResult';

export interface ProviderPayment {
  started: StartedPayment;
  providerId: string;
  payment: PayOrderResult;
  /** Shows the customer the result. Called at most once. */
  notify: (result: PaymentResult) => void;
  /**
   * Called with the payment's status. For a cancelled payment it is called at once, and again if the shop
   * responds to the report. A payment that was made counts as pending if the shop doesn't confirm it.
   */
  onStatus: (status: PaymentStatus) => void;
}

/** The customer has paid, but the shop hasn't confirmed it yet: it also hears from the provider. */
const PENDING_RESULT: PaymentResult = {
  status: PAYMENT_STATUS.PENDING,
  message: PAYMENT_MESSAGES.pending,
};

/** An unknown status is treated like a missing response. */
const readResult = (result?: PaymentResult) =>
  result && result.status in PAYMENT_MESSAGES
    ? { ...result, message: result.message || PAYMENT_MESSAGES[result.status] }
    : undefined;

/** Lets the customer pay at the provider, and reports the result to the shop. */
export const payWithProvider =
  ({ started, providerId, payment, notify, onStatus }: ProviderPayment): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { orderId } = started;
    const provider = findProvider(providerId);
    const { processingPayments } = getState().orders;
    // The order may have been paid on another screen since this payment was started.
    if (provider?.opensSheet && isProcessingPaymentStatus(orderId, processingPayments)) {
      onStatus(PAYMENT_STATUS.PENDING);
      notify(PENDING_RESULT);
      return;
    }
    const isSameUser = createSameUserCheck();
    const settle = (outcome: PaymentStatus) => {
      onStatus(outcome);
      // A business customer's prices depend on the turnover, which has changed.
      const isPriced = outcome !== PAYMENT_STATUS.FAILED && getState().user.profile?.b2b;
      if (isPriced) void dispatch(refetchQuery(cartApi.endpoints.getCart, undefined));
    };
    if (provider) void FirebaseService.logEvent(provider.event);
    // Mark the order as being paid first: the system may end the app while the customer is in a banking app,
    // and the order must not be paid twice.
    dispatch(setOrderProcessingPayment(orderId));
    const { status, report }: ProviderResult = (await provider?.pay(payment)) ?? {
      status: PAYMENT_STATUS.FAILED,
    };
    if (status) dispatch(recordResult(started, { status, message: PAYMENT_MESSAGES[status] }));
    // After a sign-out there is nobody to tell, and the provider reports the payment to the shop, too.
    if (!isSameUser()) return;
    if (status) settle(status);
    if (report) {
      const { paymentData } = payment;
      const request = { started, report, paymentData };
      const { processPayment } = paymentApi.endpoints;
      const { data } = await dispatch(processPayment.initiate(request, { track: false }));
      const result = readResult(data) ?? (report.paymentCanceled ? undefined : PENDING_RESULT);
      if (!result || !isSameUser()) return;
      dispatch(recordResult(started, result));
      settle(result.status);
      notify(result);
    } else if (status && isWallet(providerId)) {
      dispatch(showPaymentAlert(status));
    } else if (status === PAYMENT_STATUS.PENDING) {
      notify(PENDING_RESULT);
    } else if (status === PAYMENT_STATUS.FAILED) {
      notify({ status, message: 'Payment was not complete' });
    }
  };
