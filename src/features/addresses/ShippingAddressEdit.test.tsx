/*
 * Drives the shipping address form through navigation and a store against a test backend, and
 * judges it by the texts it shows, the route that is open and the requests it sends. The tests
 * sign a customer in, open the form over Home, type by placeholder and, where saving matters, read
 * the body of the save request. The store sits in a module variable that the helpers share and
 * that is made anew before each test. Tests about timing hold or fail a response with
 * backend.misbehave and later let it go with backend.behave.
 */
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { navigationRef, push } from '@/api/navigationService';
import type { CustomerAddress } from '@/api/records/customer';
import { userApi } from '@/features/account/userApi';
import { auth } from '@/platform/auth';
import { setGeolocationResult } from '@/store/accountActions';
import { setGooglePlacesUnavailable } from '@/store/serviceActions';
import { createStore, type AppStore } from '@/store/store';
import { EMAILS } from '../../../backend/seeds/customers';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { signIn } from '../../../test/signIn';
import { waitForRequests } from '../../../test/waitForRequests';
import { ShippingAddressEdit } from './ShippingAddressEdit';

/**
 * The keys are the placeholders by which fill finds the inputs, so they must match the form's
 * texts exactly.
 */
const NAMES = { 'First Name': 'Asha', 'Last Name': 'Nair', Mobile: '9847012345' };
/**
 * The PIN is left out because each test adds the one it needs, as in { ...FIELDS, Pincode:
 * '682031' }.
 */
const FIELDS = { ...NAMES, Address: '14 Marine Drive, Ernakulam' };

let store: AppStore;
const pin = () => screen.getByPlaceholderText('Pincode');
/**
 * Starts at Home and pushes the form on top, so that going back has a screen to return to. Without
 * an argument the form adds an address, with one it edits that address.
 */
function open(shipping?: CustomerAddress) {
  renderScreen(ShippingAddressEdit, { store, name: 'ShippingAddressEdit', startAt: 'Home' });
  act(() => push('ShippingAddressEdit', { shipping }));
}

/**
 * Changes the fields in one async act, which also flushes the effects of the changes. It doesn't
 * wait for the backend: a PIN check that starts here may still be running afterwards.
 */
const fill = (fields: Record<string, string>) =>
  act(async () => {
    for (const [placeholder, text] of Object.entries(fields)) {
      fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);
    }
  });

/**
 * Presses SAVE and returns the parsed body of the address request. It first lets running requests
 * end, so that the press doesn't fall into a PIN check. It expects exactly one address request
 * since the start of the test, so it can be used only once in a test.
 */
async function save() {
  await act(() => waitForRequests(store));
  await userEvent.press(await screen.findByRole('button', { name: 'SAVE' }));
  const sent = () => backend.requests('/customer/profile/address');
  await waitFor(async () => expect(await sent()).toHaveLength(1));
  await act(() => waitForRequests(store));
  const [request] = await sent();
  return JSON.parse(request?.body ?? '');
}

beforeEach(async () => {
  store = createStore();
  // The counts of requests in the tests start from zero here. Without this, save() would also
  // count the address requests of earlier tests.
  await backend.forgetRequests();
});
afterEach(() => auth.signOut());

test('a late response about an earlier PIN doesn’t change the city and the state', async () => {
  await signIn(store, EMAILS.newcomer);
  open();
  // The response must be held before the PIN is typed, or it could arrive before the second PIN.
  await backend.misbehave({ path: '/shipping/pin/999999', isHeld: true });
  await fill({ Pincode: '999999' });
  // Makes sure that the first check is on its way. If the second PIN came sooner, there might be
  // no late response to test.
  await waitFor(async () => expect(await backend.requests('/pin/999999')).toHaveLength(1));
  await fill({ Pincode: '682031' });
  expect(await screen.findByText('Kochi, Kerala, India')).toBeOnTheScreen();
  // Releases the response about 999999 when the form already shows the city of 682031.
  await backend.behave();
  await act(() => waitForRequests(store));
  expect(pin()).toHaveDisplayValue('682031');
  expect(screen.getByText('Kochi, Kerala, India')).toBeOnTheScreen();
  expect(screen.queryByText('Wrong PIN')).toBeNull();
});

test('a PIN check that fails with status 422 shows “Wrong PIN”', async () => {
  await signIn(store, EMAILS.newcomer);
  open();
  await backend.misbehave({
    path: '/shipping/pin/',
    status: 422,
    body: { message: 'No such PIN' },
  });
  await fill({ Pincode: '682031' });
  expect(await screen.findByText('Wrong PIN')).toBeOnTheScreen();
});

test('if the other addresses fail to load, the shop decides which one is the default', async () => {
  await signIn(store);
  // Set before the form opens, so that its own load of the list meets the failure.
  await backend.misbehave({ path: '/list/shipping', status: 500 });
  open();
  await fill({ ...FIELDS, Pincode: '682031' });
  // The key has to be absent, not false: without the list the form can't tell whether another
  // address is the default, so it sends no opinion.
  expect(await save()).not.toHaveProperty('is_default');
});

test('an edited default address stays the default, and its unchanged location isn’t sent', async () => {
  await signIn(store);
  const list = userApi.endpoints.getAddressList.initiate({ addressType: 'shipping' });
  const [home] = (await store.dispatch(list)).data ?? [];
  // The location is added to the address only here, on the client. The form starts with it and it
  // doesn't change, so the body expected below has no geoLocation.
  const geoLocation = { latitude: 9.98, longitude: 76.27 };
  if (!home) throw new Error('The customer has no address');
  open({ ...home, geoLocation });
  await act(() => waitForRequests(store));
  expect(screen.queryByText('Mark as default address')).toBeNull();
  expect(screen.getByRole('button', { name: /EDIT DELIVERY LOCATION/ })).toBeOnTheScreen();
  // The spaces at both ends are intended: the body below must have the address without them.
  await fill({ Address: '  15 Marine Drive, Ernakulam ' });
  // toEqual compares the whole body, so a geoLocation that was sent by mistake would fail the
  // test. toMatchObject would let it pass.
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

const PUNE = { latitude: 18.5171, longitude: 73.8411 };
/**
 * Opens the customer's first saved address as if it had been placed on the map in Pune. The
 * profile and the list are awaited before open(), so they have been requested and answered by the
 * time the form first renders.
 */
async function openHomeInPune(email: string) {
  await signIn(store, email);
  await store.dispatch(userApi.endpoints.getProfile.initiate());
  const list = userApi.endpoints.getAddressList.initiate({ addressType: 'shipping' });
  const [home] = (await store.dispatch(list)).data ?? [];
  if (!home) throw new Error('The customer has no address');
  open({ ...home, geoLocation: PUNE });
}

test.each([
  ['a company', EMAILS.business],
  ['a customer with express delivery', EMAILS.withNineCars],
])('a new phone number of %s is saved with the place on the map', async (_who, email) => {
  await openHomeInPune(email);
  await fill({ Mobile: '9822054322' });
  // Only the phone number has changed, yet the location is sent along. For the customer with the
  // default address in the test above, an unchanged location is left out.
  expect(await save()).toMatchObject({ phone: '9822054322', geoLocation: PUNE });
});

describe('a new PIN for a saved address', () => {
  // Switches the map feature on before the form opens, then changes the PIN and waits until its
  // check has ended.
  async function move(email: string, pin: string) {
    await backend.setRemoteConfig({ flag_geo_location: true });
    await openHomeInPune(email);
    await fill({ Pincode: pin });
    await act(() => waitForRequests(store));
  }

  test.each([
    ['a company', EMAILS.business],
    ['a customer who has chosen a location before', EMAILS.plain],
  ])('makes %s choose the location again', async (_who, email) => {
    // The new PIN doesn't fit the place in Pune, so the form drops the place and its edit button
    // disappears.
    await move(email, '302002');
    expect(screen.queryByText('EDIT DELIVERY LOCATION')).toBeNull();
    await userEvent.press(screen.getByRole('button', { name: 'SAVE' }));
    await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe('LocationPicker'));
    // The map may not start from the dropped place, or the customer could confirm it again by
    // accident.
    expect(navigationRef.getCurrentRoute()?.params).not.toMatchObject({
      initialAddress: { geoLocation: PUNE },
    });
    // SAVE has opened the map instead of sending the address.
    expect(await backend.requests('/customer/profile/address')).toEqual([]);
  });
});

test('a company can save an address without a location if Google is unavailable', async () => {
  await signIn(store, EMAILS.business);
  await store.dispatch(userApi.endpoints.getProfile.initiate());
  store.dispatch(setGooglePlacesUnavailable(true));
  open();
  await fill({ ...FIELDS, Pincode: '411004' });
  // Here the form does send is_default, as false, unlike when the list of addresses fails to load.
  expect(await save()).toMatchObject({ pin: '411004', is_default: false });
});

const KOCHI = { latitude: 9.98, longitude: 76.27 };

/**
 * Plays the customer's visit to the map: opens it, puts a confirmed place in the store and goes
 * back. The place goes into the store before goBack, so the form finds it on regaining focus. From
 * 'Marine Drive, Kochi, Kerala 682031, India' the form takes 'Marine Drive, Kochi' as the street
 * and 682031 as the PIN.
 */
async function confirmKochiOnMap() {
  act(() => push('LocationPicker', {}));
  const found = {
    formatted_address: 'Marine Drive, Kochi, Kerala 682031, India',
    address_components: [
      { long_name: 'Kerala', short_name: 'KL', types: ['administrative_area_level_1'] },
      { long_name: '682031', short_name: '682031', types: ['postal_code'] },
    ],
    geometry: { location: { lat: 9.98, lng: 76.27 } },
  };
  await act(async () => {
    store.dispatch(
      setGeolocationResult({
        geolocationResult: found,
        geolocationCoordinates: KOCHI,
        geolocationConfirmed: true,
      }),
    );
    navigationRef.goBack();
  });
}

test('a location from the map is kept for a PIN nearby, and dropped for one in another city', async () => {
  await signIn(store, EMAILS.business);
  await store.dispatch(userApi.endpoints.getProfile.initiate());
  open();
  await fill({ ...FIELDS, Pincode: '411004' });
  await confirmKochiOnMap();
  // 682011 differs from the 682031 of the place on the map, but is near enough for the location to
  // stay.
  await fill({ Pincode: '682011' });
  const edit = () => screen.queryByRole('button', { name: /EDIT DELIVERY LOCATION/ });
  expect(edit()).toBeOnTheScreen();

  // 411004 belongs to another city, so the location goes, and SAVE asks for a new one instead of
  // sending the address.
  await fill({ Pincode: '411004' });
  expect(edit()).toBeNull();
  await act(() => waitForRequests(store));
  fireEvent.press(screen.getByRole('button', { name: 'SAVE' }));
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe('LocationPicker'));
  expect(await backend.requests('/customer/profile/address')).toEqual([]);

  // The customer insists on this location with this PIN.
  act(() => navigationRef.goBack());
  // Confirming the place again leaves the typed PIN alone: 411004 is sent together with the
  // coordinates in Kochi.
  await confirmKochiOnMap();
  expect(await save()).toMatchObject({ pin: '411004', geoLocation: KOCHI });
});

test('a PIN that was only half typed is filled in again from the map', async () => {
  await signIn(store, EMAILS.newcomer);
  open();
  await confirmKochiOnMap();
  // The first visit to the map has filled in 682031. Cut down to 682, it no longer counts as the
  // customer's own PIN, and the second visit may replace it.
  await fill({ Pincode: '682' });
  await confirmKochiOnMap();
  expect(screen.getByPlaceholderText('Pincode')).toHaveDisplayValue('682031');
  await act(() => waitForRequests(store));
});

test('changes to an address from the map survive a visit to another screen', async () => {
  await signIn(store, EMAILS.newcomer);
  open();
  await confirmKochiOnMap();
  const street = () => screen.getByPlaceholderText('Address');
  expect(street()).toHaveDisplayValue('Marine Drive, Kochi');
  await fill({ Address: 'Flat 4, Marine Drive, Kochi' });
  // Returning to the form must not apply the place from the map a second time, as that would put
  // 'Marine Drive, Kochi' back over the customer's text.
  await act(async () => push('Contacts'));
  await act(async () => navigationRef.goBack());
  expect(street()).toHaveDisplayValue('Flat 4, Marine Drive, Kochi');
  expect(pin()).toHaveDisplayValue('682031');
});

test('a late PIN check neither saves the address nor opens the map over another screen', async () => {
  await signIn(store, EMAILS.business);
  await store.dispatch(userApi.endpoints.getProfile.initiate());
  open();
  // Only the first check fails. The PIN then remains unchecked, so SAVE has to check it again.
  await backend.misbehave({ path: '/shipping/pin/', status: 500, times: 1 });
  await fill({ ...FIELDS, Pincode: '411004' });
  await act(() => waitForRequests(store));
  await backend.misbehave({ path: '/shipping/pin/', isHeld: true });
  await userEvent.press(screen.getByRole('button', { name: 'SAVE' }));
  // One request is the failed check, the other the repeated one, which is still held. Only now
  // does the customer leave the form.
  await waitFor(async () => expect(await backend.requests('/shipping/pin/')).toHaveLength(2));
  await act(async () => push('Contacts'));
  await backend.behave();
  await act(() => waitForRequests(store));
  // Had the form gone on after the late response, it would have opened the map, gone back or sent
  // the address.
  expect(navigationRef.getCurrentRoute()?.name).toBe('Contacts');
  expect(await backend.requests('/customer/profile/address')).toEqual([]);
});
