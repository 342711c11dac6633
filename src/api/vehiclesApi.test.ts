import { auth } from '@/platform/auth';
import { startAppListening } from '@/store/listeners';
import { signInExpired } from '@/store/signInExpired';
import { createStore } from '@/store/store';
import { seedIds } from '../../backend/seeds/seedIds';
import { backend } from '../../test/backend';
import { signIn } from '../../test/signIn';
import { vehiclesApi } from './vehiclesApi';

const { getVehicleByNumberPlate, getModificationInfo } = vehiclesApi.endpoints;

let store = createStore();

const look = (numberPlate: string) =>
  store.dispatch(getVehicleByNumberPlate.initiate({ numberPlate, payload: { categoryId: 3327 } }));

beforeEach(async () => {
  store = createStore();
  await signIn(store);
});
afterEach(() => auth.signOut());

test('a plate in small letters leads to its car', async () => {
  const { data } = await look(seedIds.plates.knownCar.toLowerCase());
  const { data: car } = await store.dispatch(
    getModificationInfo.initiate(data?.query.vehicle ?? 0),
  );
  expect(car?.parent.model_line.id).toBe(seedIds.modelLines.swift);
});

test('a number plate that is refused shows no alert, and doesn’t end the session', async () => {
  const signOut = jest.fn();
  startAppListening({ actionCreator: signInExpired, effect: () => signOut() });
  expect(await look(seedIds.plates.needingPoints)).toMatchObject({
    error: { data: { needSubscription: true, detail: expect.any(String) } },
  });
  await backend.misbehave({ path: '/pim/vehicle/number-plate', status: 403 });
  expect(await look(seedIds.plates.knownCar)).toMatchObject({ error: { status: 403 } });
  expect(store.getState().alert.alertState).toBe(false);
  expect(signOut).not.toHaveBeenCalled();
});
