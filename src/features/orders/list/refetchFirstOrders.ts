import { FORCE_REFETCH } from '@/api/forceRefetch';
import type { OrdersListReply } from '@/api/records/orders';
import type { AppThunk } from '@/store/AppThunk';
import { ordersApi, type OrdersArgs } from '../ordersApi';

const { getOrdersList, getOrderTotals } = ordersApi.endpoints;

/**
 * Replaces the first orders of a tab by those of now, though nobody has asked for it: the list stays
 * until they are there. Gives them.
 */
export const refetchFirstOrders =
  (question: Omit<OrdersArgs, 'page'>): AppThunk<Promise<OrdersListReply | undefined>> =>
  async (dispatch) => {
    const quietly = { ...question, page: 1, isQuiet: true };
    const { data } = await dispatch(getOrdersList.initiate(quietly, { track: false }));
    if (data) void dispatch(getOrderTotals.initiate({ isQuiet: true }, FORCE_REFETCH));
    return data;
  };
