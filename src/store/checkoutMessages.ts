import { REHYDRATE } from 'redux-persist';
import type { CreatedOrder } from '@/api/records/checkout';
import type { OrderListEntry } from '@/api/records/orders';
import { LOG_OUT } from './actionTypes';
import { showAlert, showTimeoutAlert } from './alertSlice';
import type { AppThunk } from './AppThunk';
import { receiveErrorCreateOrder } from './checkoutActions';
import { startAppListening } from './listeners';

/** Followed inside the app, as every link of a message. */
export const MY_ORDERS = '<a href="/u/profile/order/list">My Orders</a>';

const THANKS = 'Thank You For Your Order!';

/**
 * Nobody knows what has become of an order: it may exist all the same, and the cart still holds its
 * lines. The shop may have said what went wrong there.
 */
export const giveUpOrderAnswer =
  (fault?: string): AppThunk =>
  (dispatch) => {
    dispatch(receiveErrorCreateOrder());
    const warning = `We could not find out whether your order was placed. Please look into ${MY_ORDERS} before you place it again.`;
    dispatch(
      showAlert(
        fault
          ? { alertHeader: 'Error', alertMessage: `${fault}<br><br>${warning}` }
          : { alertHeader: 'Warning', alertMessage: warning },
      ),
    );
  };

const describeFound = ({ order_number }: OrderListEntry) =>
  `Your order #${order_number} was placed after all, so its parts have left your cart.`;

/** The shop has made an order whose answer was lost. */
export const tellOfFoundOrder = (order: OrderListEntry) =>
  showAlert({
    alertHeader: THANKS,
    alertMessage: `${describeFound(order)} You can ${order.paid ? 'find' : 'pay'} it in ${MY_ORDERS}.`,
  });

/** The same for who has the order before her eyes. */
export const noteFoundOrder = (order: OrderListEntry) =>
  showTimeoutAlert({ type: 'success', message: describeFound(order) });

/** Nobody has led her to the order yet, nor to the outcome of its payment. */
const tellOfCreatedOrder =
  ({ number }: CreatedOrder): AppThunk =>
  (dispatch) => {
    dispatch(receiveErrorCreateOrder());
    const alertMessage = `Your order #${number} was placed. Please look into ${MY_ORDERS} whether it is paid.`;
    dispatch(showAlert({ alertHeader: THANKS, alertMessage }));
  };

/** When the app has ended while an order was on its way, or she has signed out. */
export const tellOfUnfinishedOrders = () =>
  startAppListening({
    predicate: ({ type }) => type === REHYDRATE || type === LOG_OUT,
    effect: (_action, { dispatch, getState }) => {
      const { isUnanswered, isFetching, createdOrder, soughtOrder } = getState().checkout;
      if (isFetching) return;
      // One that can be recognised is looked for first.
      if (isUnanswered && !soughtOrder) dispatch(giveUpOrderAnswer());
      if (createdOrder) dispatch(tellOfCreatedOrder(createdOrder));
    },
  });
