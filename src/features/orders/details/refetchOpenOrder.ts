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
  /** What it was asked for with. */
  orderKey: string;
  tab: OrderTab;
}

// These two tabs show what their own question has brought: the answer is handed on to that at once.

const refetchReturns = (id: number) => async (dispatch: AppDispatch) => {
  const answer = await dispatch(getOrderReturns.initiate({ id, isQuiet: true }, FORCE_REFETCH));
  if (answer.isSuccess) {
    const entry = { endpointName: 'getOrderReturns', arg: id, value: answer.data } as const;
    dispatch(returnsApi.util.upsertQueryEntries([entry]));
  }
  return answer;
};

const refetchDocuments = (id: number) => async (dispatch: AppDispatch) => {
  const answer = await dispatch(getOrderDocuments.initiate({ id, isQuiet: true }, FORCE_REFETCH));
  if (answer.isSuccess) {
    const entry = { endpointName: 'getOrderDocuments', arg: id, value: answer.data } as const;
    dispatch(documentsApi.util.upsertQueryEntries([entry]));
  }
  return answer;
};

/**
 * Shows the open order as it is now, though nobody has asked for it: she goes on with what she has until
 * that is there. Tells whether it is.
 */
export const refetchOpenOrder =
  ({ id, orderKey, tab }: OpenOrder): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    // Alone at first: it tells whether the line works, and takes no more than one connection if not.
    const { error } = await dispatch(
      getOrderInfo.initiate({ id: orderKey, isQuiet: true }, FORCE_REFETCH),
    );
    if (error) return false;
    const order = { id, isQuiet: true } as const;
    const answers = await Promise.all([
      dispatch(getOrderItems.initiate(order, FORCE_REFETCH)),
      tab === PAYMENTS && dispatch(getOrderPayments.initiate(order, FORCE_REFETCH)),
      tab === SHIPMENTS && dispatch(getOrderShipments.initiate(order, FORCE_REFETCH)),
      tab === RETURNS && dispatch(refetchReturns(id)),
      tab === DOCUMENTS && dispatch(refetchDocuments(id)),
    ]);
    return answers.every((answer) => !answer || !answer.error);
  };
