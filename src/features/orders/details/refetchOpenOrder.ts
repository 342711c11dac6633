import { FORCE_REFETCH } from '@/api/forceRefetch';
import { returnsApi } from '@/features/returns/returnsApi';
import type { AppThunk } from '@/store/AppThunk';
import type { AppDispatch } from '@/store/store';
import { documentsApi } from '../documentsApi';
import { ordersApi } from '../ordersApi';
import { OrderTabs, type OrderTab } from '../ordersConstants';

const { getOrderInfo, getOrderItems, getOrderPayments, getOrderShipments } = ordersApi.endpoints;
const { getOrderReturns } = returnsApi.endpoints;
const { getOrderDocuments } = documentsApi.endpoints;
const { PAYMENTS, SHIPMENTS, RETURNS, DOCUMENTS } = OrderTabs;

interface OpenOrder {
  id: number;
  /** The argument that `getOrderInfo` was called with: an id or an order number. */
  orderKey: string;
  tab: OrderTab;
}

// The tabs for returns and documents read the query cache, in which a quiet request has another key: copy its
// result to the key that the tabs use.

const refetchReturns = (id: number) => async (dispatch: AppDispatch) => {
  const result = await dispatch(getOrderReturns.initiate({ id, isQuiet: true }, FORCE_REFETCH));
  if (result.isSuccess) {
    const entry = { endpointName: 'getOrderReturns', arg: id, value: result.data } as const;
    dispatch(returnsApi.util.upsertQueryEntries([entry]));
  }
  return result;
};

const refetchDocuments = (id: number) => async (dispatch: AppDispatch) => {
  const result = await dispatch(getOrderDocuments.initiate({ id, isQuiet: true }, FORCE_REFETCH));
  if (result.isSuccess) {
    const entry = { endpointName: 'getOrderDocuments', arg: id, value: result.data } as const;
    dispatch(documentsApi.util.upsertQueryEntries([entry]));
  }
  return result;
};

/**
 * Refetches the open order and the selected tab in the background: the old data stays visible meanwhile.
 * Resolves to whether all requests have succeeded.
 */
export const refetchOpenOrder =
  ({ id, orderKey, tab }: OpenOrder): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    // Send one request first: on a dead connection the others would only block more sockets.
    const { error } = await dispatch(
      getOrderInfo.initiate({ id: orderKey, isQuiet: true }, FORCE_REFETCH),
    );
    if (error) return false;
    const order = { id, isQuiet: true } as const;
    const results = await Promise.all([
      dispatch(getOrderItems.initiate(order, FORCE_REFETCH)),
      tab === PAYMENTS && dispatch(getOrderPayments.initiate(order, FORCE_REFETCH)),
      tab === SHIPMENTS && dispatch(getOrderShipments.initiate(order, FORCE_REFETCH)),
      tab === RETURNS && dispatch(refetchReturns(id)),
      tab === DOCUMENTS && dispatch(refetchDocuments(id)),
    ]);
    return results.every((result) => !result || !result.error);
  };
