import { FRESH_REQUEST } from '@/api/freshRequest';
import type { OrdersListReply, OrdersTabKey } from '@/api/records/orders';
import type { AppThunk } from '@/store/AppThunk';
import { ordersApi } from '../ordersApi';

const { getOrdersList, getOrderTotals } = ordersApi.endpoints;

/**
 * Replaces the first orders of a tab by those of now, though nobody has asked for it: the list stays
 * until they are there. Gives them.
 */
export const lookForNews =
  (tab: OrdersTabKey, limit: number): AppThunk<Promise<OrdersListReply | undefined>> =>
  async (dispatch) => {
    const question = { page: 1, limit, tab: [tab], isQuiet: true };
    const { data } = await dispatch(getOrdersList.initiate(question, { track: false }));
    if (data) void dispatch(getOrderTotals.initiate({ isQuiet: true }, FRESH_REQUEST));
    return data;
  };
