import type { PaymentStatus, PayOrderResult } from '@/api/records/payments';
import type { AppThunk } from '@/store/AppThunk';
import type { StartedPayment } from '@/store/paymentActions';
import { PAYMENT_STATUS } from '@/store/paymentStatus';
import { opensSheet } from './findProvider';
import { isBeingPaid } from './isBeingPaid';
import { mayBePaid, paymentApi, type PaymentStart } from './paymentApi';

/** A payment that goes on at the provider's, or how it has ended without one. */
type Start = { started: StartedPayment; payment: PayOrderResult } | { status: PaymentStatus };

export const startPayment =
  (start: PaymentStart): AppThunk<Promise<Start>> =>
  async (dispatch) => {
    // From the wallet and the bank the money goes as soon as it is asked for.
    if (!opensSheet(start.providerId) && dispatch(isBeingPaid(start.orderId, start.tellsRefusal))) {
      return { status: PAYMENT_STATUS.PENDING };
    }
    const request = dispatch(paymentApi.endpoints.payOrder.initiate(start, { track: false }));
    const { data: payment, error } = await request;
    if (payment) return { started: { id: request.requestId, orderId: start.orderId }, payment };
    const isPending = mayBePaid(start.providerId, error);
    return { status: isPending ? PAYMENT_STATUS.PENDING : PAYMENT_STATUS.FAILED };
  };
