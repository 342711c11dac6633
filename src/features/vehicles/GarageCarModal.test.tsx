/*
 * Runs the garage car sheet against a test backend, driving it through its ref and through the
 * fields and buttons a customer uses. Each test starts with a new store and a new customer who has
 * one saved car, so a list of two cars means that exactly one was added. The backend is told to
 * fail, delay, hold or cut off chosen responses, and the tests then check the form, the alerts and
 * the garage in the store.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { createRef } from 'react';
import { catalogApi } from '@/api/catalogApi';
import { userApi } from '@/features/account/userApi';
import { auth } from '@/platform/auth';
import { deviceStorage } from '@/platform/deviceStorage';
import { remoteConfig } from '@/platform/remoteConfig';
import { createStore } from '@/store/store';
import { seedIds } from '../../../backend/seeds/seedIds';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { signInNewCustomer } from '../../../test/signInNewCustomer';
import { waitForRequests } from '../../../test/waitForRequests';
import { GarageCarModal, type GarageCarModalHandle } from './GarageCarModal';

const VIN = 'MA3EYD81S00123456';
const { swift } = seedIds.modifications;

let store = createStore();
const sheet = createRef<GarageCarModalHandle>();
const successUpdate = jest.fn();
const Page = () => <GarageCarModal ref={sheet} successUpdate={successUpdate} />;
/**
 * Waits for the requests that rendering sets off, so that a test starts from a settled screen.
 */
async function show() {
  renderScreen(Page, { store });
  await act(() => waitForRequests(store));
}
/**
 * Clears the field first, because typing appends to what is there and the sheet may show an
 * earlier plate.
 */
async function lookUp(plate: string) {
  const field = await screen.findByLabelText('Number plate');
  await userEvent.clear(field);
  await userEvent.type(field, plate, { submitEditing: true });
}
const cars = () => store.getState().user.garageCars;
const vinField = () => screen.findByPlaceholderText('VIN');
const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));
/** A button takes no second press within a second. */
async function pressAgain(name: string) {
  await act(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  await press(name);
}

// The order matters: the customer must be signed in before the car is posted, and the car must
// exist before the garage is loaded, or `cars()[0]` would be undefined.
beforeEach(async () => {
  store = createStore();
  deviceStorage.clearAll();
  jest.clearAllMocks();
  const sendRequest = await signInNewCustomer(store);
  await sendRequest('POST', '/customer/garage', { vehicle_id: swift, year: 2019 });
  await store.dispatch(userApi.endpoints.getGarage.initiate());
  await store.dispatch(catalogApi.endpoints.getCarMakers.initiate());
});
afterEach(() =>
  act(async () => {
    // Requests still running are awaited while the customer is signed in, so that they don't reach
    // into the next test. A failing sign-out is ignored.
    await waitForRequests(store);
    await auth.signOut().catch(() => undefined);
  }),
);

test('a saved car can be edited, and a failed request keeps the form', async () => {
  await show();
  act(() => sheet.current?.openModal(cars()[0]));
  expect(await screen.findByText('Edit')).toBeOnTheScreen();
  expect(screen.queryByText(/Number Plate/)).toBeNull();

  // Three characters are too few for a VIN, so the form refuses to save.
  await userEvent.type(await vinField(), 'MA3');
  await press('Save');
  expect(await screen.findByText('Please enter valid VIN.')).toBeOnTheScreen();

  // Typing continues after 'MA3': the other 14 characters complete the 17 of `VIN`.
  await userEvent.type(await vinField(), VIN.slice(3));
  // Only the first PUT fails, so the second press of Save below succeeds with the values still in
  // the form.
  await backend.misbehave({ path: '/customer/garage', method: 'PUT', status: 500, times: 1 });
  await pressAgain('Save');
  await waitFor(() => expect(store.getState().alert.timeoutAlertParams?.type).toBe('error'));
  expect(await vinField()).toHaveDisplayValue(VIN);

  await pressAgain('Save');
  await waitFor(() => expect(successUpdate).toHaveBeenCalledTimes(1));
  await act(() => waitForRequests(store));
  // The array must match in length too: the car was changed, not added a second time.
  expect(cars()).toMatchObject([{ modification_id: swift, year: 2019, vin: VIN }]);
});

test('a late response to saving one car doesn’t close the form of the next one', async () => {
  await show();
  // The delay lets the response arrive after the first form is closed and the next one is open.
  await backend.misbehave({ path: '/customer/garage', method: 'PUT', delayMs: 800, times: 1 });
  act(() => sheet.current?.openModal(cars()[0]));
  await press('Save');
  act(() => sheet.current?.close());
  act(() => sheet.current?.openModal());
  await userEvent.type(await vinField(), VIN);
  await act(() => waitForRequests(store));
  // Proves that the late response did arrive and was a success; otherwise the checks below would
  // pass for the wrong reason.
  expect(store.getState().alert.timeoutAlertParams?.message).toBe('Transport was updated');
  expect(await vinField()).toHaveDisplayValue(VIN);
  expect(sheet.current?.visible).toBe(true);
  // The sheet that started the save is no longer the open one, so `onSave` returns before it
  // closes anything or calls `successUpdate`.
  expect(successUpdate).not.toHaveBeenCalled();
});

test.each([
  ['a known year', []],
  ['no known year', ['year', 'date_start']],
])(
  'a car with %s that was saved although the response was lost isn’t saved again',
  async (_year, nulls) => {
    await show();
    act(() => sheet.current?.openModal());
    await backend.misbehave({ path: '/vehicle/', nulls });
    await lookUp(seedIds.plates.knownCar);
    await waitFor(async () => expect(await vinField()).toHaveDisplayValue(/^.{17}$/));
    // The backend stores the car but its answer is lost, so the app can't tell from the response
    // whether the save worked.
    const lost = { method: 'POST', path: '/customer/garage', isProcessed: true, isCutOff: true };
    await backend.misbehave({ ...lost, times: 1 });
    await press('Save');
    await waitFor(() => expect(successUpdate).toHaveBeenCalledTimes(1));
    // The car from the setup and the new one; saving again would make three.
    expect(cars()).toHaveLength(2);
  },
);

test('a car is added by its number plate, with the VIN that belongs to it', async () => {
  await show();
  // With 'PartPage' the car is picked for a part, and the button to press is 'Select' instead of
  // 'Save'.
  act(() => sheet.current?.openModal(undefined, 'PartPage'));
  await lookUp(seedIds.plates.knownCar);
  await waitFor(async () => expect(await vinField()).toHaveDisplayValue(/^.{17}$/));
  await press('Select');
  await waitFor(() => expect(successUpdate).toHaveBeenCalledTimes(1));
  await act(() => waitForRequests(store));
  // The empty object stands for the car from the setup, whose details don't matter here.
  expect(cars()).toMatchObject([{}, { year: 2019, vin: expect.stringMatching(/^.{17}$/) }]);
});

test('if the sheet was closed before the response, the next search gets the result without a request', async () => {
  await show();
  act(() => sheet.current?.openModal());
  // Forgets earlier requests, so that the count at the end covers only this test's searches.
  await backend.forgetRequests();
  // The response is held back until `behave`, so the sheet is surely closed before it arrives.
  await backend.misbehave({ path: '/number-plate/', isHeld: true });
  await lookUp(seedIds.plates.knownCar);
  act(() => sheet.current?.close());
  await waitFor(() => expect(screen.queryByLabelText('Number plate')).toBeNull());
  await backend.behave();
  await act(() => waitForRequests(store));

  act(() => sheet.current?.openModal());
  expect(await screen.findByLabelText('Number plate')).toHaveDisplayValue(seedIds.plates.knownCar);
  await press('Search by number plate');
  await waitFor(async () => expect(await vinField()).toHaveDisplayValue(/^.{17}$/));
  // Still the one request from before closing: the second search was answered from its result.
  expect(await backend.requests('/number-plate/')).toHaveLength(1);
});

test('an unknown number plate clears the car of the previous one', async () => {
  await show();
  act(() => sheet.current?.openModal());
  await lookUp(seedIds.plates.knownCar);
  await waitFor(async () => expect(await vinField()).toHaveDisplayValue(/^.{17}$/));
  // A detected car replaces the dropdowns, which is why none is found here.
  expect(screen.queryByRole('combobox')).toBeNull();

  await lookUp(seedIds.plates.withoutCar);
  await waitFor(() => expect(store.getState().alert.timeoutAlertParams?.type).toBe('error'));
  expect(screen.queryByText('Details of the Detected Car')).toBeNull();
  expect(await vinField()).toHaveDisplayValue('');
  await press('Save');
  // One message for each of the four dropdowns, which are back and empty: nothing of the previous
  // car is left to save.
  expect(await screen.findAllByText('This field is required.')).toHaveLength(4);
  expect(cars()).toHaveLength(1);
});

test('a typed VIN survives the late arrival of the plate search, and a reset of the plate', async () => {
  // Activates the flag as off, then holds the response that would turn it on, so the form opens
  // without the plate search.
  await backend.setRemoteConfig({ flag_number_plate_search: false });
  await remoteConfig.fetchAndActivate();
  await backend.setRemoteConfig({ flag_number_plate_search: true });
  await backend.misbehave({ path: '/remote-config', isHeld: true });
  await show();
  act(() => sheet.current?.openModal());
  await userEvent.type(await vinField(), VIN);
  // Confirms that the VIN was typed while the flag was still off.
  expect(screen.queryByLabelText('Number plate')).toBeNull();

  await backend.behave();
  await lookUp(seedIds.plates.knownCar);
  // The detected car's VIN takes the place of the typed one for now; the reset below has to bring
  // the typed one back.
  await waitFor(async () => expect(await vinField()).not.toHaveDisplayValue(VIN));
  await press('Reset number plate');
  expect(await screen.findAllByRole('combobox')).toHaveLength(4);
  expect(await vinField()).toHaveDisplayValue(VIN);
});
