import {
  EVENT_CHECKOUT_STEP_PAYMENT_BANK,
  EVENT_CHECKOUT_STEP_PAYMENT_PAYTM,
  EVENT_CHECKOUT_STEP_PAYMENT_RAZOR,
  EVENT_CHECKOUT_STEP_PAYMENT_TARVEL_WALLET,
} from '@/analytics/events';
import { FirebaseService } from '@/analytics/FirebaseService';
import type { PaymentStatus, PayOrderResult } from '@/api/records/payments';
import type { AppThunk } from '@/store/AppThunk';
import { showPaymentAlert } from '../paymentMessages';
import { isWallet } from './isWallet';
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
      status: data && 'success' in data && data.success ? 'success' : 'failed',
    }),
  },
  {
    name: 'tarvel_wallet',
    event: EVENT_CHECKOUT_STEP_PAYMENT_TARVEL_WALLET,
    pay: ({ paid }) => ({ status: paid ? 'success' : 'failed' }),
  },
];

interface Handover {
  providerId: string;
  payment: PayOrderResult;
  /** Show the outcome in a short message: the screen itself doesn't. */
  tellsOutcome: boolean;
  /**
   * Called with how it ended: for a payment that she cancelled at once, and again if the backend
   * answers. Never called when a payment was made but the backend couldn't be told.
   */
  onStatus: (status: PaymentStatus) => void;
}

/** Lets the customer pay at the provider's, and tells the backend how it went. */
export const handOverPayment =
  ({ providerId, payment, tellsOutcome, onStatus }: Handover): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const provider = PROVIDERS.find(({ name }) => providerId.includes(name));
    if (!provider) {
      onStatus('failed');
      return;
    }
    void FirebaseService.logEvent(provider.event);
    const { status, report } = await provider.pay(payment);
    if (status) onStatus(status);
    if (report) {
      const outcome = { report, paymentData: payment.paymentData, skipNotification: !tellsOutcome };
      const { processPayment } = paymentApi.endpoints;
      const { data } = await dispatch(processPayment.initiate(outcome, { track: false }));
      if (data) onStatus(data.status);
    } else if (status === 'failed' && tellsOutcome && !isWallet(providerId)) {
      dispatch(showPaymentAlert('failed', 'Payment was not complete'));
    }
  };
