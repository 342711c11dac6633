import type { PaymentResult, PaymentStatus } from '@/api/records/payments';
import type { AppThunk } from '@/store/AppThunk';
import { resetPaymentProviders } from '@/store/paymentActions';
import { PAYMENT_STATUS } from '@/store/paymentStatus';
import { afterSheet } from '@/ui/afterSheet';
import { showPaymentAlert } from '../paymentMessages';
import { opensSheet } from './paymentProviders';
import { payWithProvider } from './payWithProvider';
import { startPayment } from './startPayment';

interface LatePayment {
  orderId: number;
  providerId: string;
  onStatus: (status: PaymentStatus) => void;
}

/** Pays for an existing order. The pay-now sheet closes before the provider's sheet opens. */
export const payNow =
  ({ orderId, providerId, onStatus }: LatePayment): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const start = await dispatch(startPayment({ orderId, providerId, showsError: true }));
    const isStillOpen = getState().payment.orderId === orderId;
    if (isStillOpen) dispatch(resetPaymentProviders());
    if (!('payment' in start)) {
      if (start.status === PAYMENT_STATUS.PENDING) onStatus(PAYMENT_STATUS.PENDING);
      return;
    }
    // If the pay-now sheet was closed meanwhile, as by a deep link, don't open the provider's. A payment that
    // needs no sheet is already made: show its result.
    const isSettled = !opensSheet(providerId);
    if (!isStillOpen && !isSettled) return;
    afterSheet(
      () => {
        const notify = ({ status, message }: PaymentResult) =>
          dispatch(showPaymentAlert(status, message));
        void dispatch(payWithProvider({ ...start, providerId, notify, onStatus }));
      },
      isSettled ? () => true : undefined,
    );
  };
