import type { CreatedOrder } from '@/api/records/checkout';
import { RECEIVE_ERROR_CREATE_ORDER, RECEIVE_ORDER, REQUEST_CREATE_ORDER } from './actionTypes';

/** The customer has pressed PLACE ORDER. The cart is looked at once more before the order is sent. */
export const startPlacement = () => ({ type: 'checkout/startPlacement' as const });
export const requestCreateOrder = () => ({ type: REQUEST_CREATE_ORDER });
export const receiveOrder = (createdOrder: CreatedOrder) => ({ type: RECEIVE_ORDER, createdOrder });
export const receiveErrorCreateOrder = () => ({ type: RECEIVE_ERROR_CREATE_ORDER });
