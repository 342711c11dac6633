/*
 * Runs the garage endpoints against a test backend and checks the cars, loading flags and toast
 * that end up in the store. Every test gets a new store and a newly registered customer, and
 * `openGarage` fills the garage before the part under test begins. The backend is then told to
 * delay, hold, cut off or fail certain requests, which fixes the order in which responses arrive.
 * Additions and updates reach the list only through a reload, so tests that depend on one wait for
 * the pending requests before they compare cars.
 */
import { waitFor } from '@testing-library/react-native';
import { Messages } from '@/config/Messages';
import { auth } from '@/platform/auth';
import { createStore } from '@/store/store';
import { seedIds } from '../../../../backend/seeds/seedIds';
import { backend } from '../../../../test/backend';
import { signInNewCustomer } from '../../../../test/signInNewCustomer';
import { waitForRequests } from '../../../../test/waitForRequests';
import { userApi } from '../userApi';

const { addGarageItem, deleteGarageItem, getGarage, updateGarageItem } = userApi.endpoints;
const { swift, twin, stillBuilt } = seedIds.modifications;

let store = createStore();
const user = () => store.getState().user;
const toast = () => store.getState().alert.timeoutAlertParams;
/**
 * Reduces each car to a pair such as `[swift, 2019]`, which leaves out the `customer_vehicle_id`
 * that the tests can't know beforehand.
 */
const cars = () => user().garageCars.map(({ modification_id, year }) => [modification_id, year]);

/**
 * Posts the cars directly instead of through `addGarageItem`, so the setup doesn't go through the
 * mutation under test. Without arguments it loads the garage of a customer who has added nothing.
 */
async function openGarage(...modifications: number[]) {
  const sendRequest = await signInNewCustomer(store);
  for (const vehicle_id of modifications) {
    await sendRequest('POST', '/customer/garage', { vehicle_id, year: 2019 });
  }
  // Leaves no subscription to the cache entry behind, because the tests read the copy of the cars
  // in the user state.
  await store.dispatch(getGarage.initiate(undefined, { subscribe: false }));
}

beforeEach(async () => {
  store = createStore();
});
afterEach(() => auth.signOut());

test('ids that arrive as strings are stored as numbers', async () => {
  await signInNewCustomer(store);
  const car = { customer_vehicle_id: 7, car_maker_id: 1, model_line_id: 2, modification_id: 3 };
  // Turns `{ customer_vehicle_id: 7 }` into `{ customer_vehicle_id: '7' }`, and the other ids
  // likewise.
  const asTexts = Object.fromEntries(Object.entries(car).map(([key, id]) => [key, String(id)]));
  await backend.misbehave({ path: '/customer/garage', body: { items: [asTexts] } });
  await store.dispatch(getGarage.initiate());
  // The car has no year, so `toCar` adds `year: undefined`, which `toEqual` ignores.
  expect(user().garageCars).toEqual([car]);
});

test('a car is saved, changed and removed', async () => {
  await openGarage();
  await store.dispatch(addGarageItem.initiate({ vehicle_id: swift, year: 2020 }));
  expect(toast()).toEqual({ type: 'success', message: 'Transport was added' });
  // The success handler doesn't put the new car in the list. It arrives with the reload.
  await waitForRequests(store);
  expect(cars()).toEqual([[swift, 2020]]);

  const { customer_vehicle_id = 0 } = user().garageCars[0] ?? {};
  const change = { customer_vehicle_id, vehicle_id: swift, year: 2021 };
  await store.dispatch(updateGarageItem.initiate(change));
  expect(toast()).toEqual({ type: 'warning', message: 'Transport was updated' });
  await waitForRequests(store);
  expect(cars()).toEqual([[swift, 2021]]);

  await store.dispatch(deleteGarageItem.initiate(customer_vehicle_id));
  expect(toast()).toEqual({ type: 'warning', message: 'Transport was removed' });
  // No wait is needed here: a successful removal filters the stored list itself and requests no
  // reload.
  expect(cars()).toEqual([]);
  // A flag that stayed true would make the next change of that kind count as overlapping.
  expect(user()).toMatchObject({
    addGarageCarItemLoading: false,
    editGarageCarItemLoading: false,
    deleteGarageCarItemLoading: false,
  });
});

test.each([
  ['before', ['look', 'remove']],
  ['during', ['remove', 'look']],
] as const)(
  'a background refresh that starts %s the removal of a car doesn’t restore the car',
  async (_time, order) => {
    await openGarage(swift, twin);
    // The counts in the loop below start from zero, without the requests of `openGarage`.
    await backend.forgetRequests();
    const path = '/customer/garage';
    // The refresh is processed when it arrives, but its response is held until `backend.behave()`.
    // If it arrives before the removal, that response still lists both cars.
    await backend.misbehave({ path, method: 'GET', isProcessed: true, isHeld: true });
    // The delay keeps the removal pending long enough for the refresh to start during it.
    await backend.misbehave({ path, method: 'DELETE', delayMs: 100 });
    const { customer_vehicle_id = 0 } = user().garageCars[0] ?? {};
    const steps = {
      look: () => store.dispatch(getGarage.initiate({ isQuiet: true }, { subscribe: false })),
      remove: () => store.dispatch(deleteGarageItem.initiate(customer_vehicle_id)),
    };
    const started = [];
    for (const step of order) {
      started.push(steps[step]());
      // Waits until the backend has received one request, then two, so the requests arrive in the
      // order of the table.
      await waitFor(async () => expect(await backend.requests(path)).toHaveLength(started.length));
    }
    // The removal must show while the refresh is still held. Only then is the held response
    // released, to prove that it doesn't bring the car back.
    await waitFor(() => expect(cars()).toHaveLength(1));
    await backend.behave();
    await Promise.all(started);
    expect(cars()).toHaveLength(1);
  },
);

test.each([
  ['first', 0],
  ['second', 1],
])('two cars removed at once are gone when the %s takes longer', async (_which, slow) => {
  await openGarage(swift, twin, stillBuilt);
  const ids = user().garageCars.map(({ customer_vehicle_id }) => customer_vehicle_id);
  await backend.misbehave({ path: `/customer/garage/${ids[slow]}`, delayMs: 100 });
  // Both removals start in the same turn, so the second one finds the loading flag set, counts as
  // overlapping and refetches the garage when it ends.
  await Promise.all(ids.slice(0, 2).map((id) => store.dispatch(deleteGarageItem.initiate(id))));
  await waitForRequests(store);
  expect(cars()).toEqual([[stillBuilt, 2019]]);
});

test('a removed car stays away when an older list comes after the removal', async () => {
  await openGarage(swift, twin);
  const older = { items: user().garageCars };
  // `times: 1` gives the older list to one load only, so a further load gets the real garage.
  await backend.misbehave({ method: 'GET', path: '/garage', body: older, delayMs: 100, times: 1 });
  const [{ customer_vehicle_id } = { customer_vehicle_id: 0 }] = user().garageCars;
  const removal = store.dispatch(deleteGarageItem.initiate(customer_vehicle_id));
  // Starts while the removal is pending. `forceRefetch` makes sure that a request is sent even if
  // a cached list exists.
  void store.dispatch(getGarage.initiate(undefined, { forceRefetch: true }));
  await removal;
  await waitForRequests(store);
  expect(cars()).toHaveLength(1);
});

test('after a lost response the garage is refetched', async () => {
  await openGarage(swift);
  // The backend carries out the request but cuts off the response, so the app can't tell whether
  // the change was made.
  const lose = (method: string) =>
    backend.misbehave({ method, path: '/garage', times: 1, isProcessed: true, isCutOff: true });
  await lose('POST');
  await store.dispatch(addGarageItem.initiate({ vehicle_id: twin, year: 2020 }));
  expect(toast()).toEqual({ type: 'error', message: Messages.responseLost });
  await waitForRequests(store);
  expect(cars()).toHaveLength(2);

  await lose('DELETE');
  const { customer_vehicle_id = 0 } = user().garageCars[0] ?? {};
  await store.dispatch(deleteGarageItem.initiate(customer_vehicle_id));
  await waitForRequests(store);
  expect(cars()).toHaveLength(1);
});

test('a failure shows an error and keeps the cars', async () => {
  await openGarage(swift);
  // The garage already contains this modification, so the backend refuses it, although the year
  // differs.
  await store.dispatch(addGarageItem.initiate({ vehicle_id: swift, year: 2020 }));
  expect(toast()).toEqual({ type: 'error', message: 'This car is in your garage already' });
  expect(user().addGarageCarItemLoading).toBe(false);
  await waitForRequests(store);

  // There is no `times` here, so the update, the removal and the load below all fail.
  await backend.misbehave({ path: '/customer/garage', status: 500 });
  const { customer_vehicle_id = 0 } = user().garageCars[0] ?? {};
  const change = { customer_vehicle_id, vehicle_id: swift, year: 2021 };
  await store.dispatch(updateGarageItem.initiate(change));
  await store.dispatch(deleteGarageItem.initiate(customer_vehicle_id));
  await store.dispatch(getGarage.initiate(undefined, { forceRefetch: true }));
  expect(cars()).toEqual([[swift, 2019]]);
  expect(user()).toMatchObject({
    editGarageCarItemLoading: false,
    deleteGarageCarItemLoading: false,
    garageCarsLoading: false,
    garageCarsError: { status: 500 },
  });
});
