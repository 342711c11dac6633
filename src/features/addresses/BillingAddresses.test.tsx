/*
 * Runs the whole page against the test backend with a real store, to check what the customer sees
 * when requests fail or answer late. A test makes certain paths fail or wait with `misbehave`,
 * acts on the page, and ends the trouble with `behave` before it checks the recovery. Every test
 * gets its own store and signs out at the end.
 */
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { userApi } from '@/features/account/userApi';
import { auth } from '@/platform/auth';
import { createStore, type AppStore } from '@/store/store';
import { MIN_SHEET_BLOCK_MS } from '@/ui/BottomSheet';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { signIn } from '../../../test/signIn';
import { signInNewCustomer } from '../../../test/signInNewCustomer';
import { waitForRequests } from '../../../test/waitForRequests';
import { BillingAddresses } from './BillingAddresses';

const LIST = '/list/billing';
/** Longer than the closing animation of a sheet. */
const LEAVING_MS = MIN_SHEET_BLOCK_MS + 200;

let store: AppStore;
const open = () => renderScreen(BillingAddresses, { store, name: 'BillingAddresses' });

beforeEach(async () => {
  store = createStore();
  // The first test counts the requests that save an address, so those of an earlier test must not
  // be among them.
  await backend.forgetRequests();
});
afterEach(() => auth.signOut());

test('the first address can be saved only once', async () => {
  await signInNewCustomer(store);
  await store.dispatch(userApi.endpoints.getProfile.initiate());
  open();
  const typed = {
    'Company name': 'Nair Motors',
    Mobile: '9847012345',
    'GST number': '32ABCPM9876F1Z5',
    Address: '14 Marine Drive',
    Pincode: '682031',
  };
  // The form appears only when both the empty list and the profile have loaded.
  await screen.findByPlaceholderText('Company name');
  await act(async () => {
    for (const [placeholder, text] of Object.entries(typed)) {
      fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);
    }
  });
  expect(await screen.findByText('Kochi, Kerala, India')).toBeOnTheScreen();
  // SAVE is disabled while the PIN is being checked, so pressing it earlier would do nothing.
  await act(() => waitForRequests(store));

  // Only the list fails. The address itself is saved, but the page is left with the empty list it
  // had before.
  await backend.misbehave({ path: LIST, status: 500 });
  await userEvent.press(screen.getByRole('button', { name: 'SAVE' }));
  const again = await screen.findByRole('button', { name: 'TRY AGAIN' });
  // Without the form the customer can't send the same address a second time.
  expect(screen.queryByPlaceholderText('Company name')).toBeNull();
  await backend.behave();
  await userEvent.press(again);
  expect(await screen.findByText('Business with a registered GST')).toBeOnTheScreen();
  expect(screen.getByText('14 Marine Drive, Kerala, Kochi, 682031')).toBeOnTheScreen();
  // TRY AGAIN has loaded the list again and not repeated the save.
  expect(await backend.requests('/customer/profile/address')).toHaveLength(1);
});

test('if the profile fails to load, the page offers a retry and shows no company data', async () => {
  await signIn(store);
  // Only the profile fails here. The page needs both the profile and the list, so it must show
  // neither the form nor the company's data.
  await backend.misbehave({ path: '/customer/profile', status: 500 });
  open();
  const again = await screen.findByRole('button', { name: 'TRY AGAIN' });
  expect(screen.queryByText(/^Business with/)).toBeNull();
  expect(screen.queryByRole('button', { name: 'SAVE' })).toBeNull();
  await backend.behave();
  await userEvent.press(again);
  await waitFor(() => expect(screen.getByText(/^Business with no/)).toBeOnTheScreen());
});

test('a late response to a saved GST number doesn’t close a sheet opened since', async () => {
  const sendRequest = await signInNewCustomer(store);
  // With one address saved, the page shows the list and its GST section instead of the form for a
  // first address.
  const address = { type: 'billing', address: '14 Marine Drive', phone: '9847012345', pin: 682031 };
  await sendRequest('POST', '/customer/profile/address', address);
  await store.dispatch(userApi.endpoints.getProfile.initiate());
  open();
  const openSheet = async () =>
    userEvent.press(await screen.findByText('I want to receive GST invoices'));
  const gst = () => screen.findByPlaceholderText('GST number');
  await openSheet();
  fireEvent.changeText(await gst(), '32ABCPM9876F1Z5');
  await act(() => waitForRequests(store));
  // The response to the save is held back, so the sheet is closed while its request is still under
  // way.
  await backend.misbehave({ method: 'PUT', path: '/profile/address', isHeld: true });
  await userEvent.press(screen.getByRole('button', { name: 'Save' }));
  await userEvent.press(screen.getByRole('button', { name: 'Close' }));
  await waitFor(() => expect(screen.queryByPlaceholderText('GST number')).toBeNull());

  await openSheet();
  // An unfinished number marks the second sheet: if it is still there at the end, this sheet was
  // neither closed nor reset.
  fireEvent.changeText(await gst(), '32ABC');
  await backend.behave();
  await act(() => waitForRequests(store));
  // A sheet that is closing keeps its field until the animation ends, so an earlier check could
  // pass by mistake.
  await act(() => new Promise((resolve) => setTimeout(resolve, LEAVING_MS)));
  expect(await gst()).toHaveDisplayValue('32ABC');
});
