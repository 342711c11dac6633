import { markSignIn } from '@/api/markSignIn';
import { resetAboveHome } from '@/api/navigationService';
import type { CreatedOrder } from '@/api/records/checkout';
import { showAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { receiveErrorCreateOrder } from '@/store/checkoutActions';
import { MY_ORDERS } from '@/store/checkoutMessages';
import { formatMoney } from '@/ui/formatMoney';
import { paymentApi } from './paymentApi';
import type { CheckoutScreen } from './untilInFront';

/**
 * Keeps an order from being paid that has become dearer than she was told when she placed it: she reads
 * both sums, and pays or cancels it by herself. One whose total can't be read is paid all the same, and
 * none once she has signed out. Answers whether it was stopped.
 */
export const stopIfDearer =
  (order: CreatedOrder, screen: CheckoutScreen): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isStillHers = markSignIn();
    const { getOrderTotal } = paymentApi.endpoints;
    const request = getOrderTotal.initiate(order.id, { subscribe: false });
    const { data: total = 0 } = await dispatch(request);
    if (!isStillHers()) return true;
    if (total <= order.grandTotal) return false;

    const [now, told] = [total, order.grandTotal].map((sum) => formatMoney(sum, { paise: true }));
    const alertMessage = `Your order #${order.number} was placed, but its price has changed meanwhile: it costs ${now} instead of ${told}. Nothing has been paid yet. You can pay or cancel the order in ${MY_ORDERS}.`;
    dispatch(showAlert({ alertHeader: 'Warning', alertMessage }));
    // She has been told of it.
    dispatch(receiveErrorCreateOrder());
    if (screen.isInFront()) resetAboveHome('OrderInfo', { orderId: order.id });
    return true;
  };
