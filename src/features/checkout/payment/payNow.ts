import type { PaymentStatus } from '@/api/records/payments';
import type { AppThunk } from '@/store/AppThunk';
import { resetPaymentProviders } from '@/store/paymentActions';
import { afterSheet } from '@/ui/afterSheet';
import { handOverPayment } from './handOverPayment';
import { paymentApi } from './paymentApi';

interface LatePayment {
  orderId: number;
  providerId: string;
  onStatus: (status: PaymentStatus) => void;
}

/** Pays an order that exists. The sheet that asked for it closes before the provider's opens. */
export const payNow =
  ({ orderId, providerId, onStatus }: LatePayment): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { payOrder } = paymentApi.endpoints;
    const { data: payment } = await dispatch(
      payOrder.initiate({ orderId, providerId, tellsRefusal: true }, { track: false }),
    );
    const isStillOpen = getState().payment.orderId === orderId;
    dispatch(resetPaymentProviders());
    // A notification has led her elsewhere, where no payment sheet may come up.
    if (!payment || (!isStillOpen && !payment.paid)) return;
    afterSheet(() => {
      void dispatch(handOverPayment({ providerId, payment, tellsOutcome: true, onStatus }));
    });
  };
