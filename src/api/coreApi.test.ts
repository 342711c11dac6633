/*
 * Sends the queries of `coreApi` through a real store to the test backend, then checks both the
 * reply and what it left in the `core` slice. `backend.misbehave` prepares an unusual response
 * before a request, and `backend.requests` tells afterwards what was sent. Each test begins with a
 * new store and without recorded calls or requests, so that no cached reply or count carries over.
 */
import { auth } from '@/platform/auth';
import { recorder } from '@/platform/recorder.web';
import { createStore } from '@/store/store';
import { backend } from '../../test/backend';
import { signIn } from '../../test/signIn';
import { coreApi } from './coreApi';

const { checkPin, getAppStatus, getStateList } = coreApi.endpoints;

let store = createStore();
/**
 * Looks the store up at each call, because `beforeEach` replaces it.
 */
const core = () => store.getState().core;

beforeEach(async () => {
  store = createStore();
  recorder.clear();
  await backend.forgetRequests();
});

test('a PIN loads its place, and a wrong one keeps the last place', async () => {
  const { data } = await store.dispatch(checkPin.initiate('682031'));
  expect(data).toMatchObject({ pin: 682031, state: 'Kerala', checkoutBlocked: false });
  expect(core()).toMatchObject({ pinInfo: data, pinInfoLoading: false, pinInfoError: null });

  // A failed check sets only the error: `pinInfo` still holds the place of 682031.
  const wrong = await store.dispatch(checkPin.initiate('000000'));
  expect(wrong.error).toMatchObject({ status: 404 });
  expect(core()).toMatchObject({
    pinInfo: data,
    pinInfoLoading: false,
    pinInfoError: { detail: 'Wrong PIN' },
  });
});

// JSON leaves out a field that is undefined, so the cases are a PIN sent as a string and no PIN at
// all. Both must end as the number 682031, taken from the query's argument.
test.each(['682031', undefined])('the requested PIN replaces the response’s: %s', async (pin) => {
  await backend.misbehave({ path: '/shipping/pin', body: { pin, city: 'Kochi' } });
  const { data } = await store.dispatch(checkPin.initiate('682031'));
  expect(data).toEqual({ pin: 682031, city: 'Kochi' });
});

test('a 200 that only says why a PIN is refused is an error', async () => {
  await backend.misbehave({ path: '/shipping/pin', body: { detail: 'Unknown PIN' } });
  await store.dispatch(checkPin.initiate('682031'));
  expect(core()).toMatchObject({ pinInfo: null, pinInfoError: { detail: 'Unknown PIN' } });
});

test('a typed PIN is escaped in the URL', async () => {
  // The slash, the question mark and the equals sign are escaped and the dots stay, so the typed
  // text remains a single path segment.
  await store.dispatch(checkPin.initiate('../pin?x='));
  expect((await backend.requests())[0]?.path).toMatch('/shipping/pin/..%2Fpin%3Fx%3D');
});

test('a backend under maintenance is reported with its reason', async () => {
  const body = { name: 'Maintenance', detail: 'Back at noon', status: 503 };
  // `times: 1` spends the fault on this request, so that the second one gets a normal status and
  // must clear the error.
  await backend.misbehave({ path: '/app/status', status: 503, body, times: 1 });
  await store.dispatch(getAppStatus.initiate());
  expect(core()).toMatchObject({ appStatus: null, appStatusError: body, appStatusLoading: false });
  expect(recorder.calls('cleverTap', 'recordEvent')).toEqual([['Maintenance Screen', body]]);

  await store.dispatch(getAppStatus.initiate(undefined, { forceRefetch: true }));
  expect(core()).toMatchObject({ appStatus: { status: 200 }, appStatusError: null });
});

test('states have their names as ids, and are requested without the customer’s token', async () => {
  await signIn(store);
  const { data } = await store.dispatch(getStateList.initiate());
  expect(data).toContainEqual({ id: 'Kerala', name: 'Kerala', abbr: 'KL' });
  expect(core().states).toBe(data);
  const [request] = await backend.requests('/location/state-list');
  expect(request?.headers).not.toHaveProperty('authorization');
  // The signed-in user is kept in `auth`, outside the store, so a new store alone wouldn't end the
  // session.
  await auth.signOut();
});
