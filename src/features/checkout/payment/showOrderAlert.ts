import type { CreatedOrder } from '@/api/records/checkout';
import type { PaymentStatus } from '@/api/records/payments';
import { showAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { PAYMENT_STATUS } from '@/store/paymentStatus';
import { MY_ORDERS, PAYMENT_MESSAGES, THANKS } from '../paymentMessages';

const describe = (status?: PaymentStatus) => {
  if (!status) return `was placed. Please look into ${MY_ORDERS} whether it is paid.`;
  return status === PAYMENT_STATUS.FAILED
    ? `was placed, but it is not paid yet. You can pay it in ${MY_ORDERS}.`
    : `was placed. ${PAYMENT_MESSAGES[status]} You find it in ${MY_ORDERS}.`;
};

/**
 * Tells who hasn't been led to her order that it exists, unless she has paid it elsewhere. The app may
 * have ended before its payment, so that nobody knows how that went.
 */
export const showOrderAlert =
  ({ id, number }: CreatedOrder, status?: PaymentStatus): AppThunk =>
  (dispatch, getState) => {
    const isPaidElsewhere = id in getState().orders.processingPayments;
    if (status === PAYMENT_STATUS.FAILED && isPaidElsewhere) return;
    const alertMessage = `Your order #${number} ${describe(status)}`;
    dispatch(showAlert({ alertHeader: THANKS, alertMessage }));
  };
