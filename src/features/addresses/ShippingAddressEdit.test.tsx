import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import type { CustomerAddress } from '@/api/records/customer';
import { userApi } from '@/features/account/userApi';
import { auth } from '@/platform/auth';
import { setGooglePlacesUnavailable } from '@/store/serviceActions';
import { createStore, type AppStore } from '@/store/store';
import { EMAILS } from '../../../backend/seeds/customers';
import { backend } from '../../../test/backend';
import { settle } from '../../../test/settle';
import { showScreen } from '../../../test/showScreen';
import { signIn } from '../../../test/signIn';
import { ShippingAddressEdit } from './ShippingAddressEdit';

const NAMES = { 'First Name': 'Asha', 'Last Name': 'Nair', Mobile: '9847012345' };
const FIELDS = { ...NAMES, Address: '14 Marine Drive, Ernakulam' };

let store: AppStore;
const pin = () => screen.getByPlaceholderText('Pincode');
const open = (shipping?: CustomerAddress) =>
  showScreen(ShippingAddressEdit, { store, name: 'ShippingAddressEdit', params: { shipping } });

const fill = (fields: Record<string, string>) =>
  act(async () => {
    for (const [placeholder, text] of Object.entries(fields)) {
      fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);
    }
  });

async function save() {
  await act(() => settle(store));
  await userEvent.press(await screen.findByRole('button', { name: 'SAVE' }));
  const sent = () => backend.requests('/customer/profile/address');
  await waitFor(async () => expect(await sent()).toHaveLength(1));
  await act(() => settle(store));
  const [request] = await sent();
  return JSON.parse(request?.body ?? '');
}

beforeEach(async () => {
  store = createStore();
  await backend.behave();
  await backend.forgetRequests();
});
afterEach(() => auth.signOut());

test('city and state belong to the PIN in the field, whatever comes late', async () => {
  await signIn(store, EMAILS.newcomer);
  open();
  await backend.misbehave({ path: '/shipping/pin/999999', isHeld: true });
  await fill({ Pincode: '999999' });
  await waitFor(async () => expect(await backend.requests('/pin/999999')).toHaveLength(1));
  await fill({ Pincode: '682031' });
  expect(await screen.findByText('Kochi, Kerala, India')).toBeOnTheScreen();
  await backend.behave();
  await act(() => settle(store));
  expect(pin()).toHaveDisplayValue('682031');
  expect(screen.getByText('Kochi, Kerala, India')).toBeOnTheScreen();
  expect(screen.queryByText('Wrong PIN')).toBeNull();
});

test('the server decides on the default when nobody knows the other addresses', async () => {
  await signIn(store);
  await backend.misbehave({ path: '/list/shipping', status: 500 });
  open();
  await fill({ ...FIELDS, Pincode: '682031' });
  expect(await save()).not.toHaveProperty('is_default');
});

test('a default address stays that, and its place is kept', async () => {
  await signIn(store);
  const list = userApi.endpoints.getAddressList.initiate({ addressType: 'shipping' });
  const [home] = (await store.dispatch(list)).data ?? [];
  const geoLocation = { latitude: 9.98, longitude: 76.27 };
  if (!home) throw new Error('She has no address');
  open({ ...home, geoLocation });
  await act(() => settle(store));
  expect(screen.queryByText('Mark as default address')).toBeNull();
  expect(screen.getByRole('button', { name: /EDIT DELIVERY LOCATION/ })).toBeOnTheScreen();
  await fill({ Address: '  15 Marine Drive, Ernakulam ' });
  expect(await save()).toEqual({
    type: 'shipping',
    title: 'Home',
    first_name: 'Asha',
    last_name: 'Nair',
    phone: '9847012345',
    address: '15 Marine Drive, Ernakulam',
    city: 'Kochi',
    state: 'Kerala',
    pin: '682031',
    is_default: true,
  });
});

test('a company does without the map when Google doesn’t answer', async () => {
  await signIn(store, EMAILS.business);
  await store.dispatch(userApi.endpoints.getProfile.initiate());
  store.dispatch(setGooglePlacesUnavailable(true));
  open();
  await fill({ ...FIELDS, Pincode: '411004' });
  expect(await save()).toMatchObject({ pin: '411004', is_default: false });
});
