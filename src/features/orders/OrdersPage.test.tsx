/*
 * Checks how the orders screen behaves when the connection changes and when a second orders screen
 * is opened above it. Both screens work on the same store, so each test looks at whether the lower
 * one gets its own orders back. Order numbers from the seeds tell the tabs apart: `unpaid` is
 * found under processing, and `toRepeat` under delivered.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { navigationRef, push } from '@/api/navigationService';
import { network } from '@/platform/network';
import { standIns } from '@/platform/standIns.web';
import { setConnectionInfo } from '@/store/deviceActions';
import { refreshOrdersList } from '@/store/ordersActions';
import { createStore } from '@/store/store';
import { EMAILS } from '../../../backend/seeds/customers';
import { ORDER_NUMBERS } from '../../../backend/seeds/orders';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { signIn } from '../../../test/signIn';
import { waitForRequests } from '../../../test/waitForRequests';
import { OrdersPage } from './OrdersPage';

test('stale orders stay visible offline, and are refetched once the phone is online', async () => {
  const store = createStore();
  const settled = () => act(() => waitForRequests(store));
  const connect = async (connection: 'online' | 'offline') => {
    standIns.setConnection(connection);
    const info = await network.fetch();
    act(() => void store.dispatch(setConnectionInfo(info)));
    await settled();
  };
  await signIn(store, EMAILS.business);
  renderScreen(OrdersPage, { store, name: 'Orders' });
  await screen.findByText(`#${ORDER_NUMBERS.unpaid}`);
  await settled();

  await connect('offline');
  // This refresh makes the list stale while it can't be fetched.
  act(() => void store.dispatch(refreshOrdersList()));
  await settled();
  expect(screen.getByText(`#${ORDER_NUMBERS.unpaid}`)).toBeVisible();
  // Forgets the earlier requests, so that the count below covers only what going online causes.
  await backend.forgetRequests();
  await connect('online');
  // Exactly one request: the list is refetched without a press, and not twice.
  expect(await backend.requests('/sales/order/list')).toHaveLength(1);
});

test('an orders screen shows its own tab again after a second one above it is closed', async () => {
  const store = createStore();
  await signIn(store, EMAILS.business);
  // Drops events recorded during sign-in, as the reports are compared as a whole below.
  standIns.recorder.clear();
  renderScreen(OrdersPage, { store, name: 'Orders', params: { tab: 'delivered' } });
  await screen.findByText(`#${ORDER_NUMBERS.toRepeat}`);
  // The second screen loads another tab into the store that the first one also reads.
  act(() => push('Orders', { tab: 'processing' }));
  await screen.findByText(`#${ORDER_NUMBERS.unpaid}`);

  act(() => navigationRef.goBack());
  await screen.findByText(`#${ORDER_NUMBERS.toRepeat}`);
  // The order of the closed screen must be gone, and not merely joined by the right one.
  expect(screen.queryByText(`#${ORDER_NUMBERS.unpaid}`)).toBeNull();
  expect(screen.queryByText(/^PAY NOW/)).toBeNull();

  // Only the first page of each tab is reported, though more pages were loaded.
  await act(() => waitForRequests(store));
  // More than 10 orders prove that a further page was loaded, without which the check of the
  // reports would show nothing.
  expect(store.getState().orders.orderList.length).toBeGreaterThan(10);
  const reports = standIns.recorder
    .calls('cleverTap', 'recordEvent')
    .filter(([name]) => name === 'Orders loaded');
  // The second "delivered" stands for the reload after going back. Arrays must match in length, so
  // a report for page 2 would fail the test.
  expect(reports).toMatchObject(
    ['delivered', 'processing', 'delivered'].map((tab) => ['Orders loaded', { tab, page: 1 }]),
  );
});

test('a pending request of a closed orders screen doesn’t block the screen below it', async () => {
  const store = createStore();
  await signIn(store, EMAILS.business);
  renderScreen(OrdersPage, { store, name: 'Orders', params: { tab: 'delivered' } });
  await screen.findByText(`#${ORDER_NUMBERS.toRepeat}`);
  await act(() => waitForRequests(store));

  await backend.forgetRequests();
  // Holds back the response, so that the request is still pending when its screen closes.
  await backend.misbehave({ path: '/sales/order/list', isHeld: true });
  act(() => push('Orders', { tab: 'processing' }));
  // Waits until the request has reached the backend. Going back earlier might close the screen
  // before it was sent.
  await waitFor(async () => expect(await backend.requests('/sales/order/list')).toHaveLength(1));
  act(() => navigationRef.goBack());
  // Ends the hold, after which all requests must be able to finish.
  await backend.behave();
  await act(() => waitForRequests(store));
  expect(await screen.findByText(`#${ORDER_NUMBERS.toRepeat}`)).toBeVisible();
});
