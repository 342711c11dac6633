import { REHYDRATE } from 'redux-persist';
import type { CreatedOrder } from '@/api/records/checkout';
import { LOG_OUT } from './actionTypes';
import { showAlert } from './alertSlice';
import type { AppThunk } from './AppThunk';
import { receiveErrorCreateOrder } from './checkoutActions';
import { startAppListening } from './listeners';

/** Followed inside the app, as every link of a message. */
export const MY_ORDERS = '<a href="/u/profile/order/list">My Orders</a>';

/** The answer to an order was lost: it may exist all the same, and the cart still holds its lines. */
export const giveUpOrderAnswer = (): AppThunk => (dispatch) => {
  dispatch(receiveErrorCreateOrder());
  const alertMessage = `We could not find out whether your order was placed. Please look into ${MY_ORDERS} before you place it again.`;
  dispatch(showAlert({ alertHeader: 'Warning', alertMessage }));
};

/** Nobody has led her to the order yet, nor to the outcome of its payment. */
const tellOfCreatedOrder =
  ({ number }: CreatedOrder): AppThunk =>
  (dispatch) => {
    dispatch(receiveErrorCreateOrder());
    const alertMessage = `Your order #${number} was placed. Please look into ${MY_ORDERS} whether it is paid.`;
    dispatch(showAlert({ alertHeader: 'Thank You For Your Order!', alertMessage }));
  };

/** When the app has ended while an order was on its way, or she has signed out. */
export const tellOfUnfinishedOrders = () =>
  startAppListening({
    predicate: ({ type }) => type === REHYDRATE || type === LOG_OUT,
    effect: (_action, { dispatch, getState }) => {
      const { isUnanswered, isFetching, createdOrder } = getState().checkout;
      if (isFetching) return;
      if (isUnanswered) dispatch(giveUpOrderAnswer());
      if (createdOrder) dispatch(tellOfCreatedOrder(createdOrder));
    },
  });
