import { REHYDRATE } from 'redux-persist';
import { cartApi } from '@/api/cartApi';
import { getMainRoute } from '@/api/navigationService';
import type { OrderListEntry } from '@/api/records/orders';
import { refetchQuery } from '@/api/refetchQuery';
import { logout } from '@/features/account/logout';
import { auth } from '@/platform/auth';
import { RECEIVE_ORDERS_LIST } from '@/store/actionTypes';
import { showAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { recoverLostOrders, markOrderLost, receiveErrorCreateOrder } from '@/store/checkoutActions';
import type { SentOrder } from '@/store/checkoutReducer';
import { startAppListening } from '@/store/listeners';
import { refreshOrdersList } from '@/store/ordersActions';
import { signInExpired } from '@/store/signInExpired';
import { newestOrdersApi } from './newestOrdersApi';
import { showOrderAlert } from './payment/showOrderAlert';
import { describePlacedOrder, describeUnpaidOrder, MY_ORDERS, THANKS } from './paymentMessages';

/*
 * The shop may have created an order although its response was lost. So the sent order is stored, and
 * searched for among the customer's newest orders: at once, when the app starts, when the orders list is
 * loaded, and before the next placement. The search ends when the order is found, when another one is
 * placed successfully, or on sign-out.
 */

/** In seconds. The shop's machines may not quite agree on the time. */
const CLOCK_DIFFERENCE = 5;
/** In seconds. A request may take a minute, and the shop some time after that. */
const LONGEST_PLACEMENT = 5 * 60;

const listParts = (partIds: number[]) => [...new Set(partIds)].sort().join();

/** Compares parts and time, but not the total: the shop may round it. */
function isSame({ lines, sentAt }: SentOrder, order: OrderListEntry): boolean {
  try {
    return (
      order.status !== 'Cancelled' &&
      order.createdat > sentAt - CLOCK_DIFFERENCE &&
      order.createdat < sentAt + LONGEST_PLACEMENT &&
      listParts((order.items ?? []).map(({ partId }) => partId)) ===
        listParts(lines.map(({ part }) => part.id))
    );
  } catch {
    // A malformed entry must not block the next placement.
    return false;
  }
}

/** Removes the ordered lines from the cart, except those changed since, and says that the orders exist. */
const receiveLostOrders =
  (found: SentOrder[], orders: OrderListEntry[]): AppThunk =>
  (dispatch, getState) => {
    const { offers } = getState().cart;
    const quantities = new Map(offers.map(({ id, quantity }) => [id, quantity]));
    const lines = found.flatMap((order) => order.lines);
    const unchanged = lines.filter(({ id, quantity }) => quantities.get(id) === quantity);
    dispatch(recoverLostOrders(found, unchanged));

    const partIds = new Set(lines.map(({ part }) => part.id));
    const isLeft = getState().cart.offers.some(
      ({ quantity, part }) => quantity > 0 && partIds.has(part.id),
    );
    const messages = orders.map(({ order_number, paid }) =>
      paid ? describePlacedOrder(order_number) : describeUnpaidOrder(order_number),
    );
    if (isLeft) {
      messages.push(
        'Some of the ordered parts are still in your cart. Please review your cart before you order again.',
      );
    }
    dispatch(showAlert({ alertHeader: THANKS, alertMessage: messages.join(' ') }));
    // Sync the removals: the account's cart may still hold the ordered lines.
    void dispatch(refetchQuery(cartApi.endpoints.getCart, undefined));
  };

/** Searches for lost orders. If it finds any, it shows an alert and resolves to true. */
export const findLostOrder = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { lostOrders } = getState().checkout;
  if (lostOrders.length === 0) return false;
  const { getNewestOrders } = newestOrdersApi.endpoints;
  const { data } = await dispatch(getNewestOrders.initiate(undefined, { track: false }));
  const listed = data?.data ?? [];
  const found = lostOrders.filter((lost) => listed.some((order) => isSame(lost, order)));
  if (found.length === 0) return false;
  // Report every match: the customer may have sent the same order twice.
  const orders = listed.filter((order) => found.some((lost) => isSame(lost, order)));
  dispatch(receiveLostOrders(found, orders));
  return true;
};

/**
 * After a lost response, searches for the order. If it isn't found, warns that it may exist. `reason` is
 * the shop's error text.
 */
export const resolveLostOrder =
  (reason = ''): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(markOrderLost());
    if (await dispatch(findLostOrder())) return;
    dispatch(receiveErrorCreateOrder());
    dispatch(refreshOrdersList());
    const alertMessage = `${reason && `${reason}<br><br>`}Your order may have been placed. Please check ${MY_ORDERS} before you order again.`;
    dispatch(showAlert({ alertHeader: 'Warning', alertMessage }));
  };

/**
 * Reports an order whose payment was interrupted by the end of the app or of the session. Searches for lost
 * orders at the start of the app, and whenever the orders list is loaded.
 */
export function watchLostOrders(): void {
  startAppListening({
    type: REHYDRATE,
    effect: async (_action, { dispatch, getState }) => {
      const { createdOrder, sentOrder } = getState().checkout;
      if (createdOrder) {
        dispatch(receiveErrorCreateOrder());
        dispatch(showOrderAlert(createdOrder));
      }
      await auth.authStateReady();
      if (sentOrder) await dispatch(resolveLostOrder());
      else await dispatch(findLostOrder());
    },
  });
  startAppListening({
    actionCreator: signInExpired,
    effect: async (_action, { dispatch, getState, take }) => {
      const { checkout, orders } = getState();
      const isOnSuccessPage = getMainRoute()?.name === 'SuccessOrder';
      const createdOrder = checkout.createdOrder ?? (isOnSuccessPage && orders.createdOrder);
      if (!createdOrder) return;
      // The sign-out closes that page, and shows an alert, which would replace this one.
      await take(logout.settled);
      dispatch(showOrderAlert(createdOrder));
    },
  });
  startAppListening({
    type: RECEIVE_ORDERS_LIST,
    effect: async (_action, { dispatch, getState }) => {
      // Don't search while an order is being placed: it may be in the list, and pass for the lost one.
      if (!getState().checkout.isFetching) await dispatch(findLostOrder());
    },
  });
}
