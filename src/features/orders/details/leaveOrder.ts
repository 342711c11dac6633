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

/** Forgets the open order. What is still under way for it is given up: it would fill the next one. */
export const leaveOrder = (): AppThunk => (dispatch, getState) => {
  OPEN_ORDER_QUERIES.forEach((name) => dispatch(abortRequests(name)));
  const { orderInfoError } = getState().orders;
  dispatch(resetOrderInfoState());
  // The orders page, which comes next, still has to tell why the order can't be shown.
  if (orderInfoError) dispatch(receiveErrorOrderInfo(orderInfoError));
};
