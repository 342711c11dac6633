/*
 * Runs the thunk against the test backend and compares its result, the vehicles slice and the
 * number of requests sent. `load` unwraps the dispatch, so a rejected thunk would throw: where a
 * test expects undefined, the thunk has fulfilled without data. The store and the request log are
 * reset before each test, which keeps the counts exact.
 */
import { waitFor } from '@testing-library/react-native';
import { createStore } from '@/store/store';
import type { VehiclesState } from '@/store/vehiclesSlice';
import { backend } from '../../../test/backend';
import { getModificationInfo } from './getModificationInfo';

const PATH = '/catalog/vehicle/modification/';

let store = createStore();
const getVehicles = (): VehiclesState => store.getState().vehicles;
const load = (id: number) => store.dispatch(getModificationInfo(id)).unwrap();

beforeEach(async () => {
  store = createStore();
  await backend.forgetRequests();
});

test('a car that is loaded already is stored again without a request', async () => {
  const info = await load(20_001);
  expect(info).toMatchObject({ id: 20_001, parent: { car_maker: { name: 'Maruti Suzuki' } } });
  const stored = getVehicles().modificationInfo;
  expect(stored).toEqual(info);

  expect(await load(20_001)).toEqual(info);
  // The second load has cleared the slot and returned its copy, but the timer that stores the car
  // again hasn't fired yet, hence the `waitFor` below.
  expect(getVehicles()).toMatchObject({ modificationInfo: null, modificationInfoIsFetching: true });
  await waitFor(() => expect(getVehicles().modificationInfo).toEqual(info));
  // `toBe` compares identity: the car stored again is a `structuredClone`, equal but a new object.
  expect(getVehicles().modificationInfo).not.toBe(stored);
  expect(await backend.requests(PATH)).toHaveLength(1);
});

test('while one car is loading, no other is requested', async () => {
  // Not awaited, so that the fetching flag is still set when the second load reads it.
  const first = load(20_001);
  expect(await load(20_002)).toBeUndefined();
  await first;
  expect(getVehicles()).toMatchObject({
    modificationInfo: { id: 20_001 },
    modificationInfoIsFetching: false,
  });
  expect(await backend.requests(PATH)).toHaveLength(1);
});

test('a car without a model gets the name of its model line', async () => {
  await backend.misbehave({ path: PATH, nulls: ['model'] });
  const info = await load(20_001);
  expect(info?.parent.model).toMatchObject({ name: info?.parent.model_line.name, image: '' });
});

test('a failed request clears the stored car', async () => {
  await load(20_001);
  expect(await load(1)).toBeUndefined();
  expect(getVehicles()).toMatchObject({ modificationInfo: null, modificationInfoError: true });
});

test('a response without a car maker counts as a failure', async () => {
  await backend.misbehave({ path: PATH, nulls: ['car_maker'] });
  expect(await load(20_001)).toBeUndefined();
});
