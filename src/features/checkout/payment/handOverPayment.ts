import {
  EVENT_CHECKOUT_STEP_PAYMENT_BANK,
  EVENT_CHECKOUT_STEP_PAYMENT_PAYTM,
  EVENT_CHECKOUT_STEP_PAYMENT_RAZOR,
  EVENT_CHECKOUT_STEP_PAYMENT_TARVEL_WALLET,
} from '@/analytics/events';
import { FirebaseService } from '@/analytics/FirebaseService';
import type { PaymentStatus, PayOrderResult } from '@/api/records/payments';
import type { AppThunk } from '@/store/AppThunk';
import type { StartedPayment } from '@/store/paymentActions';
import { PAYMENT_STATUS } from '@/store/paymentStatus';
import { setOrderProcessingPayment } from '@/store/processingPayments';
import { showPaymentAlert } from '../paymentMessages';
import { isBeingPaid } from './isBeingPaid';
import { isWallet } from './isWallet';
import { opensSheet } from './opensSheet';
import { payByPaytm } from './payByPaytm';
import { payByRazorpay } from './payByRazorpay';
import { paymentApi } from './paymentApi';
import type { PaymentEnding } from './PaymentEnding';

interface Provider {
  /** A provider's id contains it. */
  name: string;
  event: string;
  pay: (payment: PayOrderResult) => PaymentEnding | Promise<PaymentEnding>;
}

/** The first that fits counts. The last two have settled the payment when it was started. */
const PROVIDERS: Provider[] = [
  { name: 'razorpay', event: EVENT_CHECKOUT_STEP_PAYMENT_RAZOR, pay: payByRazorpay },
  { name: 'paytm', event: EVENT_CHECKOUT_STEP_PAYMENT_PAYTM, pay: payByPaytm },
  {
    name: 'bank',
    event: EVENT_CHECKOUT_STEP_PAYMENT_BANK,
    pay: ({ data }) => ({
      status:
        data && 'success' in data && data.success ? PAYMENT_STATUS.SUCCESS : PAYMENT_STATUS.FAILED,
    }),
  },
  {
    name: 'tarvel_wallet',
    event: EVENT_CHECKOUT_STEP_PAYMENT_TARVEL_WALLET,
    pay: ({ paid }) => ({ status: paid ? PAYMENT_STATUS.SUCCESS : PAYMENT_STATUS.FAILED }),
  },
];

interface Handover {
  started: StartedPayment;
  providerId: string;
  payment: PayOrderResult;
  /** Show the outcome in a short message: the screen itself doesn't. */
  tellsOutcome: boolean;
  /**
   * Called with how it ended: for a payment that she cancelled at once, and again if the backend
   * answers. One that was made is pending while the backend can't be told.
   */
  onStatus: (status: PaymentStatus) => void;
}

/** Lets the customer pay at the provider's, and tells the backend how it went. */
export const handOverPayment =
  ({ started, providerId, payment, tellsOutcome, onStatus }: Handover): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (opensSheet(providerId) && dispatch(isBeingPaid(started.orderId, tellsOutcome))) {
      onStatus(PAYMENT_STATUS.PENDING);
      return;
    }
    const provider = PROVIDERS.find(({ name }) => providerId.includes(name));
    if (provider) void FirebaseService.logEvent(provider.event);
    // The system may end the app while she is in her bank's: the order must not be paid again then.
    dispatch(setOrderProcessingPayment(started.orderId));
    const { status, report }: PaymentEnding = (await provider?.pay(payment)) ?? {
      status: PAYMENT_STATUS.FAILED,
    };
    if (status === PAYMENT_STATUS.FAILED) {
      dispatch(setOrderProcessingPayment(started.orderId, true));
    }
    if (status) onStatus(status);
    if (report) {
      const { paymentData } = payment;
      const outcome = { started, report, paymentData, skipNotification: !tellsOutcome };
      const { processPayment } = paymentApi.endpoints;
      const { data } = await dispatch(processPayment.initiate(outcome, { track: false }));
      if (data) onStatus(data.status);
      else if (!report.paymentCanceled) onStatus(PAYMENT_STATUS.PENDING);
    } else if (status === PAYMENT_STATUS.FAILED && tellsOutcome && !isWallet(providerId)) {
      dispatch(showPaymentAlert(PAYMENT_STATUS.FAILED, 'Payment was not complete'));
    }
  };
