import type { CreatedOrder } from '@/api/records/checkout';
import { RECEIVE_ERROR_CREATE_ORDER, RECEIVE_ORDER, REQUEST_CREATE_ORDER } from './actionTypes';
import type { SoughtOrder } from './checkoutReducer';

/** The customer has pressed PLACE ORDER. The cart is looked at once more before the order is sent. */
export const startPlacement = () => ({ type: 'checkout/startPlacement' as const });
/** Without `soughtOrder` the order can't be told from others, should its answer be lost. */
export const requestCreateOrder = (soughtOrder: SoughtOrder | null = null) => ({
  type: REQUEST_CREATE_ORDER,
  soughtOrder,
});
export const receiveOrder = (createdOrder: CreatedOrder) => ({ type: RECEIVE_ORDER, createdOrder });
/** `isRefused` says that the order surely doesn't exist. */
export const receiveErrorCreateOrder = (isRefused = false) => ({
  type: RECEIVE_ERROR_CREATE_ORDER,
  isRefused,
});
/** An order whose answer was lost is there after all. */
export const findOrder = ({ lines }: SoughtOrder) => ({
  type: 'checkout/findOrder' as const,
  lines,
});
