import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { marketplaceApi } from '@/api/marketplaceApi';
import { ordersApi } from '@/features/orders/ordersApi';
import { createStore } from '@/store/store';
import { EMAILS } from '../../../../backend/seeds/customers';
import { ORDER_NUMBERS } from '../../../../backend/seeds/orders';
import { backend } from '../../../../test/backend';
import { renderScreen } from '../../../../test/renderScreen';
import { signIn } from '../../../../test/signIn';
import { waitForRequests } from '../../../../test/waitForRequests';
import { OrderReturns } from './OrderReturns';

test('an unsaved reference text survives a refetch, and is saved even if the order is left', async () => {
  const store = createStore();
  await signIn(store, EMAILS.business);
  const { getOrderInfo } = ordersApi.endpoints;
  const { data } = await store.dispatch(getOrderInfo.initiate(ORDER_NUMBERS.inManyStates));
  renderScreen(() => <OrderReturns orderId={data?.id ?? 0} />, { store, name: 'OrderInfo' });
  fireEvent.press(await screen.findByText('View more'));
  fireEvent.press(screen.getByRole('button', { name: /reference/ }));
  const field = await screen.findByPlaceholderText('Reference text');
  fireEvent.changeText(field, 'For the Swift');
  act(() => void store.dispatch(marketplaceApi.util.invalidateTags(['Returns'])));
  await act(() => waitForRequests(store));
  expect(screen.getByPlaceholderText('Reference text').props.value).toBe('For the Swift');

  await backend.misbehave({ path: '/order-item/reference', isHeld: true });
  fireEvent.press(screen.getByRole('button', { name: 'SAVE' }));
  await waitFor(async () =>
    expect(await backend.requests('/order-item/reference')).toHaveLength(1),
  );
  screen.unmount();
  await backend.behave();
  await waitForRequests(store);
  const { timeoutAlertParams } = store.getState().alert;
  expect(timeoutAlertParams?.message).toMatch('Reference was successfully');
});
