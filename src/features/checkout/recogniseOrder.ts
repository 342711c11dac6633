import type { UnknownAction } from '@reduxjs/toolkit';
import { cartApi } from '@/api/cartApi';
import { loadAnew } from '@/api/loadAnew';
import type { OrderListEntry } from '@/api/records/orders';
import type { AppThunk } from '@/store/AppThunk';
import { findOrder } from '@/store/checkoutActions';
import type { SoughtOrder } from '@/store/checkoutReducer';

/** In seconds. A request may take a minute, and the shop some time after that. */
const LONGEST_PLACEMENT = 5 * 60;
/** In seconds. The shop's machines may not quite agree on the time. */
const CLOCK_DIFFERENCE = 30;

const haveSameParts = (some: number[], others: number[]) => {
  const parts = new Set(some);
  return parts.size === new Set(others).size && others.every((id) => parts.has(id));
};

/** In doubt it is another one: she may have ordered the same before, or on another device since. */
const isSought =
  ({ partIds, total, formerIds, sentAt }: SoughtOrder) =>
  (order: OrderListEntry) =>
    order.status !== 'Cancelled' &&
    order.total === total &&
    !formerIds.includes(order.id) &&
    order.createdat > sentAt - CLOCK_DIFFERENCE &&
    order.createdat < sentAt + LONGEST_PLACEMENT &&
    haveSameParts(partIds, order.items?.map(({ partId }) => partId) ?? []);

/**
 * Looks among the customer's orders for the one whose answer was lost. If the shop has made it, its
 * lines leave the cart, and she is told of it. Answers whether it is there.
 */
export const recogniseOrder =
  (orders: OrderListEntry[], tell: (order: OrderListEntry) => UnknownAction): AppThunk<boolean> =>
  (dispatch, getState) => {
    const { soughtOrder } = getState().checkout;
    const order = soughtOrder && orders.find(isSought(soughtOrder));
    if (!order) return false;
    dispatch(findOrder(soughtOrder));
    dispatch(tell(order));
    // Her account has the lines again if she has changed the cart since, and learns that they are gone.
    void dispatch(loadAnew(cartApi.endpoints.getCart, undefined));
    return true;
  };
