import type { AppThunk } from '@/store/AppThunk';
import { PAYMENT_STATUS } from '@/store/paymentStatus';
import { isProcessingPaymentStatus } from '@/store/processingPayments';
import { showPaymentAlert } from '../paymentMessages';

/**
 * Whether another payment of the order is under way, which she may have begun on another screen: a
 * second one could succeed as well. Tells her so if asked to.
 */
export const isBeingPaid =
  (orderId: number, tellsCustomer = false): AppThunk<boolean> =>
  (dispatch, getState) => {
    const isProcessing = isProcessingPaymentStatus(orderId, getState().orders.processingPayments);
    if (isProcessing && tellsCustomer) dispatch(showPaymentAlert(PAYMENT_STATUS.PENDING));
    return isProcessing;
  };
