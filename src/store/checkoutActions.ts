import type { CreatedOrder } from '@/api/records/checkout';
import { RECEIVE_ERROR_CREATE_ORDER, RECEIVE_ORDER, REQUEST_CREATE_ORDER } from './actionTypes';
import type { OrderedLine, SentOrder } from './checkoutReducer';

/** The customer has pressed PLACE ORDER. The cart is priced once more before the order is sent. */
export const startPlacement = () => ({ type: 'checkout/startPlacement' as const });
export const requestCreateOrder = (sentOrder: SentOrder) => ({
  type: REQUEST_CREATE_ORDER,
  sentOrder,
});
export const receiveOrder = (createdOrder: CreatedOrder) => ({ type: RECEIVE_ORDER, createdOrder });
export const receiveErrorCreateOrder = () => ({ type: RECEIVE_ERROR_CREATE_ORDER });
/** The response was lost: the order that was sent may or may not exist. */
export const markOrderLost = () => ({ type: 'checkout/markOrderLost' as const });
/** These orders exist, although their responses were lost. Removes their lines from the cart. */
export const recoverLostOrders = (found: SentOrder[], lines: OrderedLine[]) => ({
  type: 'checkout/recoverLostOrders' as const,
  found,
  lines,
});
