/*
 * Runs the orders endpoints with a real store against a test backend that can delay, hold or cut
 * off responses. The tests mainly cover timing: replies that arrive late, out of order or not at
 * all must not leave wrong orders in the state. Each test signs in with a new store, so neither
 * cache nor state carries over.
 */
import { waitFor } from '@testing-library/react-native';
import { Messages } from '@/config/Messages';
import { createStore } from '@/store/store';
import { EMAILS } from '../../../backend/seeds/customers';
import { ORDER_NUMBERS } from '../../../backend/seeds/orders';
import { backend } from '../../../test/backend';
import { signIn } from '../../../test/signIn';
import { waitForRequests } from '../../../test/waitForRequests';
import { leaveOrder } from './details/leaveOrder';
import { ordersApi } from './ordersApi';

const { getAllOrders, getOrdersList, getOrderInfo, getOrderItems, cancelOrder } =
  ordersApi.endpoints;

let store = createStore();
const orders = () => store.getState().orders;

beforeEach(async () => {
  store = createStore();
  await backend.forgetRequests();
  await signIn(store, EMAILS.business);
});

test('the list contains the orders of the tab that was requested last', async () => {
  // Only the first request is delayed, so the reply for 'delivered' would come after the one for
  // 'cancelled' and overwrite it if older requests weren't dropped.
  await backend.misbehave({ path: '/order/list', delayMs: 100, times: 1 });
  void store.dispatch(getOrdersList.initiate({ page: 1, limit: 10, tab: ['delivered'] }));
  void store.dispatch(getOrdersList.initiate({ page: 1, limit: 10, tab: ['cancelled'] }));
  await waitForRequests(store);
  const statuses = new Set(orders().orderList.map(({ status }) => status));
  expect([...statuses]).toEqual(['Cancelled']);
  // The total counts the whole tab, so it is 11 although the page holds at most 10 orders.
  expect(orders()).toMatchObject({ orderListLoading: false, orderListTotal: 11 });
});

test('getAllOrders returns all orders without changing the list', async () => {
  // Page 2 is added to an empty list, so only its own 4 orders are there. Had getAllOrders written
  // to the state, there would be 59.
  await store.dispatch(getOrdersList.initiate({ page: 2, limit: 10, tab: ['processing'] }));
  const { data } = await store.dispatch(getAllOrders.initiate());
  expect(data?.data).toHaveLength(59);
  expect(orders().orderList).toHaveLength(4);
});

test('an order number is encoded as one segment of the URL', async () => {
  // The colon stays readable, while "?", "=", "&" and "/" are escaped, so the text can neither
  // start a query nor climb to another path.
  await store.dispatch(getOrderInfo.initiate('2026:1017?box=1&x/../../profile'));
  const [request] = await backend.requests('/sales/order/');
  expect(request?.path).toMatch(
    /\/sales\/order\/2026:1017%3Fbox%3D1%26x%2F..%2F..%2Fprofile\/info$/,
  );
});

test('a late response for an order that was left is ignored', async () => {
  const { data: order } = await store.dispatch(getOrderInfo.initiate(ORDER_NUMBERS.toRepeat));
  await backend.misbehave({ path: '/items', delayMs: 100 });
  void store.dispatch(getOrderItems.initiate(order?.id ?? 0));
  // Leaves while the items are still on their way. The state must stay empty after their reply,
  // and the loading flag must not remain set.
  store.dispatch(leaveOrder());
  await waitForRequests(store);
  expect(orders()).toMatchObject({ orderInfo: null, orderItems: [], orderItemsLoading: false });
});

describe('a cancellation', () => {
  const cancel_reason = { reason: 'price', note: '' };
  const open = async (number: string) => {
    const info = store.dispatch(getOrderInfo.initiate(number));
    const id = (await info).data?.id ?? 0;
    const items = store.dispatch(getOrderItems.initiate(id));
    await items;
    const leave = () => {
      // Without this, the queries would still count as in use, and invalidating the order's tag
      // would refetch an order that is no longer open.
      [info, items].forEach(({ unsubscribe }) => unsubscribe());
      store.dispatch(leaveOrder());
    };
    return { id, leave };
  };

  test('with a late response doesn’t change the order that is open by then', async () => {
    const { id: order_id, leave } = await open(ORDER_NUMBERS.unpaid);
    // The order stays as it is for the next test.
    await backend.misbehave({ path: '/order/cancel', isHeld: true, body: '{}' });
    const cancellation = store.dispatch(cancelOrder.initiate({ order_id, cancel_reason }));
    leave();
    const { id: openId } = await open(ORDER_NUMBERS.pickedUp);
    const { orderItems } = orders();
    // Releases the held cancellation only now, when the second order is open and its items have
    // been noted for comparison.
    await backend.behave();
    await cancellation;
    await waitForRequests(store);
    expect(orders().orderInfo?.id).toBe(openId);
    expect(orders().orderItems).toEqual(orderItems);
  });

  test('whose response is lost refetches the order, although another request is pending', async () => {
    const { id: order_id } = await open(ORDER_NUMBERS.unpaid);
    // This request stays pending during the expectations below, so a refetch that waited for it
    // would never show the new status in time.
    await backend.misbehave({ path: '/order/list', isHeld: true });
    void store.dispatch(getAllOrders.initiate());
    // The backend carries out the cancellation but the reply is cut off, so only a refetch can
    // reveal the new status.
    await backend.misbehave({ path: '/order/cancel', isProcessed: true, isCutOff: true });
    await store.dispatch(cancelOrder.initiate({ order_id, cancel_reason }));
    await waitFor(() => expect(orders().orderInfo?.status).toBe('Cancelled'));
    await waitFor(() => expect(orders().orderItems[0]?.status).toBe('Cancelled'));
    expect(orders().orderListNeedRefresh).toBe(true);
    expect(store.getState().alert.timeoutAlertParams?.message).toBe(Messages.responseLost);
    // The held list request has to be released first, or waiting for all requests would not end.
    await backend.behave();
    await waitForRequests(store);
  });
});
