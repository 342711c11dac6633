import { REHYDRATE } from 'redux-persist';
import { cartApi } from '@/api/cartApi';
import type { OrderListEntry } from '@/api/records/orders';
import { refetchQuery } from '@/api/refetchQuery';
import { auth } from '@/platform/auth';
import { RECEIVE_ORDERS_LIST } from '@/store/actionTypes';
import { showAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { recoverLostOrders, markOrderLost, receiveErrorCreateOrder } from '@/store/checkoutActions';
import type { SentOrder } from '@/store/checkoutReducer';
import { startAppListening } from '@/store/listeners';
import { refreshOrdersList } from '@/store/ordersActions';
import { newestOrdersApi } from './newestOrdersApi';
import { showOrderAlert } from './payment/showOrderAlert';
import { describePlacedOrder, describeUnpaidOrder, MY_ORDERS, THANKS } from './paymentMessages';

/*
 * The shop may have made an order whose answer never came. So what was sent is kept, and looked for among
 * the customer's newest orders: at once, when the app starts, when she looks at her orders, and before she
 * places another one. That ends when it is found, when another one is answered, or when she signs out.
 */

/** In seconds. The shop's machines may not quite agree on the time. */
const CLOCK_DIFFERENCE = 5;
/** In seconds. A request may take a minute, and the shop some time after that. */
const LONGEST_PLACEMENT = 5 * 60;

const listParts = (partIds: number[]) => [...new Set(partIds)].sort().join();

/** Parts and time tell enough: of the sum the shop may have its own idea. */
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
    // An odd record must not keep her from ordering.
    return false;
  }
}

/** Takes out of the cart what she has ordered. A line that she has changed since is hers. */
const receiveLostOrders =
  (found: SentOrder[], orders: OrderListEntry[]): AppThunk =>
  (dispatch, getState) => {
    const { offers } = getState().cart;
    const quantities = new Map(offers.map(({ id, quantity }) => [id, quantity]));
    const lines = found.flatMap((order) => order.lines);
    const taken = lines.filter(({ id, quantity }) => quantities.get(id) === quantity);
    dispatch(recoverLostOrders(found, taken));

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
    // Her account may have the lines again, and learns that they are gone.
    void dispatch(refetchQuery(cartApi.endpoints.getCart, undefined));
  };

/** Looks for the lost orders, if there are any. Answers whether one is there: then she has been told. */
export const findLostOrder = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { lostOrders } = getState().checkout;
  if (lostOrders.length === 0) return false;
  const { getNewestOrders } = newestOrdersApi.endpoints;
  const { data } = await dispatch(getNewestOrders.initiate(undefined, { track: false }));
  const listed = data?.data ?? [];
  const found = lostOrders.filter((lost) => listed.some((order) => isSame(lost, order)));
  if (found.length === 0) return false;
  // She may have sent the same order twice.
  const orders = listed.filter((order) => found.some((lost) => isSame(lost, order)));
  dispatch(receiveLostOrders(found, orders));
  return true;
};

/** Looks for an order whose answer was lost, and says what is known. `reason` is the shop's own. */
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

/** Tells her of orders that the end of the app has cut short, and goes on looking for a lost one. */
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
    type: RECEIVE_ORDERS_LIST,
    effect: async (_action, { dispatch, getState }) => {
      // One that is being placed may be there already.
      if (!getState().checkout.isFetching) await dispatch(findLostOrder());
    },
  });
}
