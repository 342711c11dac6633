import { getMainRoute } from '@/api/navigationService';
import type { CreatedOrder } from '@/api/records/checkout';
import type { PaymentResult, PaymentStatus } from '@/api/records/payments';
import { refetchOrder } from '@/features/orders/ordersApi';
import type { AppThunk } from '@/store/AppThunk';
import { PAYMENT_STATUS } from '@/store/paymentStatus';
import { setOrderProcessingPayment } from '@/store/processingPayments';
import { showPaymentAlert } from '../paymentMessages';
import { payWithProvider, type ProviderPayment } from './payWithProvider';
import type { CheckoutScreen } from './waitForFocus';

/** The page that thanks her for the order shows what becomes of its payment. */
const isThanked =
  ({ id }: CreatedOrder): AppThunk<boolean> =>
  (_dispatch, getState) =>
    getMainRoute()?.name === 'SuccessOrder' && getState().orders.createdOrder?.id === id;

/**
 * Lets her pay the order that she has just placed, and gives how that ended. The provider may never
 * answer, so she can go on without the outcome. One that still comes is told where she is by then.
 */
export const payInCheckout =
  (
    order: CreatedOrder,
    start: Pick<ProviderPayment, 'started' | 'payment'>,
    screen: CheckoutScreen,
  ): AppThunk<Promise<PaymentStatus>> =>
  (dispatch) =>
    new Promise((resolve) => {
      const { id: orderId, paymentMethod: providerId } = order;
      let hasGoneOn = false;
      let isOver = false;
      screen.offerWayOn(() => {
        if (isOver) return;
        hasGoneOn = true;
        // From now on: she may have waited for long.
        dispatch(setOrderProcessingPayment(orderId));
        resolve(PAYMENT_STATUS.PENDING);
      });
      const onStatus = (status: PaymentStatus) => {
        isOver = true;
        resolve(status);
        // She may be looking at it.
        dispatch(refetchOrder(orderId));
      };
      const notify = ({ status, message }: PaymentResult) => {
        if (!hasGoneOn || dispatch(isThanked(order))) return;
        // By now she may be paying another one.
        dispatch(showPaymentAlert(status, `Order #${order.number}: ${message}`));
      };
      const fail = () => resolve(PAYMENT_STATUS.FAILED);
      dispatch(payWithProvider({ ...start, providerId, notify, onStatus })).then(fail, fail);
    });
