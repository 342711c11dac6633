import type { CreatedOrder } from '@/api/records/checkout';
import type { PaymentStatus } from '@/api/records/payments';
import { showAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { PAYMENT_STATUS } from '@/store/paymentStatus';
import {
  describePlacedOrder,
  describeUnpaidOrder,
  PAYMENT_MESSAGES,
  THANKS,
} from '../paymentMessages';

const describeOrder = (number: string, status?: PaymentStatus) => {
  if (!status) return `${describePlacedOrder(number)} Please check there if it is paid.`;
  if (status === PAYMENT_STATUS.FAILED) return describeUnpaidOrder(number);
  return `${describePlacedOrder(number)} ${PAYMENT_MESSAGES[status]}`;
};

/**
 * Says that the order exists when the checkout couldn't open the success page. Says nothing if this
 * payment failed but the order was paid elsewhere. `status` is missing if the app ended before the
 * payment did.
 */
export const showOrderAlert =
  ({ id, number }: CreatedOrder, status?: PaymentStatus): AppThunk =>
  (dispatch, getState) => {
    const isPaidElsewhere = id in getState().orders.processingPayments;
    if (status === PAYMENT_STATUS.FAILED && isPaidElsewhere) return;
    dispatch(showAlert({ alertHeader: THANKS, alertMessage: describeOrder(number, status) }));
  };
