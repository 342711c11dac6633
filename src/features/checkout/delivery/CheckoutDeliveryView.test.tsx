/*
 * Runs the delivery step against a test backend, from loading the address lists to the
 * `onComplete` call with the chosen addresses. The tests prepare an account by sending requests
 * directly, then use the screen as a customer would, while `backend.misbehave` fails, holds or
 * replaces chosen responses. Most of the risk lies in the order of requests, so a check that
 * something did not happen comes after a wait for pending requests where one could still change
 * the result.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { navigationRef, push } from '@/api/navigationService';
import type { DeliveryInfo } from '@/api/records/checkout';
import type { PinInfo } from '@/api/records/customer';
import { userApi } from '@/features/account/userApi';
import { auth } from '@/platform/auth';
import { setGeolocationResult } from '@/store/accountActions';
import { setGuestPinInfo } from '@/store/coreSlice';
import { createStore, type AppStore } from '@/store/store';
import { backend } from '../../../../test/backend';
import { renderScreen } from '../../../../test/renderScreen';
import { signInNewCustomer } from '../../../../test/signInNewCustomer';
import { waitForRequests } from '../../../../test/waitForRequests';
import { CheckoutDeliveryView } from './CheckoutDeliveryView';

/**
 * The keys are the placeholders by which `fill` finds the fields, so they must match the form's
 * texts exactly.
 */
const ADDRESS = {
  'First Name': 'Asha',
  'Last Name': 'Nair',
  Mobile: '9847012345',
  Address: '14 Marine Drive, Ernakulam',
  Pincode: '682031',
};

const onComplete = jest.fn();
let store: AppStore;

/**
 * Without an argument, this is a first visit, with no addresses chosen earlier. The store is read
 * at the time of the call, so a test can prepare it first.
 */
const open = (deliveryInfo: DeliveryInfo = {}) =>
  renderScreen(() => <CheckoutDeliveryView deliveryInfo={deliveryInfo} onComplete={onComplete} />, {
    store,
  });

/**
 * The form must be open already: `getByPlaceholderText` throws if a field is absent.
 */
const fill = (fields: Record<string, string>) =>
  act(async () => {
    for (const [placeholder, text] of Object.entries(fields)) {
      fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);
    }
  });

/**
 * PROCEED shows as loading during several of the step's requests, so let them end before pressing.
 * This doesn't wait for what the press starts; callers wait for the outcome themselves.
 */
async function proceed() {
  await act(() => waitForRequests(store));
  fireEvent.press(await screen.findByRole('button', { name: 'PROCEED' }));
}

beforeEach(async () => {
  onComplete.mockClear();
  store = createStore();
  await backend.forgetRequests();
});
afterEach(() => auth.signOut());

test('a new address is saved only once if the requests after it fail at first', async () => {
  await signInNewCustomer(store);
  open();
  await screen.findByText('Contact Details');
  await fill(ADDRESS);
  expect(await screen.findByText('Kochi, Kerala, India')).toBeOnTheScreen();

  // The address itself is saved, but the list requested after it fails, so `save` returns
  // undefined and the step can't complete.
  await backend.misbehave({ path: '/list/shipping', status: 500, times: 1 });
  await proceed();
  await act(() => waitForRequests(store));
  expect(onComplete).not.toHaveBeenCalled();
  // On this second try, `save` recognises the address by its JSON and skips the POST. The list now
  // loads and the address becomes the chosen one, but the failing profile request still holds the
  // step back.
  await backend.misbehave({ path: '/customer/profile', method: 'GET', status: 500, times: 1 });
  await proceed();

  expect(await screen.findByText('SELECTED ADDRESS')).toBeOnTheScreen();
  await act(() => waitForRequests(store));
  expect(onComplete).not.toHaveBeenCalled();

  await proceed();
  await waitFor(() => expect(onComplete).toHaveBeenCalledTimes(1));
  // The PIN is typed as the text '682031' but is handed over as a number.
  const saved = { address: ADDRESS.Address, pin: 682_031, is_default: true };
  expect(onComplete).toHaveBeenCalledWith({ shipping: expect.objectContaining(saved) });
  // Three presses of PROCEED, one POST: neither failure made the address be sent twice.
  expect(await backend.requests('/customer/profile/address')).toHaveLength(1);
});

test('a new address isn’t saved with a location that was chosen for another city', async () => {
  await signInNewCustomer(store);
  open();
  await screen.findByText('Contact Details');
  await fill(ADDRESS);
  // The result is stored while the picker is on top of the step, and the form shows its city after
  // going back.
  act(() => push('LocationPicker'));
  await act(async () => {
    const at = { latitude: 18.5171, longitude: 73.8411 };
    const found = {
      formattedAddress: '759/5 Fergusson College Road, Pune 411004',
      addressComponents: [{ name: '411004', shortName: '411004', types: ['postal_code'] }],
      coordinate: at,
    };
    store.dispatch(
      setGeolocationResult({
        geolocationResult: found,
        geolocationCoordinates: at,
        geolocationConfirmed: true,
      }),
    );
    navigationRef.goBack();
  });
  expect(await screen.findByText('Pune, Maharashtra, India')).toBeOnTheScreen();
  expect(screen.getByText('EDIT DELIVERY LOCATION')).toBeOnTheScreen();

  // The form took PIN 411004 from the map. Typing 682031 moves the address to Kochi, while the
  // coordinates are still those in Pune.
  await fill({ Pincode: ADDRESS.Pincode });
  await proceed();
  await waitFor(() => expect(onComplete).toHaveBeenCalled());
  const [request] = await backend.requests('/customer/profile/address');
  expect(JSON.parse(request?.body ?? '')).not.toHaveProperty('geoLocation');
});

/** An address that the account has already. */
const saved = (pin: number, more = {}) => ({
  type: 'shipping',
  first_name: 'Asha',
  last_name: 'Nair',
  phone: '9847012345',
  address: `${pin} Station Road`,
  pin,
  ...more,
});

test('an order goes to the new address even if an older address list arrives late', async () => {
  const sendRequest = await signInNewCustomer(store);
  // Being the default, this address would be the likely wrong pick if the order fell back on the
  // first entry of an outdated list.
  await sendRequest('POST', '/customer/profile/address', saved(570001, { is_default: true }));
  open();
  await screen.findByText('SELECTED ADDRESS');
  fireEvent.press(screen.getByText('ADD ADDRESS'));
  await fill(ADDRESS);
  expect(await screen.findByText('Kochi, Kerala, India')).toBeOnTheScreen();
  await act(() => waitForRequests(store));

  // Refetch the list, as on focus, and hold the response until the new address is saved.
  const { body } = await sendRequest('GET', '/customer/address/list/shipping');
  // The body was read before the new address existed, so it lists only 570001 even though it
  // arrives after the save.
  await backend.misbehave({ path: '/list/shipping', body, isHeld: true, times: 1 });
  // These arguments equal those in `useAddressBook`, so the request shares its cache entry and the
  // late list reaches the step.
  const list = { addressType: 'shipping', skipFilter: true } as const;
  const options = { forceRefetch: true, subscribe: false };
  void store.dispatch(userApi.endpoints.getAddressList.initiate(list, options));
  fireEvent.press(screen.getByRole('button', { name: 'PROCEED' }));
  // The first of the two is the POST for 570001 from the preparation; the second is the new
  // address.
  await waitFor(async () =>
    expect(await backend.requests('/customer/profile/address')).toHaveLength(2),
  );
  await backend.behave();
  await waitFor(() => expect(onComplete).toHaveBeenCalled());
  expect(onComplete.mock.lastCall).toMatchObject([{ shipping: { pin: 682_031 } }]);
});

test('an order doesn’t go to another address when the shop refuses the new one', async () => {
  const sendRequest = await signInNewCustomer(store);
  await sendRequest('POST', '/customer/profile/address', saved(570001));
  open();
  // The account has an address already, so the form for a new one has to be opened by hand.
  fireEvent.press(await screen.findByText('ADD ADDRESS'));
  await fill(ADDRESS);
  expect(await screen.findByText('Kochi, Kerala, India')).toBeOnTheScreen();
  const detail = 'There is no such street';
  await backend.misbehave({ path: '/customer/profile/address', status: 422, body: { detail } });
  await proceed();
  expect(await screen.findByText(detail)).toBeOnTheScreen();
  // Let everything end first, so that a late completion with 570001 would be noticed.
  await act(() => waitForRequests(store));
  expect(onComplete).not.toHaveBeenCalled();
});

test('a step that was left doesn’t complete', async () => {
  const sendRequest = await signInNewCustomer(store);
  await sendRequest('POST', '/customer/profile/address', saved(682031));
  open();
  await screen.findByText('SELECTED ADDRESS');
  // PROCEED requests the profile last, after the address is settled. Holding it gives the test
  // time to leave the step in between.
  await backend.misbehave({ path: '/customer/profile', method: 'GET', isHeld: true });
  await proceed();
  screen.unmount();
  await backend.behave();
  await waitForRequests(store);
  expect(onComplete).not.toHaveBeenCalled();
});

test('a PIN entered as a guest opens the form for a new address with that PIN', async () => {
  const sendRequest = await signInNewCustomer(store);
  await sendRequest('POST', '/customer/profile/address', saved(682031));
  const leh: PinInfo = {
    pin: 194_101,
    city: 'Leh',
    state: 'Ladakh',
    expressAvailable: false,
    checkoutBlocked: false,
    checkoutBlockedMessage: '',
    onlyIndiaPost: true,
  };
  // `useAddressChoice` makes its first choice once, when it mounts, so the PIN has to be in the
  // store before the step opens.
  store.dispatch(setGuestPinInfo(leh));
  open();
  expect(await screen.findByText('Leh, Ladakh, India')).toBeOnTheScreen();
  expect(screen.getByPlaceholderText('Pincode')).toHaveDisplayValue('194101');
  expect(screen.getByText(/^The selected PIN is not present in any/)).toBeOnTheScreen();
  expect(screen.getByText(/^This pincode is only serviceable by India Post/)).toBeOnTheScreen();
  expect(screen.queryByText('SELECTED ADDRESS')).toBeNull();

  // Choosing the saved address closes the form, and the order then goes to 682031 rather than to
  // the guest's PIN.
  fireEvent.press(screen.getByText('DELIVER TO THIS ADDRESS'));
  await proceed();
  await waitFor(() => expect(onComplete).toHaveBeenCalled());
  expect(onComplete.mock.lastCall).toMatchObject([{ shipping: { pin: 682_031 } }]);
});

test('an address without delivery can’t be chosen', async () => {
  const sendRequest = await signInNewCustomer(store);
  await sendRequest('POST', '/customer/profile/address', saved(744101));
  open();
  const reason = 'We do not deliver to this PIN yet. Please choose another address.';
  expect(await screen.findByText(reason)).toBeOnTheScreen();
  expect(screen.queryByText('DELIVER TO THIS ADDRESS')).toBeNull();
  expect(screen.queryByText('SELECTED ADDRESS')).toBeNull();
  // With its only address undeliverable, the step has nothing chosen, so PROCEED asks for a choice
  // instead of completing.
  await proceed();
  expect(await screen.findByText('Please choose your shipping address')).toBeOnTheScreen();
  expect(onComplete).not.toHaveBeenCalled();
});

test('nothing is saved while one of the two addresses is incomplete', async () => {
  await signInNewCustomer(store);
  open();
  fireEvent.press(await screen.findByText(/^Register as Business/));
  await proceed();
  // Phone, street and PIN of both addresses, first and last name, company name and GST number.
  expect(await screen.findAllByText('This field is required')).toHaveLength(10);
  // A request that was still on its way would otherwise be missed by the check for an empty list.
  await act(() => waitForRequests(store));
  expect(await backend.requests('/customer/profile/address')).toEqual([]);
});

test('the addresses chosen on an earlier visit are still chosen', async () => {
  const sendRequest = await signInNewCustomer(store);
  // The test picks the address that isn't the default, 570001. Otherwise a second visit that
  // ignored `deliveryInfo` and fell back on the default would pass too.
  await sendRequest('POST', '/customer/profile/address', saved(682031, { is_default: true }));
  await sendRequest('POST', '/customer/profile/address', saved(570001));
  for (const pin of [682031, 411018]) {
    await sendRequest('POST', '/customer/profile/address', saved(pin, { type: 'billing' }));
  }
  open();
  fireEvent.press(await screen.findByText('DELIVER TO THIS ADDRESS'));
  fireEvent.press(screen.getByText('SELECT THIS ADDRESS'));
  await proceed();
  await waitFor(() => expect(onComplete).toHaveBeenCalled());
  const [chosen] = onComplete.mock.lastCall as [DeliveryInfo];
  expect(chosen).toMatchObject({ shipping: { pin: 570_001 }, billing: { pin: 411_018 } });
  screen.unmount();
  // Nothing is pressed but PROCEED this time, so both addresses can only come from `deliveryInfo`
  // and not from new choices.
  open(chosen);
  await proceed();
  await waitFor(() => expect(onComplete).toHaveBeenCalledTimes(2));
  expect(onComplete).toHaveBeenLastCalledWith(chosen);
});
