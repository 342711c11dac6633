import { act, screen } from '@testing-library/react-native';
import { network } from '@/platform/network';
import { standIns } from '@/platform/standIns.web';
import { setConnectionInfo } from '@/store/deviceActions';
import { refreshOrdersList } from '@/store/ordersActions';
import { createStore } from '@/store/store';
import { EMAILS } from '../../../backend/seeds/customers';
import { ORDER_NUMBERS } from '../../../backend/seeds/orders';
import { backend } from '../../../test/backend';
import { settle } from '../../../test/settle';
import { showScreen } from '../../../test/showScreen';
import { signIn } from '../../../test/signIn';
import { OrdersPage } from './OrdersPage';

test('orders that are out of date stay in view until they can be loaded', async () => {
  const store = createStore();
  const settled = () => act(() => settle(store));
  const connect = async (connection: 'online' | 'offline') => {
    standIns.setConnection(connection);
    const info = await network.fetch();
    act(() => void store.dispatch(setConnectionInfo(info)));
    await settled();
  };
  await signIn(store, EMAILS.business);
  showScreen(OrdersPage, { store, name: 'Orders' });
  await screen.findByText(`#${ORDER_NUMBERS.unpaid}`);
  await settled();

  await connect('offline');
  act(() => void store.dispatch(refreshOrdersList()));
  await settled();
  expect(screen.getByText(`#${ORDER_NUMBERS.unpaid}`)).toBeVisible();
  await backend.forgetRequests();
  await connect('online');
  expect(await backend.requests('/sales/order/list')).toHaveLength(1);
});
