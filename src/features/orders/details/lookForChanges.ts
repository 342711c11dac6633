import { FRESH_REQUEST } from '@/api/freshRequest';
import type { AppThunk } from '@/store/AppThunk';
import { documentsApi } from '../documentsApi';
import { ordersApi } from '../ordersApi';
import { OrderTabs, type OrderTab } from '../ordersConstants';
import { returnsApi } from '../returnsApi';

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

/**
 * Shows the open order as it is now, though nobody has asked for it: she goes on with what she has until
 * that is there. Tells whether it is.
 */
export const lookForChanges =
  ({ id, orderKey, tab }: OpenOrder): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    // Alone at first: it tells whether the line works, and takes no more than one connection if not.
    const { error } = await dispatch(
      getOrderInfo.initiate({ id: orderKey, isQuiet: true }, FRESH_REQUEST),
    );
    if (error) return false;
    const order = { id, isQuiet: true } as const;
    const answers = await Promise.all([
      dispatch(getOrderItems.initiate(order, FRESH_REQUEST)),
      tab === PAYMENTS && dispatch(getOrderPayments.initiate(order, FRESH_REQUEST)),
      tab === SHIPMENTS && dispatch(getOrderShipments.initiate(order, FRESH_REQUEST)),
      tab === RETURNS && dispatch(getOrderReturns.initiate(id, FRESH_REQUEST)),
      tab === DOCUMENTS && dispatch(getOrderDocuments.initiate(id, FRESH_REQUEST)),
    ]);
    return answers.every((answer) => !answer || !answer.error);
  };
