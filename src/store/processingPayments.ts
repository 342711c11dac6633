import type { AppThunk } from './AppThunk';
import { setOrdersProcessingPayments } from './ordersActions';
import type { OrdersState } from './ordersReducer';

/** In ms. For this long after a payment, the backend may still list the order as unpaid. */
const PROCESSING_TIME = 5 * 60 * 1000;

/** The order was just paid and the backend may not know it yet: it must not be paid again. */
export function isProcessingPaymentStatus(
  orderId: number,
  processingPayments: OrdersState['processingPayments'],
): boolean {
  const paidAt = processingPayments[orderId];
  return paidAt !== undefined && paidAt > Date.now() - PROCESSING_TIME;
}

/** Marks an order as being paid, so that it isn't paid twice, or removes the mark. */
export const setOrderProcessingPayment =
  (orderId: number | string | undefined, remove = false): AppThunk =>
  (dispatch, getState) => {
    if (!orderId) return;
    const { [orderId]: _forgotten, ...others } = getState().orders.processingPayments;
    dispatch(setOrdersProcessingPayments(remove ? others : { ...others, [orderId]: Date.now() }));
  };

/** Removes the mark of an order whose payment has failed, so that it can be paid again. */
export const clearOrderProcessingPayment = (orderId: number) =>
  setOrderProcessingPayment(orderId, true);
