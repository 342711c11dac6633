import type { CreatedOrder } from '@/api/records/checkout';
import type { PaymentStatus } from '@/api/records/payments';
import { showAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { MY_ORDERS } from '@/store/checkoutMessages';
import { PAYMENT_STATUS } from '@/store/paymentStatus';
import { PAYMENT_MESSAGES } from '../paymentMessages';

/** Tells who has closed the checkout that her order exists, unless she has paid it elsewhere. */
export const tellOfOrder =
  ({ id, number }: CreatedOrder, status: PaymentStatus): AppThunk =>
  (dispatch, getState) => {
    const isPaidElsewhere = id in getState().orders.processingPayments;
    if (status === PAYMENT_STATUS.FAILED && isPaidElsewhere) return;
    const alertMessage =
      status === PAYMENT_STATUS.FAILED
        ? `Your order #${number} was placed, but it is not paid yet. You can pay it in ${MY_ORDERS}.`
        : `Your order #${number} was placed. ${PAYMENT_MESSAGES[status]} You find it in ${MY_ORDERS}.`;
    dispatch(showAlert({ alertHeader: 'Thank You For Your Order!', alertMessage }));
  };
