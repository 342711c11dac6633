import { FirebaseService } from '@/analytics/FirebaseService';
import { markSignIn } from '@/api/markSignIn';
import type { PaymentResult, PaymentStatus, PayOrderResult } from '@/api/records/payments';
import type { AppThunk } from '@/store/AppThunk';
import type { StartedPayment } from '@/store/paymentActions';
import { PAYMENT_STATUS } from '@/store/paymentStatus';
import { setOrderProcessingPayment } from '@/store/processingPayments';
import { PAYMENT_MESSAGES } from '../paymentMessages';
import { findProvider } from './findProvider';
import { isBeingPaid } from './isBeingPaid';
import { isWallet } from './isWallet';
import { paymentApi, PENDING_RESULT } from './paymentApi';
import type { PaymentEnding } from './PaymentEnding';
import { recordResult } from './recordResult';

export interface Handover {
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

/** Lets the customer pay at the provider's, and tells the backend how it went. */
export const handOverPayment =
  (handover: Handover): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { started, providerId, payment, notify, onStatus } = handover;
    const provider = findProvider(providerId);
    if (provider?.opensSheet && dispatch(isBeingPaid(started.orderId))) {
      onStatus(PAYMENT_STATUS.PENDING);
      notify(PENDING_RESULT);
      return;
    }
    const isStillHers = markSignIn();
    if (provider) void FirebaseService.logEvent(provider.event);
    // The system may end the app while she is in her bank's: the order must not be paid again then.
    dispatch(setOrderProcessingPayment(started.orderId));
    const { status, report }: PaymentEnding = (await provider?.pay(payment)) ?? {
      status: PAYMENT_STATUS.FAILED,
    };
    if (status) dispatch(recordResult(started, { status, message: PAYMENT_MESSAGES[status] }));
    // The provider tells the backend as well, and who is signed in by now has nothing to do with it.
    if (!isStillHers()) return;
    if (status) onStatus(status);
    if (report) {
      const { paymentData } = payment;
      const request = { started, report, paymentData };
      const { processPayment } = paymentApi.endpoints;
      const { data } = await dispatch(processPayment.initiate(request, { track: false }));
      const result = data ?? (report.paymentCanceled ? undefined : PENDING_RESULT);
      if (!result || !isStillHers()) return;
      onStatus(result.status);
      notify(result);
    } else if (status === PAYMENT_STATUS.FAILED && !isWallet(providerId)) {
      notify({ status, message: 'Payment was not complete' });
    }
  };
