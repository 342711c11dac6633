/*
 * Runs real sign-ins and sign-outs against the test backend and checks what is left in the store,
 * the caches and the recorded analytics calls. The first group compares the store after a sign-out
 * with that of a guest. The later tests hold or delay a response so that the sign-out falls in the
 * middle of a request, a token renewal or an open photo picker. Each test gets a new store, but
 * `auth`, the recorder and the backend are shared, so the hooks below have to reset the first two.
 */
import { waitFor } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { BUILD_NUMBER } from '@/api/buildNumber';
import { partApi } from '@/api/partApi';
import { refetchQuery } from '@/api/refetchQuery';
import { Messages } from '@/config/Messages';
import { auth } from '@/platform/auth';
import { cookies } from '@/platform/cookies';
import { trackPicker } from '@/platform/pickerWindow';
import { recorder } from '@/platform/recorder.web';
import {
  checkAddressAttempt,
  requestAddGarageCar,
  requestDeleteGarageCar,
  requestEditGarageCar,
  requestGarageCars,
  updateProfileAttempt,
} from '@/store/accountActions';
import { selectAlertState } from '@/store/alertSlice';
import { updateLocalOffers } from '@/store/cartActions';
import {
  receiveDocumentsGrid,
  receiveOrdersList,
  requestCancelReasons,
  setCreatedOrder,
} from '@/store/ordersActions';
import { payOrderByIdSuccess } from '@/store/paymentActions';
import {
  receiveProduct,
  receiveProductWishlistExist,
  requestPartsSimpleList,
  requestProductWishlistExist,
} from '@/store/productActions';
import { signInExpired } from '@/store/signInExpired';
import { createStore } from '@/store/store';
import { EMAILS, PASSWORD } from '../../../backend/seeds/customers';
import { seedIds } from '../../../backend/seeds/seedIds';
import { backend } from '../../../test/backend';
import { sampleCartLine, sampleOrder, samplePart } from '../../../test/samples';
import { signIn } from '../../../test/signIn';
import { logout, signOutWhenExpired } from './logout';
import { sendSignInEmailLink } from './signIn/passwordEmails';
import { signInEmail } from './signIn/signInEmail';
import { isRequestedHere } from './signInLink';
import { userApi } from './userApi';

// Registered once for the whole file: without this listener, `signInExpired` would sign nobody out
// in the last two tests.
signOutWhenExpired();

let store = createStore();
/**
 * Reads `store` at each call, as `beforeEach` replaces it.
 */
const state = () => store.getState();
const alerts = () => selectAlertState(state());
const logoutEvents = () =>
  recorder.calls('cleverTap', 'recordEvent').filter(([name]) => name === 'Logout');

/** Signs in the plain customer, and fills the store with their data. */
async function signInAndFillStore() {
  await store.dispatch(signInEmail({ email: EMAILS.plain, password: PASSWORD }));
  // The sign-in doesn't wait for the account's data. Let it arrive first, or a late response could
  // overwrite what is dispatched below.
  await waitFor(() => {
    expect(state().user.profile).not.toBeNull();
    expect(state().user.garageCars).not.toEqual([]);
    expect(state().wishlist.wishlistTotalParts).toBe(6);
    expect(state().cart.isFetching).toBe(false);
  });
  const list = { addressType: 'shipping', skipFilter: true } as const;
  await store.dispatch(userApi.endpoints.getAddressList.initiate(list));
  await store.dispatch(sendSignInEmailLink(EMAILS.plain));
  const order = sampleOrder([sampleCartLine()]);
  // No request stands behind these actions, so nothing will complete them later: the sign-out
  // itself has to reset what they set. `requestPartsSimpleList`, for one, is why the test checks
  // `partsSimpleListLoading`.
  [
    checkAddressAttempt(),
    updateProfileAttempt(),
    requestGarageCars(),
    requestAddGarageCar(),
    requestEditGarageCar(),
    requestDeleteGarageCar(),
    receiveOrdersList([], 3),
    requestCancelReasons(),
    requestPartsSimpleList(),
    receiveDocumentsGrid([]),
    setCreatedOrder(order),
    payOrderByIdSuccess({ paymentData: { token_id: 'provider-token' } }),
    receiveProduct(samplePart.id, samplePart),
    requestProductWishlistExist(1),
    receiveProductWishlistExist([7], 1),
    updateLocalOffers([sampleCartLine()]),
  ].forEach((action) => store.dispatch(action));
}

beforeEach(async () => {
  store = createStore();
  recorder.clear();
});
afterEach(async () => {
  // Restore the mocks first: with the `signOut` of the "when Firebase fails" case still in place,
  // the next line would reject and leave the customer signed in for the following test.
  jest.restoreAllMocks();
  await auth.signOut().catch(() => undefined);
});

describe('a sign-out leaves nothing of the customer but the cart', () => {
  const offline = Object.assign(new Error('Offline'), { code: 'auth/network-request-failed' });

  test.each<[string, () => unknown, string]>([
    ['as a rule', () => undefined, 'fulfilled'],
    [
      'when Firebase fails',
      () => jest.spyOn(auth, 'signOut').mockRejectedValue(offline),
      'rejected',
    ],
    [
      'when the cookies can’t be cleared',
      () => jest.spyOn(cookies, 'clear').mockRejectedValue(new Error('Locked')),
      'fulfilled',
    ],
  ])('%s', async (_, prepare, outcome) => {
    // A store without a sign-in supplies the expected values, so a field added to these slices is
    // compared without a change here.
    const guest = createStore().getState();
    await signInAndFillStore();
    // Only now, so that the failure hits the sign-out and not the sign-in before it.
    prepare();
    const { meta } = await store.dispatch(logout());
    // `signOut` in `logout.ts` has a `finally` but no `catch`: a Firebase error still rejects the
    // thunk, though the cleanup has run. That is why the checks below are the same for all three
    // cases.
    expect(meta.requestStatus).toBe(outcome);

    const { user, orders, payment, wishlist, product, checkout, marketplaceApi: cache } = state();
    expect(user).toMatchObject(guest.user);
    expect(orders).toEqual(guest.orders);
    expect({ payment, wishlist, checkout }).toEqual({
      payment: guest.payment,
      wishlist: guest.wishlist,
      checkout: guest.checkout,
    });
    expect(product).toMatchObject({
      partInfo: null,
      wishlistsWithPart: [],
      partsSimpleListLoading: false,
    });
    expect(cache.queries).toEqual({});
    // Asking for the email link above made this phone remember the address.
    expect(isRequestedHere(EMAILS.plain)).toBe(false);
    expect(state().cart.offers).toEqual([sampleCartLine()]);
    // Finds personal details that were copied to a part of the state not compared above.
    expect(JSON.stringify(state())).not.toMatch(/Asha|Nair|9847012345|Marine Drive/);

    expect(alerts().timeoutAlertParams).toEqual({ type: 'warning', message: Messages.logOut });
    const event = { Platform: 'Mobile', Type: 'Manual', build: BUILD_NUMBER };
    expect(logoutEvents()).toEqual([['Logout', event]]);
    expect(recorder.calls('crashLog', 'setUserId').at(-1)).toEqual(['']);
    expect(recorder.calls('errorMonitor', 'setUser').at(-1)).toEqual([null]);
    expect(recorder.calls('analytics', 'setUserId').at(-1)).toEqual([null]);
    expect(recorder.calls('facebook', 'logOut')).toHaveLength(1);
  });
});

test('a response after the sign-out does not restore the profile', async () => {
  await signIn(store);
  await backend.forgetRequests();
  await backend.misbehave({ path: '/customer/profile', delayMs: 300 });
  const { getProfile, updateProfile } = userApi.endpoints;
  const loading = store.dispatch(getProfile.initiate());
  const saving = store.dispatch(updateProfile.initiate({ first_name: 'Usha' }));
  const isRequested = async () =>
    expect(await backend.requests('/customer/profile')).toHaveLength(2);
  // Both requests must have reached the backend before the sign-out, or there would be no late
  // response to test.
  await waitFor(isRequested);
  await store.dispatch(logout());
  await Promise.all([loading, saving]);
  // The promises may settle before the backend answers. The responses are delayed by 300 ms, so
  // 400 ms more outlasts them.
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect(state().user).toMatchObject({ profile: null, updateProfileIsFetching: false });

  // The next customer must get their own profile, not a cached one or the late response.
  await signIn(store, EMAILS.business);
  expect((await store.dispatch(getProfile.initiate())).data?.first_name).toBe('Vikram');
});

test('a refetch that waits for a pending request is not sent if the sign-out aborts that one', async () => {
  await signIn(store);
  await backend.forgetRequests();
  // Held, so that the first request is still pending when the refetch starts to wait for it and
  // when the sign-out comes.
  await backend.misbehave({ path: '/customer/garage', isHeld: true });
  const { getGarage } = userApi.endpoints;
  void store.dispatch(getGarage.initiate());
  const waiting = store.dispatch(refetchQuery(getGarage, undefined));
  const isRequested = async () =>
    expect(await backend.requests('/customer/garage')).toHaveLength(1);
  await waitFor(isRequested);
  await store.dispatch(logout());
  await backend.behave();
  await waiting;
  // Still one request: the refetch has ended without sending its own.
  await isRequested();
  // The sign-out message is still the latest, so the aborted request has not put an error in its
  // place.
  expect(alerts().timeoutAlertParams?.message).toBe(Messages.logOut);
});

test('a token that is renewed after the sign-out does not restore the session', async () => {
  // With a short lifetime, the next private request has to renew the token first. The longer one
  // is set again before that renewal.
  await backend.setIdTokenLifetime(60);
  await signIn(store);
  await backend.setIdTokenLifetime(3600);
  await backend.misbehave({ path: '/identity/refresh', delayMs: 200 });
  const loading = store.dispatch(userApi.endpoints.getProfile.initiate());
  const isRequested = async () =>
    expect(await backend.requests('/identity/refresh')).toHaveLength(1);
  await waitFor(isRequested);
  await store.dispatch(logout());
  await loading;
  // Outlasts the renewal, which is delayed by 200 ms.
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(state().user.access_token).toBeNull();
});

test('a 403 for a private request ends the session, while public requests go on', async () => {
  await signIn(store);
  const productId = seedIds.parts.ordinary;
  await backend.misbehave({ path: '/customer/garage', status: 403 });
  // The delay keeps this public request under way while the 403 ends the session.
  await backend.misbehave({ path: `/part-offers/${productId}`, delayMs: 300 });
  void store.dispatch(partApi.endpoints.getSuppliers.initiate({ productId }));
  void store.dispatch(userApi.endpoints.getGarage.initiate());

  await waitFor(() => expect(state().user.access_token).toBeNull());
  expect(auth.currentUser).toBeNull();
  expect(alerts()).toMatchObject({
    alertHeader: Messages.sessionExpiredError.title,
    alertMessage: Messages.sessionExpiredError.body,
  });
  expect(logoutEvents()).toMatchObject([['Logout', { Type: 'Auto' }]]);
  expect(state().user.garageCarsLoading).toBe(false);
  // Still loading, so the sign-out has not aborted it. The suppliers arrive afterwards.
  expect(state().product.suppliersIsFetching).toBe(true);
  await waitFor(() => expect(state().product.suppliers).not.toEqual([]));
});

test('on iOS an expired session ends once the photo picker has closed', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  await signIn(store);
  let closePicker = () => {};
  // A promise runs its executor at once, so `closePicker` is already the real `resolve` when this
  // line is done.
  void trackPicker(new Promise<void>((resolve) => (closePicker = resolve)));
  store.dispatch(signInExpired());
  // The second action stands for another request that fails at the same time. The listener has
  // unsubscribed by then, hence the single "Logout" event at the end.
  store.dispatch(signInExpired());
  await new Promise((resolve) => setTimeout(resolve, 300));
  // After 300 ms the customer is still signed in, because the listener waits for the picker.
  expect(state().user.access_token).not.toBeNull();
  closePicker();
  await waitFor(() => expect(state().user.access_token).toBeNull());
  expect(logoutEvents()).toHaveLength(1);
});
