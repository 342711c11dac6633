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

/** Whether the success page of this order is open: it shows the payment's result itself. */
const isOnSuccessPage =
  ({ id }: CreatedOrder): AppThunk<boolean> =>
  (_dispatch, getState) =>
    getMainRoute()?.name === 'SuccessOrder' && getState().orders.createdOrder?.id === id;

/**
 * Runs the payment of the order just placed, and resolves to its status. The provider may never respond,
 * so the customer can go on without the result: the payment then counts as pending, and a late result is
 * shown as a toast.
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
      let hasSkipped = false;
      let isOver = false;
      screen.onCanSkipResult(() => {
        if (isOver) return;
        hasSkipped = true;
        // Restart the time for which the order counts as being paid: the provider may have taken long.
        dispatch(setOrderProcessingPayment(orderId));
        resolve(PAYMENT_STATUS.PENDING);
      });
      const onStatus = (status: PaymentStatus) => {
        isOver = true;
        resolve(status);
        // The order's page may be open.
        dispatch(refetchOrder(orderId));
      };
      const notify = ({ status, message }: PaymentResult) => {
        if (!hasSkipped || dispatch(isOnSuccessPage(order))) return;
        // Name the order: the customer may be paying for another one by now.
        dispatch(showPaymentAlert(status, `Order #${order.number}: ${message}`));
      };
      // After a sign-out `onStatus` isn't called, but the placement has to end. Otherwise this has no effect.
      const fail = () => resolve(PAYMENT_STATUS.FAILED);
      dispatch(payWithProvider({ ...start, providerId, notify, onStatus })).then(fail, fail);
    });
