import { createMMKV, type MMKV } from 'react-native-mmkv';
import { persistStore } from 'redux-persist';
import type { PartListItem } from '@/api/records/parts';
import { auth } from '@/platform/auth';
import { secureStorage } from '@/platform/secureStorage';
import { EMAILS } from '../../backend/seeds/customers';
import { sampleCartLine, sampleOffer, samplePart } from '../../test/samples';
import { signIn } from '../../test/signIn';
import { clearUserInfo, completeOnboarding, requestAddGarageCar } from './accountActions';
import { showTimeoutAlert } from './alertSlice';
import { updateLocalOffers } from './cartActions';
import { requestCreateOrder } from './checkoutActions';
import { requestAppStatus, setDebugMode, setInitialUrl } from './coreSlice';
import { receiveParts } from './partsActions';
import { payOrderByIdSuccess } from './paymentActions';
import { createPersistConfig, saveParts } from './persistence';
import { selectRechargeModal, showRechargeModal } from './searchPointsSlice';
import { setFullPartNumberSubscription } from './sessionStorageSlice';
import { createStore } from './store';

jest.mock('react-native-mmkv', () => {
  const actual = jest.requireActual('react-native-mmkv');
  return { ...actual, createMMKV: jest.fn(actual.createMMKV) };
});

const storageOf = (id: string): MMKV => {
  const { calls, results } = jest.mocked(createMMKV).mock;
  return results[calls.findIndex(([options]) => options?.id === id)]?.value;
};
const storage = storageOf('root');
const savedText = () =>
  storage
    .getAllKeys()
    .map((name) => storage.getString(name))
    .join('\n');

async function start() {
  const store = createStore();
  const persistor = await new Promise<ReturnType<typeof persistStore>>((resolve) => {
    const starting = persistStore(store, null, () => resolve(starting));
  });
  return { ...store, persistor };
}

beforeEach(() => {
  storage.clearAll();
  storageOf('secure').clearAll();
});

afterEach(() => jest.restoreAllMocks());

test('a restart restores the saved state without secrets and loading flags', async () => {
  const first = await start();
  await signIn(first);
  const { access_token, tokenExpires } = first.getState().user;
  const onPurchase = jest.fn();
  const sentOrder = { lines: [sampleCartLine()], sentAt: 1_800_000_000 };
  [
    completeOnboarding(),
    requestAddGarageCar(),
    updateLocalOffers([sampleCartLine()]),
    requestCreateOrder(sentOrder),
    requestAppStatus(),
    setDebugMode(2),
    setInitialUrl('https://tarvel.example/?oobCode=one-time-code'),
    payOrderByIdSuccess({ paymentData: { token_id: 'provider-token' } }),
    showTimeoutAlert({ type: 'success', message: 'Saved' }),
    showRechargeModal({ description: 'Buy points', onPurchase }),
    setFullPartNumberSubscription(),
  ].forEach((action) => first.dispatch(action));
  await first.persistor.flush();

  expect(savedText()).not.toContain(access_token);
  expect(savedText()).not.toMatch(/tokenExpires|one-time-code|provider-token/);

  const state = (await start()).getState();
  expect(state.user).toMatchObject({ access_token, tokenExpires, onboarding: true });
  expect(state.user.addGarageCarItemLoading).toBe(false);
  expect(state.cart.offers).toEqual([sampleCartLine()]);
  expect(state.checkout).toMatchObject({ isFetching: false, sentOrder });
  expect(state.core).toMatchObject({ appStatusLoading: false, debugMode: 2, initialUrl: null });
  expect(state.payment.paymentProviderInfo).toBeNull();
  expect(state.alert.timeoutAlertParams?.message).toBe('Saved');
  expect(state.sessionStorage.hasFullPartNumberSubscription).toBe(false);
  const modal = selectRechargeModal(state);
  expect(modal).toMatchObject({ visible: true, description: 'Buy points' });
  modal.onPurchase();
  expect(onPurchase).not.toHaveBeenCalled();
  await auth.signOut();
});

test('a sign-out takes the token from the device, even one that is still being written', async () => {
  const first = await start();
  await signIn(first);
  const { write } = secureStorage;
  jest.spyOn(secureStorage, 'write').mockImplementationOnce(async (...credentials) => {
    await new Promise((resolve) => setTimeout(resolve, 50));
    await write(...credentials);
  });
  void first.persistor.flush();
  first.dispatch(clearUserInfo());
  await first.persistor.flush();
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(storageOf('secure').length).toBe(0);
  expect((await start()).getState().user.access_token).toBeNull();
  await auth.signOut();
});

const partListItem = (id: number): PartListItem => ({
  ...samplePart,
  id,
  fulfilled_by_tarvel: true,
  selfPickup: [],
  offer: {
    ...sampleOffer,
    mrp: sampleOffer.mrpPrice,
    safe_percent: sampleOffer.safePercent,
    delivery_price: sampleOffer.deliveryPrice,
  },
});

test('large slices are restored completely, and a burst of changes writes only its own slice, once', async () => {
  const first = await start();
  const lines = Array.from({ length: 200 }, (_, id) => sampleCartLine({ id }));
  const parts = Array.from({ length: 1000 }, (_, id) => partListItem(id));
  first.dispatch(receiveParts(parts, 5000));
  first.dispatch(updateLocalOffers(lines));
  saveParts(first.getState());
  await first.persistor.flush();

  const write = jest.spyOn(storage, 'set');
  for (let length = 1; length <= lines.length; length++) {
    first.dispatch(updateLocalOffers(lines.slice(0, length)));
  }
  expect(write).not.toHaveBeenCalled();
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(write.mock.calls.map(([name]) => name)).toEqual(['cart']);

  const { cart, parts: partsState } = (await start()).getState();
  expect(cart.offers).toEqual(lines);
  expect(partsState.items).toEqual(parts);
});

describe('a secure storage that takes too long', () => {
  /** Restarts the app while the secure storage doesn't respond. `respond` delivers its late response. */
  async function startWithoutToken() {
    const credentials = await secureStorage.read('credentials');
    let settle: (reading: typeof credentials | Promise<never>) => void = () => undefined;
    const reading = new Promise<typeof credentials>((resolve) => (settle = resolve));
    jest.spyOn(secureStorage, 'read').mockReturnValueOnce(reading);
    const store = await start();
    return {
      ...store,
      async respond(failure?: Error) {
        settle(failure ? Promise.reject(failure) : credentials);
        await new Promise((resolve) => setTimeout(resolve));
        await store.persistor.flush();
      },
    };
  }

  const saved = [sampleCartLine()];
  const changed = [sampleCartLine({ quantity: 3 })];
  let token: string | null | undefined;

  beforeEach(async () => {
    const first = await start();
    await signIn(first);
    token = first.getState().user.access_token;
    first.dispatch(updateLocalOffers(saved));
    await first.persistor.flush();
  });
  afterEach(() => auth.signOut());

  test('delays the token alone', async () => {
    const late = await startWithoutToken();
    expect(late.getState()).toMatchObject({
      user: { email: EMAILS.plain },
      cart: { offers: saved },
    });
    late.dispatch(updateLocalOffers(changed));
    await late.persistor.flush();
    const restarted = (await start()).getState();
    expect(restarted).toMatchObject({ user: { access_token: token }, cart: { offers: changed } });

    await late.respond();
    expect(late.getState()).toMatchObject({
      user: { access_token: token, tokenExpires: expect.any(String), email: EMAILS.plain },
      cart: { offers: changed },
    });
  });

  test('doesn’t restore the token after a sign-out', async () => {
    const late = await startWithoutToken();
    late.dispatch(clearUserInfo());
    await late.persistor.flush();
    await late.respond();
    expect(late.getState().user.access_token).toBeNull();
    expect(storageOf('secure').length).toBe(0);
  });

  test('doesn’t replace a customer who has signed in meanwhile', async () => {
    const late = await startWithoutToken();
    await signIn(late, EMAILS.business);
    const { access_token } = late.getState().user;
    await late.respond();
    expect(late.getState().user.access_token).toBe(access_token);
    const next = (await start()).getState();
    expect(next.user).toMatchObject({ access_token, email: EMAILS.business });
  });

  test('and then fails makes the customer a guest, but only until the next start', async () => {
    const late = await startWithoutToken();
    await late.respond(new Error('Locked'));
    expect(late.getState().user.access_token).toBeNull();
    expect((await start()).getState().user.access_token).toBe(token);
  });
});

test('fields that only an earlier release saved are not restored', async () => {
  const offer = { ...sampleOffer, seller: null };
  storage.set('product', JSON.stringify({ partInfo: samplePart, mainSupplier: offer }));
  const { product } = (await start()).getState();
  expect(product).toMatchObject({ partInfo: samplePart, mainSupplier: null });
});

test('an unreadable slice gets its initial state, and the others are restored', async () => {
  const first = await start();
  first.dispatch(updateLocalOffers([sampleCartLine()]));
  first.dispatch(setDebugMode(3));
  await first.persistor.flush();
  storage.set('cart', '{"offers":[');
  const { cart, core } = (await start()).getState();
  expect(cart.offers).toEqual([]);
  expect(core.debugMode).toBe(3);
});

test('a state keeps the version of the release that has stored it', async () => {
  storage.set('_persist', '{"version":7}');
  const config = createPersistConfig(jest.fn());
  expect(await config.getStoredState?.(config)).toMatchObject({ _persist: { version: 7 } });
});

test('on a full phone, the other slices and the token are saved, and the last slice once there is room', async () => {
  const first = await start();
  const { set } = storage;
  const fullStorage = jest.spyOn(storage, 'set').mockImplementation((name, value) => {
    if (name === 'alert') throw new Error('Failed to set value for key "alert"!');
    set.call(storage, name, value);
  });
  await signIn(first);
  const { access_token } = first.getState().user;
  first.dispatch(showTimeoutAlert({ type: 'success', message: 'Saved late' }));
  first.dispatch(updateLocalOffers([sampleCartLine()]));
  await first.persistor.flush();
  const { cart, user } = (await start()).getState();
  expect(cart.offers).toEqual([sampleCartLine()]);
  expect(user.access_token).toBe(access_token);

  fullStorage.mockRestore();
  expect(savedText()).not.toContain('Saved late');
  first.dispatch(setDebugMode(3));
  await first.persistor.flush();
  expect(savedText()).toContain('Saved late');
  await auth.signOut();
});
