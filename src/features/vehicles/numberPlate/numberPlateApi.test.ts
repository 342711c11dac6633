/*
 * Sends lookups that the backend refuses through a real store, and checks that the error reaches
 * the caller and has no effect beyond it.
 */
import { auth } from '@/platform/auth';
import { startAppListening } from '@/store/listeners';
import { signInExpired } from '@/store/signInExpired';
import { createStore } from '@/store/store';
import { seedIds } from '../../../../backend/seeds/seedIds';
import { backend } from '../../../../test/backend';
import { signIn } from '../../../../test/signIn';
import { numberPlateApi } from './numberPlateApi';

// The session belongs to the `auth` module and not to the store, so a new store alone wouldn't end
// it.
afterEach(() => auth.signOut());

test('a number plate that is refused shows no alert, and doesn’t end the session', async () => {
  const store = createStore();
  await signIn(store);
  const look = (numberPlate: string) =>
    store.dispatch(
      numberPlateApi.endpoints.getVehicleByNumberPlate.initiate({ numberPlate, categoryId: 3327 }),
    );
  const signOut = jest.fn();
  // Has to listen before the first lookup, or an expiry signalled by it would go unnoticed.
  startAppListening({ actionCreator: signInExpired, effect: () => signOut() });
  expect(await look(seedIds.plates.needingPoints)).toMatchObject({
    error: { data: { needSubscription: true, detail: expect.any(String) } },
  });
  // The second refusal is a plain 403, for another plate than the first, so the two lookups don't
  // share a cache entry.
  await backend.misbehave({ path: '/pim/vehicle/number-plate', status: 403 });
  expect(await look(seedIds.plates.knownCar)).toMatchObject({ error: { status: 403 } });
  expect(store.getState().alert.alertState).toBe(false);
  expect(signOut).not.toHaveBeenCalled();
});
