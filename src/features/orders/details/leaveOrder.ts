import { abortRequests } from '@/api/abortRequests';
import type { AppThunk } from '@/store/AppThunk';
import { receiveErrorOrderInfo, resetOrderInfoState } from '@/store/ordersActions';

const OPEN_ORDER_QUERIES = [
  'getOrderInfo',
  'getOrderItems',
  'getOrderPayments',
  'getOrderShipments',
  'getOrderReturns',
  'getOrderDocuments',
];

/**
 * Clears the open order in the store and aborts its requests: a late response would overwrite the next order.
 */
export const leaveOrder = (): AppThunk => (dispatch, getState) => {
  OPEN_ORDER_QUERIES.forEach((name) => dispatch(abortRequests(name)));
  const { orderInfoError } = getState().orders;
  dispatch(resetOrderInfoState());
  // Keep the error: the orders screen, which opens next, shows why the order can't be shown.
  if (orderInfoError) dispatch(receiveErrorOrderInfo(orderInfoError));
};
