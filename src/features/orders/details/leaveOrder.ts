import { marketplaceApi } from '@/api/marketplaceApi';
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
  dispatch(marketplaceApi.util.getRunningQueriesThunk())
    .filter(({ queryCacheKey }) =>
      OPEN_ORDER_QUERIES.some((name) => queryCacheKey.startsWith(`${name}(`)),
    )
    .forEach((request) => request.abort());
  const { orderInfoError } = getState().orders;
  dispatch(resetOrderInfoState());
  // The orders page, which comes next, still has to tell why the order can't be shown.
  if (orderInfoError) dispatch(receiveErrorOrderInfo(orderInfoError));
};
