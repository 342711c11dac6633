import { FORCE_REFETCH } from '@/api/forceRefetch';
import type { OrdersListReply } from '@/api/records/orders';
import type { AppThunk } from '@/store/AppThunk';
import { ordersApi, type OrdersArgs } from '../ordersApi';

const { getOrdersList, getOrderTotals } = ordersApi.endpoints;

/**
 * Refetches a tab's orders, from the first on, in the background: the old ones stay visible meanwhile.
 * Resolves to the response, or to undefined if the request fails.
 */
export const refetchFirstOrders =
  (args: Omit<OrdersArgs, 'page'>): AppThunk<Promise<OrdersListReply | undefined>> =>
  async (dispatch) => {
    const quietArgs = { ...args, page: 1, isQuiet: true };
    const { data } = await dispatch(getOrdersList.initiate(quietArgs, { track: false }));
    if (data) void dispatch(getOrderTotals.initiate({ isQuiet: true }, FORCE_REFETCH));
    return data;
  };
