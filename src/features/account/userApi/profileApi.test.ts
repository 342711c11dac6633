/*
 * Checks what the profile endpoints leave in the user state, the toast, the analytics recorder and
 * the Firebase session. Each test starts with a new store and with empty logs of analytics calls
 * and backend requests, so assertions about recorded calls concern that test alone. Some tests use
 * seeded customers, whose data is known, and those that change or remove an account register a new
 * one first. Held and cut-off responses reproduce late answers and changes whose outcome the app
 * can't see.
 */
import { waitFor } from '@testing-library/react-native';
import { Messages } from '@/config/Messages';
import { changePreparedReturns, getPreparedReturns } from '@/features/returns/preparedReturns';
import type { ReturnsPackage } from '@/features/returns/ReturnsPackage';
import { auth } from '@/platform/auth';
import { recorder } from '@/platform/recorder.web';
import { createStore } from '@/store/store';
import { EMAILS } from '../../../../backend/seeds/customers';
import { backend } from '../../../../test/backend';
import { signIn } from '../../../../test/signIn';
import { signInNewCustomer } from '../../../../test/signInNewCustomer';
import { waitForRequests } from '../../../../test/waitForRequests';
import { userApi } from '../userApi';

const { checkEmail, getProfile, getWalletBalance, removeProfile, updateProfile } =
  userApi.endpoints;
const PROFILE = '/customer/profile';

let store = createStore();
const user = () => store.getState().user;
const toast = () => store.getState().alert.timeoutAlertParams;

beforeEach(async () => {
  store = createStore();
  recorder.clear();
  await backend.forgetRequests();
});

// Some tests end signed out, for instance after an account was removed.
afterEach(async () => {
  if (auth.currentUser) await auth.signOut();
});

// The same phone number is looked up with and without its country code, and both forms must find
// the account.
test.each([
  [EMAILS.plain, true],
  ['+919847012345', true],
  ['9847012345', true],
  ['nobody+1@tarvel.example', false],
])('%s belongs to an account: %s', async (value, exists) => {
  expect((await store.dispatch(checkEmail.initiate(value))).data).toEqual({ exists });
  expect(user().isFetching).toBe(false);
});

test('a failed look-up shows on the form, too, and signs nobody out', async () => {
  await signIn(store);
  // A 403 on this look-up must not end the session: the access token is still expected below.
  const body = { detail: 'Try later', status: 403 };
  await backend.misbehave({ path: '/customer/exists', status: 403, body });
  await store.dispatch(checkEmail.initiate(EMAILS.plain));
  expect(toast()).toEqual({ type: 'error', message: 'Try later' });
  expect(user()).toMatchObject({ authError: 'Try later', access_token: expect.any(String) });
});

test('a profile is stored and reported to analytics', async () => {
  await signIn(store, EMAILS.business);
  // `isLogin` makes the endpoint report `isB2B`, which is expected below.
  const { data } = await store.dispatch(getProfile.initiate({ isLogin: true }));
  expect(user()).toMatchObject({ profile: data, first_name: 'Vikram', isFetching: false });
  const properties = recorder.calls('cleverTap', 'setProfile');
  // Each recorded call is the array of its arguments. The two properties are looked for
  // separately, since they are sent in separate calls.
  expect(properties).toContainEqual([{ isB2B: 'Yes' }]);
  expect(properties).toContainEqual([expect.objectContaining({ Email: EMAILS.business })]);
  const { data: wallet } = await store.dispatch(getWalletBalance.initiate());
  expect(wallet).toMatchObject({ id: 1, totalBalance: 3_750_000 });
});

test('an older profile that comes late doesn’t undo a change', async () => {
  await signInNewCustomer(store);
  // The load is processed before the change, so its response contains the old name, but it is held
  // until `backend.behave()`.
  await backend.misbehave({ path: PROFILE, method: 'GET', isProcessed: true, isHeld: true });
  const load = store.dispatch(getProfile.initiate());
  // Without this wait, the change could reach the backend first, and the held response would
  // already contain the new name.
  await waitFor(async () => expect(await backend.requests(PROFILE)).not.toHaveLength(0));
  await store.dispatch(updateProfile.initiate({ first_name: 'Meera' }));
  // The load is still held here, so the response to the change alone must supply the name and
  // leave no loading state.
  expect(user()).toMatchObject({ profile: { first_name: 'Meera' }, isFetching: false });
  await backend.behave();
  await load;
  expect(user()).toMatchObject({ profile: { first_name: 'Meera' }, isFetching: false });
});

const VERIFIED =
  'Your phone number was verified successfully. Now you can use it to log in to tarvel';
const SAVED = 'Profile info was saved';

// The columns are a title, the change, the phone number stored before and the expected toast. Only
// a phone number sent on its own gets a toast of type `success`, and its text depends on whether
// there was a number before.
test.each([
  ['names', { first_name: 'Asha', last_name: 'Menon' }, '', { type: 'warning', message: SAVED }],
  ['a first phone', { phone: '9847000001' }, '', { type: 'success', message: SAVED }],
  ['another phone', { phone: '9847000002' }, '98', { type: 'success', message: VERIFIED }],
  ['a phone without a toast', { phone: '9847000003', skipMessage: true }, '98', null],
])('saves %s', async (_what, change, oldPhone, expected) => {
  const sendRequest = await signInNewCustomer(store);
  // Stores the old number in the backend. The load that follows brings it into the user state,
  // where the endpoint looks for it.
  await sendRequest('PUT', PROFILE, { phone: oldPhone });
  await store.dispatch(getProfile.initiate());
  await store.dispatch(updateProfile.initiate(change));

  // `skipMessage` is meant for the app, so the request must not contain it. The default gives rows
  // without it the same shape.
  const { skipMessage: _skipMessage, ...sent } = { skipMessage: false, ...change };
  const request = (await backend.requests(PROFILE)).at(-1);
  expect(JSON.parse(request?.body ?? '')).toEqual(sent);
  expect(user()).toMatchObject({ profile: sent, updateProfileIsFetching: false });
  expect(toast()).toEqual(expected);
});

test('a new password is the one to sign in with from then on', async () => {
  await signInNewCustomer(store);
  const email = auth.currentUser?.email ?? '';
  // The spy has no replacement, so the password really changes. It only gives access to the
  // promise.
  const updatePassword = jest.spyOn(auth, 'updatePassword');
  await store.dispatch(updateProfile.initiate({ password: 'new-words-2' }));
  await waitForRequests(store);
  // The endpoint doesn't wait for Firebase, so the test does: signing out earlier could interrupt
  // the change of password.
  await updatePassword.mock.results[0]?.value;
  await auth.signOut();
  await auth.signInWithEmailAndPassword(email, 'new-words-2');
  expect(auth.currentUser?.email).toBe(email);
});

test('a failed change shows the reason, ends the loading state and keeps the profile', async () => {
  await signIn(store);
  const { data: profile } = await store.dispatch(getProfile.initiate());
  const body = { detail: 'No such name', status: 422 };
  await backend.misbehave({ method: 'PUT', path: PROFILE, status: 422, body });
  // Not awaited yet, so that the loading state can be checked while the request is pending.
  const saving = store.dispatch(updateProfile.initiate({ first_name: '?' }));
  expect(user().updateProfileIsFetching).toBe(true);
  await saving;
  expect(user()).toMatchObject({ profile, updateProfileIsFetching: false });
  expect(toast()).toEqual({ type: 'error', message: 'No such name' });
});

test('after a lost response, a changed profile is refetched and a removed account signed out', async () => {
  // The backend carries out the request, but the app gets no response.
  const lose = (method: string, path: string) =>
    backend.misbehave({ method, path, times: 1, isProcessed: true, isCutOff: true });
  await signInNewCustomer(store);
  await store.dispatch(getProfile.initiate());
  await lose('PUT', PROFILE);
  await store.dispatch(updateProfile.initiate({ first_name: 'Usha' }));
  expect(toast()?.message).toBe(Messages.responseLost);
  // The refetch may end after the change itself has ended, so the new name is waited for.
  await waitFor(() => expect(user().profile?.first_name).toBe('Usha'));

  await lose('POST', '/remove-account');
  await store.dispatch(removeProfile.initiate());
  // The removal was carried out, so Firebase no longer has the account and the endpoint signs the
  // customer out.
  await waitFor(() => expect(user().access_token).toBeNull());
  expect(toast()?.message).toBe(Messages.logOut);
});

/**
 * One package with one empty item is enough here, since only the number of packages is compared.
 */
const prepareReturn = (customerId: number) =>
  changePreparedReturns(customerId, () => [{ customerId, items: [{}] } as ReturnsPackage]);

test('an account can be removed, but not while it has orders', async () => {
  await signIn(store, EMAILS.business);
  await store.dispatch(removeProfile.initiate());
  expect(toast()?.message).toBe('Wait for your orders to complete first');
  expect(user().access_token).not.toBeNull();

  await signInNewCustomer(store);
  const { data: profile } = await store.dispatch(getProfile.initiate());
  const own = profile?.id ?? 0;
  // Stands for another customer on the same device, whose prepared returns must stay: the lengths
  // below are 0 for the own id and 1 for this one.
  const other = own + 1;
  for (const id of [own, other]) prepareReturn(id);
  await store.dispatch(removeProfile.initiate());
  await waitForRequests(store);
  expect([own, other].map((id) => getPreparedReturns(id).length)).toEqual([0, 1]);
  expect(recorder.calls('cleverTap', 'recordEvent')).toContainEqual([
    'account removed',
    { Platform: 'app' },
  ]);
  expect(user().access_token).toBeNull();
  expect(auth.currentUser).toBeNull();
});
