/*
 * Opens one order for each row of a table, after telling the backend to send null for certain
 * fields, and checks that the tab still renders. The text expected in each row must be one that
 * doesn't depend on the missing fields.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createStore } from '@/store/store';
import { EMAILS } from '../../../backend/seeds/customers';
import { ORDER_NUMBERS } from '../../../backend/seeds/orders';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { signIn } from '../../../test/signIn';
import { waitForRequests } from '../../../test/waitForRequests';
import { OrdersPageInfo } from './OrdersPageInfo';

// Each row holds the tab, the path whose response is changed, the fields that become null, and a
// text that must appear.
test.each([
  ['Items', '/items', ['alt_numbers', 'item_details'], 'Set reference'],
  ['Items', '/items', ['delivered', 'dispatched'], 'Set reference'],
  ['Items', '/info', ['contactLastName'], 'Vikram - 9822054321'],
  ['Payments', '/payments', ['refunds'], 'Received'],
  ['Shipments', '/shipments', ['history', 'altNumbers', 'deliveryOption'], /^Box #/],
  ['Shipments', '/shipments', ['items'], 'Shipments'],
  ['Shipments', '/shipments', ['boxes'], 'Shipments'],
  ['Documents', '/documents', ['number', 'credit_notes'], 'Invoice'],
])('the tab "%s" renders if %s has null for %j', async (tab, path, nulls, expectedText) => {
  // Set before the screen opens, so that even its first response has the nulls.
  await backend.misbehave({ path, nulls });
  const store = createStore();
  await signIn(store, EMAILS.business);
  // This order has several boxes, which gives the shipments tab something to list.
  const params = { orderId: ORDER_NUMBERS.inManyBoxes };
  renderScreen(OrdersPageInfo, { store, name: 'OrderInfo', params });
  await act(() => waitForRequests(store));
  fireEvent.press(screen.getByRole('tab', { name: tab }));
  // Opening a tab may start requests of its own, hence the second wait.
  await act(() => waitForRequests(store));
  // Expands collapsed parts, so that their content must render with the nulls too. The query
  // returns an empty list where a tab has no such link.
  screen.queryAllByText('View more').forEach((link) => fireEvent.press(link));
  expect(screen.getAllByText(expectedText)).not.toHaveLength(0);
});
