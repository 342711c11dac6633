import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { getMainRoute, navigate } from '@/api/navigationService';
import { Messages } from '@/config/Messages';
import { auth } from '@/platform/auth';
import { deviceStorage } from '@/platform/deviceStorage';
import { recorder } from '@/platform/recorder.web';
import { remoteConfig } from '@/platform/remoteConfig';
import { clearUserInfo } from '@/store/accountActions';
import { setHomePopupState, setNotificationTransition } from '@/store/coreSlice';
import { useAppSelector } from '@/store/hooks';
import { createStore } from '@/store/store';
import { EMAILS } from '../../../backend/seeds/customers';
import { seedIds } from '../../../backend/seeds/seedIds';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { signIn } from '../../../test/signIn';
import { getLastNumberPlate, saveLastNumberPlate } from './lastNumberPlate';
import { SearchByNumberPlateModal } from './SearchByNumberPlateModal';

const { plates } = seedIds;

let store = createStore();
const openSearchByVehicleModal = jest.fn();
const openSignInModalRef = jest.fn();
const getToast = () => store.getState().alert.timeoutAlertParams?.message;

/** A page that holds the sheet, as the home page does. */
function Page() {
  const [isVisible, setIsVisible] = useState(true);
  return (
    <SearchByNumberPlateModal
      visible={isVisible}
      setVisible={setIsVisible}
      shouldOpenHomePopup={useAppSelector(({ core }) => core.shouldOpenHomePopup)}
      openSearchByVehicleModal={openSearchByVehicleModal}
      openSignInModalRef={openSignInModalRef}
    />
  );
}

const button = (name: string | RegExp) => screen.findByRole('button', { name });
const press = async (name: string | RegExp) => userEvent.press(await button(name));
const plateField = () => screen.getByLabelText('Number plate');
const isGone = (text: string) =>
  waitFor(() => expect(screen.queryByText(text)).not.toBeOnTheScreen());
const isClosed = () => isGone('Search by');

async function lookUp(plate: string) {
  await screen.findByLabelText('Search by number plate');
  fireEvent.changeText(plateField(), plate);
  fireEvent(plateField(), 'submitEditing');
}

const bodiesSentTo = async (path: string) =>
  (await backend.requests(path))
    .filter(({ method }) => method === 'POST')
    .map(({ body }) => JSON.parse(body) as unknown);

beforeAll(() => remoteConfig.fetchAndActivate());
beforeEach(async () => {
  store = createStore();
  deviceStorage.clearAll();
  recorder.clear();
  jest.clearAllMocks();
  await signIn(store, EMAILS.newcomer);
  await backend.forgetRequests();
  renderScreen(Page, { store });
});
afterEach(() => auth.signOut().catch(() => undefined));

test('a plate leads to its car, whose parts are searched for', async () => {
  await lookUp('dl 1ca-1234');
  expect(plateField()).toHaveDisplayValue(plates.knownCar);
  expect(await button('SEARCH PARTS')).toBeOnTheScreen();
  expect(screen.getByText('Maruti Suzuki Swift 1.2/Petrol')).toBeOnTheScreen();
  expect(screen.queryByText('Enter car details')).toBeNull();
  expect(await bodiesSentTo('/number-plate/')).toEqual([{ categoryId: 3327 }]);
  expect(recorder.calls('cleverTap', 'setProfile')).toEqual([
    [{ last_numberplate: plates.knownCar }],
  ]);

  await press('SEARCH PARTS');
  await isClosed();
  await waitFor(() => expect(store.getState().smartSearch.fetched).toBe(true));
  expect(store.getState().smartSearch).toMatchObject({
    visible: true,
    query: { vehicle: expect.any(Number), line: seedIds.modelLines.swift },
  });
});

test('a plate of several cars shows a question, and the chosen car is sent to the shop', async () => {
  await lookUp(plates.severalVariants);
  expect(await screen.findByText('Details of the Detected Car')).toBeOnTheScreen();
  expect(screen.getByText('Select the variant of your car (3)')).toBeOnTheScreen();
  expect(screen.queryByText('SEARCH PARTS')).toBeNull();

  await press(/D13A/);
  expect(await button('SEARCH PARTS')).toBeOnTheScreen();
  expect(screen.queryByText(/Select the variant/)).toBeNull();
  expect(await bodiesSentTo('/number-plate/')).toEqual([
    { categoryId: 3327 },
    { modificationId: expect.any(Number) },
  ]);
});

test('an empty response about a plate shows an error', async () => {
  await backend.misbehave({ path: '/number-plate/', body: {} });
  await lookUp(plates.knownCar);
  await waitFor(() => expect(getToast()).toBe('The vehicle with your number was not found'));
});

test.each([
  ['fails', { status: 500 }, 'The test asked for it'],
  ['gets an empty response', { body: {} }, Messages.requestError],
] as const)('a choice that %s shows an error and can be repeated', async (_case, fault, text) => {
  const variant = '2.5 DI/Diesel/XD3P 2000 - 2005';
  await lookUp(plates.manyVariants);
  await button(variant);
  await backend.misbehave({ path: '/lookwell', ...fault });
  await press(variant);
  await waitFor(() => expect(getToast()).toBe(text));
  expect(await button(variant)).toBeEnabled();
});

test('removing a recognised filter clears the car', async () => {
  await lookUp(plates.knownCar);
  await button('SEARCH PARTS');
  await backend.misbehave({ path: '/lookwell', delayMs: 300 });
  await press(/^Remove Maruti/);
  expect(screen.queryByText('SEARCH PARTS')).toBeNull();
  expect(await screen.findByText(/^Select the car maker/)).toBeOnTheScreen();
});

test('if a car fails to load, the previous one isn’t shown, and loading can be retried', async () => {
  await lookUp(plates.knownCar);
  await button('SEARCH PARTS');
  await backend.misbehave({ path: '/catalog/vehicle/modification/', status: 500 });
  await lookUp('GJ01AB1234');
  await isGone('SEARCH PARTS');
  await waitFor(() => expect(getToast()).toBe('The test asked for it'));

  await backend.behave();
  await press('Could not load data. Try again');
  expect(await button('SEARCH PARTS')).toBeOnTheScreen();
  expect(await backend.requests('/number-plate/')).toHaveLength(2);
});

test.each([
  ['too short', 'DL1A12', 'Number plate is invalid'],
  ['without a digit', 'ABCDEFG', 'Number plate is invalid'],
  ['without a letter', '1234567', 'Number plate is invalid'],
  ['without a car', plates.withoutCar, 'The vehicle with your number was not found'],
  ['that doesn’t exist', 'NOPLATE1', 'There is no such number plate'],
])('a plate %s is refused', async (_case, plate, message) => {
  await lookUp(plate);
  await waitFor(() => expect(getToast()).toBe(message));
  expect(await bodiesSentTo('/number-plate/')).toHaveLength(message.includes('invalid') ? 0 : 1);
  expect(plateField()).toHaveDisplayValue(plate);
  expect(getLastNumberPlate()).toBeUndefined();
});

test('a response without a car and a question means that no car was found', async () => {
  await backend.misbehave({ path: '/number-plate/', body: { query: {} }, times: 1 });
  await lookUp('GJ01AB1234');
  await waitFor(() => expect(getToast()).toBe('The vehicle with your number was not found'));
});

test('a plate that costs points closes the sheet and opens the points prompt', async () => {
  await lookUp(plates.needingPoints);
  await isClosed();
  await waitFor(() => expect(store.getState().searchPoints.recharge).toBe(true));
  const { rechargeOnPurchase } = store.getState().searchPoints;
  rechargeOnPurchase();
  expect(recorder.calls('cleverTap', 'recordEvent')).toEqual([
    ['subscribe', { source: 'number_plate' }],
  ]);
  expect(getToast()).toBeUndefined();
});

test('a guest is asked to sign in', async () => {
  act(() => void store.dispatch(clearUserInfo()));
  await lookUp('DL');
  expect(openSignInModalRef).toHaveBeenCalledTimes(1);
  expect(getToast()).toBeUndefined();
});

test('the car can be saved in the garage, once', async () => {
  await lookUp(plates.knownCar);
  await press('Save Car in My Garage');
  await isGone('Save Car in My Garage');
  expect(await bodiesSentTo('/customer/garage')).toEqual([
    { vehicle_id: expect.any(Number), year: 2019, vin: expect.stringMatching(/^.{17}$/) },
  ]);
  expect(getToast()).toBe('Transport was added');
});

test('a reset clears the sheet and ignores a pending response', async () => {
  await lookUp(plates.knownCar);
  await button('SEARCH PARTS');
  await backend.misbehave({ path: '/lookwell', delayMs: 200 });
  await press(/^Remove Maruti/);
  await press('Reset number plate');
  expect(plateField()).toHaveDisplayValue('');
  await act(() => new Promise((resolve) => setTimeout(resolve, 400)));
  expect(screen.queryByText('Details of the Detected Car')).toBeNull();
  expect(screen.queryByText(/^Select the car maker/)).toBeNull();
});

test('back on the home page the sheet opens again with its car', async () => {
  await lookUp(plates.knownCar);
  await press('OEM CATALOG');
  await waitFor(() => expect(getMainRoute()?.name).toBe('Browser'));
  // Another form has found another car.
  saveLastNumberPlate(plates.electricCar);
  act(() => navigate('Home'));
  act(() => void store.dispatch(setHomePopupState(true)));
  expect(await button('SEARCH PARTS')).toBeOnTheScreen();
  expect(plateField()).toHaveDisplayValue(plates.knownCar);
  expect(store.getState().core.shouldOpenHomePopup).toBe(false);
});

test('the sheet doesn’t open again over the parts that it has found', async () => {
  // The customer has come back to the home page before the sheet had a car.
  act(() => void store.dispatch(setHomePopupState(true)));
  await lookUp(plates.knownCar);
  await press('SEARCH PARTS');
  await isClosed();
  await waitFor(() => expect(store.getState().smartSearch.visible).toBe(true));
  expect(screen.queryByText('Search by')).toBeNull();
});

test('the sheet to choose a car manually opens after this one has closed', async () => {
  await press('Enter car details manually');
  await isClosed();
  await waitFor(() => expect(openSearchByVehicleModal).toHaveBeenCalledTimes(1));
});

test('a push notification closes the sheet', async () => {
  act(() => void store.dispatch(setNotificationTransition(true)));
  await isClosed();
});
