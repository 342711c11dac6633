import type { CreatedOrder } from '@/api/records/checkout';
import { RECEIVE_ERROR_CREATE_ORDER, RECEIVE_ORDER, REQUEST_CREATE_ORDER } from './actionTypes';

export const requestCreateOrder = () => ({ type: REQUEST_CREATE_ORDER });
export const receiveOrder = (createdOrder: CreatedOrder) => ({ type: RECEIVE_ORDER, createdOrder });
export const receiveErrorCreateOrder = () => ({ type: RECEIVE_ERROR_CREATE_ORDER });
