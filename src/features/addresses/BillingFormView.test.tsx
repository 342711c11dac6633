/*
 * Tests the form for a first address with the test backend, above all how the checks of the PIN
 * and the GST number affect each other and the saved data. `fill` types into fields by their
 * placeholders, and the tests then read the messages on the screen and the bodies of the requests.
 * Held or failing checks produce orders of events that typing alone wouldn't reliably give.
 */
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { announce } from '@/platform/announce';
import { auth } from '@/platform/auth';
import { createStore, type AppStore } from '@/store/store';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { signInNewCustomer } from '../../../test/signInNewCustomer';
import { waitForRequests } from '../../../test/waitForRequests';
import { BillingFormView } from './BillingFormView';

// The automatic mock lets the tests count the announcements and read their texts.
jest.mock('@/platform/announce');

const CHECK = '/address/check';
const MISMATCH = 'The PIN should be valid and match the state from your address and GST number';

const onSave = jest.fn();
let store: AppStore;
const gst = () => screen.getByPlaceholderText('GST number');

/**
 * Types all texts in one go, in the order of the keys, without waiting for a check in between. The
 * async `act` lets React apply the resulting updates before the test goes on.
 */
const fill = (fields: Record<string, string>) =>
  act(async () => {
    for (const [placeholder, text] of Object.entries(fields)) {
      fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);
    }
  });

/**
 * Leaves out the PIN and the GST number, which each test chooses for itself.
 */
const COMPANY = { 'Company name': 'Nair Motors', Mobile: '9847012345', Address: '14 Marine Drive' };

beforeEach(async () => {
  // `onSave` and `announce` are shared by all tests, so their calls must be cleared before each.
  jest.clearAllMocks();
  store = createStore();
  await backend.forgetRequests();
  await signInNewCustomer(store);
  renderScreen(() => <BillingFormView firstAddress hideMarkDefault processSuccess={onSave} />, {
    store,
  });
});
afterEach(() => auth.signOut());

test('typing a GST number during the PIN check keeps the results of both checks', async () => {
  await backend.misbehave({ path: CHECK, isHeld: true, times: 1 });
  await fill({ Pincode: '682031' });
  // The first check must be under way before the GST number is typed, or the two wouldn't overlap.
  await waitFor(async () => expect(await backend.requests(CHECK)).toHaveLength(1));
  // One character short of the 15 of a full number, so this text must not start a check.
  await fill({ 'GST number': '29abcpm1234f1z' });
  await backend.behave();
  expect(await screen.findByText('Kochi, Kerala, India')).toBeOnTheScreen();

  // Without its spaces and in capitals this is `29ABCPM1234F1Z5`, which is complete and gets
  // checked.
  await fill({ 'GST number': '29 abcpm1234f 1z5' });
  expect(await screen.findByText('GST number does not match the state')).toBeOnTheScreen();
  const sent = (await backend.requests(CHECK)).map(({ body }) => JSON.parse(body));
  // The second request contains the state that the first one returned, so typing during that check
  // didn't discard its result. The incomplete number sent nothing.
  expect(sent).toEqual([{ pin: 682031 }, { pin: 682031, state: 'Kerala', gst: '29ABCPM1234F1Z5' }]);
  // The refusal concerns the GST number alone, and the city found for the PIN stays.
  expect(screen.getByText('Kochi, Kerala, India')).toBeOnTheScreen();
});

test('screen readers announce the city of a new PIN, and why a GST number is refused', async () => {
  // Showing the form must not announce anything by itself.
  expect(announce).not.toHaveBeenCalled();
  await fill({ Pincode: '682031' });
  await waitFor(() => expect(announce).toHaveBeenLastCalledWith('Kochi, Kerala, India'));
  await fill({ 'GST number': '29ABCPM1234F1Z5' });
  // One announcement for each result: the second check must not repeat the city.
  await waitFor(() => expect(announce).toHaveBeenCalledTimes(2));
  expect(announce).toHaveBeenLastCalledWith('GST number does not match the state');
});

test('without a GST number, the PIN may belong to any state', async () => {
  // The GST number belongs to another state than Kerala, where this PIN is. Both are typed before
  // any check has answered, and the message names both, unlike the one for a GST number typed
  // after the PIN was checked.
  await fill({ ...COMPANY, 'GST number': '29ABCPM1234F1Z5', Pincode: '682031' });
  expect(await screen.findByText(MISMATCH)).toBeOnTheScreen();
  // The switch also clears the GST number, so the mismatch has to go without a change to the PIN.
  await userEvent.press(screen.getByText('My company is not GST registered'));
  await waitFor(() => expect(screen.queryByText(MISMATCH)).toBeNull());
  expect(gst()).toBeDisabled();
  await act(() => waitForRequests(store));
  await userEvent.press(screen.getByRole('button', { name: 'SAVE' }));
  await waitFor(() => expect(onSave).toHaveBeenCalled());
  const [saved] = await backend.requests('/customer/profile/address');
  // `toEqual` also rejects extra keys, so this proves that no `gst` is sent. `is_default` is
  // missing because it is `undefined` with `hideMarkDefault`, and JSON leaves such keys out.
  expect(JSON.parse(saved?.body ?? '')).toEqual({
    type: 'billing',
    title: '',
    address: '14 Marine Drive',
    city: 'Kochi',
    state: 'Kerala',
    pin: '682031',
    phone: '9847012345',
    company_name: 'Nair Motors',
  });
});

test('curly quotes and long dashes, as iPhones type them, are saved as plain ones', async () => {
  // Without this the empty GST number would be a missing required field and block the save.
  await userEvent.press(screen.getByText('My company is not GST registered'));
  // The capital letter is needed: the shorthand below uses the variable's name as the placeholder
  // of the field.
  const Address = '“Sea View”, 14–16 Marine Drive';
  await fill({ ...COMPANY, 'Company name': 'Nair’s Motors', Address, Pincode: '682031' });
  await act(() => waitForRequests(store));
  await userEvent.press(screen.getByRole('button', { name: 'SAVE' }));
  await waitFor(() => expect(onSave).toHaveBeenCalled());
  const [saved] = await backend.requests('/customer/profile/address');
  expect(JSON.parse(saved?.body ?? '')).toMatchObject({
    company_name: "Nair's Motors",
    address: '"Sea View", 14-16 Marine Drive',
  });
});

test('a PIN that couldn’t be checked keeps its digits, and is checked on saving', async () => {
  const body = { detail: 'Back at noon', status: 503 };
  // Just one check fails, so the one repeated on saving succeeds.
  await backend.misbehave({ path: CHECK, status: 503, body, times: 1 });
  await userEvent.press(screen.getByText('My company is not GST registered'));
  await fill({ ...COMPANY, Pincode: '682031' });
  expect(await screen.findByText('Back at noon')).toBeOnTheScreen();
  expect(screen.getByPlaceholderText('Pincode')).toHaveDisplayValue('682031');
  // Submitting waits for the repeated check before it validates, so the earlier failure doesn't
  // stop the save.
  await userEvent.press(screen.getByRole('button', { name: 'SAVE' }));
  await waitFor(() => expect(onSave).toHaveBeenCalled());
});

test('saving repeats the PIN check if the state is missing after a failed check', async () => {
  await backend.misbehave({ path: CHECK, isHeld: true, times: 1 });
  await fill({ ...COMPANY, Pincode: '682031' });
  await waitFor(async () => expect(await backend.requests(CHECK)).toHaveLength(1));
  // The check started by the GST number fails while the first one has not answered yet.
  await backend.misbehave({ path: CHECK, status: 503, times: 1 });
  await fill({ 'GST number': '32ABCPM9876F1Z5' });
  await waitFor(async () => expect(await backend.requests(CHECK)).toHaveLength(2));
  await backend.behave();
  await act(() => waitForRequests(store));
  // The GST number is no longer needed, but the address still lacks its state.
  await userEvent.press(screen.getByText('My company is not GST registered'));
  await userEvent.press(screen.getByRole('button', { name: 'SAVE' }));
  await waitFor(() => expect(onSave).toHaveBeenCalled());
  const [saved] = await backend.requests('/customer/profile/address');
  // City and state have no fields, so these values can only come from the check repeated on
  // saving.
  expect(JSON.parse(saved?.body ?? '')).toMatchObject({ city: 'Kochi', state: 'Kerala' });
});
