/*
 * Tests the list of shipping addresses with a new customer whose two addresses are stored on the
 * backend before the screen renders. Two of the tests hold the response to the list's next
 * request, so a change on the screen can't come from a refetch. The last one adds an address
 * through the store, without the form.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { userApi } from '@/features/account/userApi';
import { auth } from '@/platform/auth';
import { createStore, type AppStore } from '@/store/store';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { signInNewCustomer } from '../../../test/signInNewCustomer';
import { waitForRequests } from '../../../test/waitForRequests';
import { selectDeliveryPin } from './selectDeliveryPin';
import { ShippingAddresses } from './ShippingAddresses';

let store: AppStore;

beforeEach(async () => {
  store = createStore();
  const sendRequest = await signInNewCustomer(store);
  // Saved one after the other, as their order matters: the tests count on 14 Marine Drive being
  // the default at the start and 7 Broadway Road not.
  for (const address of ['14 Marine Drive', '7 Broadway Road']) {
    const saved = { type: 'shipping', address, phone: '9847012345', pin: 682031 };
    await sendRequest('POST', '/customer/profile/address', saved);
  }
  renderScreen(ShippingAddresses, { store, name: 'ShippingAddresses' });
});
afterEach(async () => {
  await act(() => waitForRequests(store));
  await auth.signOut();
});

test('DELETE shows a spinner, and removes the address before the list is refetched', async () => {
  await userEvent.press(await screen.findByRole('button', { name: /^Delete 7 Broadway/ }));
  // The delay leaves time to see the spinner, which would otherwise be gone with a quick response.
  await backend.misbehave({ method: 'DELETE', path: '/profile/address', delayMs: 300, times: 1 });
  await backend.misbehave({ path: '/list/shipping', isHeld: true });
  await userEvent.press(await screen.findByRole('button', { name: 'DELETE' }));
  expect(screen.getByRole('button', { name: 'DELETE' })).toBeBusy();
  // The row disappears while the new list is still held, so it was removed locally.
  await waitFor(() => expect(screen.queryByText(/^7 Broadway/)).toBeNull());
  expect(screen.getByText(/^14 Marine Drive/)).toBeOnTheScreen();
});

test('a new default address is shown as such before the list is refetched', async () => {
  const makeDefault = await screen.findByRole('button', { name: /^Make 7 Broadway/ });
  // Held only after the button was found. Any earlier, the first load would hang too and there
  // would be no rows.
  await backend.misbehave({ path: '/list/shipping', isHeld: true });
  await userEvent.press(makeDefault);
  // The former default now offers to become the default again, and the new one no longer does.
  expect(await screen.findByRole('button', { name: /^Make 14 Marine/ })).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: /^Make 7 Broadway/ })).toBeNull();
});

test('an address saved after its form was left is added to the list and sets the delivery PIN', async () => {
  await screen.findByText(/^14 Marine Drive/);
  const address = { type: 'shipping', address: '22 Beach Road', phone: '9847012345' } as const;
  const adding = { address: { ...address, pin: 560001, is_default: true } };
  await act(() => store.dispatch(userApi.endpoints.addAddress.initiate(adding)));
  expect(await screen.findByText(/^22 Beach Road/)).toBeOnTheScreen();
  // The new address is saved as the default, so its PIN replaces 682031 as the delivery PIN.
  await waitFor(() => expect(selectDeliveryPin(store.getState())).toBe(560_001));
});
