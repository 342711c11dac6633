/*
 * Runs `signInEmail` through a store against the test backend, and looks at what is left in the
 * store, on the device, in the backend and in the recorded reports. The thunk resolves before the
 * account has loaded, so tests that need the cart or the profile wait for them separately.
 * Firebase's session and the device's storage live outside the store: a new store for each test
 * doesn't reset them. The cases cover guests, a change of customer, refusals, and a start where
 * the former token is missing.
 */
import { waitFor } from '@testing-library/react-native';
import { REHYDRATE } from 'redux-persist';
import { Messages } from '@/config/Messages';
import {
  getRecentlyViewedParts,
  setRecentlyViewedPart,
} from '@/features/product/recentlyViewedParts';
import { getLastNumberPlate, saveLastNumberPlate } from '@/features/vehicles/lastNumberPlate';
import { auth } from '@/platform/auth';
import { cookies } from '@/platform/cookies';
import { deviceStorage } from '@/platform/deviceStorage';
import { recorder } from '@/platform/recorder.web';
import { getProfileInfoSuccess } from '@/store/accountActions';
import { selectAlertState } from '@/store/alertSlice';
import { updateLocalOffers } from '@/store/cartActions';
import { startAppListening } from '@/store/listeners';
import { receiveOrdersList, setCreatedOrder } from '@/store/ordersActions';
import { receiveProduct } from '@/store/productActions';
import { setManualSearchList } from '@/store/smartSearchActions';
import { createStore } from '@/store/store';
import { mainOfferId } from '../../../../backend/catalogue/offers';
import { EMAILS, PASSWORD } from '../../../../backend/seeds/customers';
import { seedIds } from '../../../../backend/seeds/seedIds';
import { backend } from '../../../../test/backend';
import { requestAsCustomer } from '../../../../test/requestAsCustomer';
import { sampleCartLine, sampleOrder, samplePart, sampleProfile } from '../../../../test/samples';
import { signIn } from '../../../../test/signIn';
import { logout } from '../logout';
import { signInEmail } from './signInEmail';

const { withTwoInStock, withDisabledOffer } = seedIds.parts;
const GUEST_OFFERS = [withTwoInStock, withDisabledOffer].map(mainOfferId);

/**
 * Replaced before each test. The helpers below therefore look the store up at each call instead of
 * keeping its state.
 */
let store = createStore();
const user = () => store.getState().user;
const cartIds = () => store.getState().cart.offers.map(({ id }) => id);
const toast = () => selectAlertState(store.getState()).timeoutAlertParams?.message;

beforeEach(async () => {
  store = createStore();
  recorder.clear();
  await backend.forgetRequests();
});
// The session belongs to `auth`, not to the store, so it must be ended here or the next test would
// start with it. Some tests end with nobody signed in, hence the condition.
afterEach(async () => {
  if (auth.currentUser) await auth.signOut();
});

test('the account is loaded, and the lines of the guest go below those of its cart', async () => {
  const sendRequest = await requestAsCustomer(EMAILS.business);
  const { body } = await sendRequest('POST', '/checkout/cart', { offer: {} });
  const accountIds = (body as { offers: { id: number }[] }).offers.map(({ id }) => id);
  // The account needs lines of its own, or the order checked below would prove nothing about where
  // the guest's lines go.
  expect(accountIds).toHaveLength(3);
  store.dispatch(updateLocalOffers(GUEST_OFFERS.map((id) => sampleCartLine({ id }))));

  await store.dispatch(signInEmail({ email: EMAILS.business, password: PASSWORD }));
  expect(user()).toMatchObject({ email: EMAILS.business, access_token: expect.any(String) });
  // `signInEmail` only starts the loading of the account. The token is there at once, but cart,
  // profile, cars and wish list arrive later and in no fixed order.
  await waitFor(() => {
    expect(cartIds()).toEqual([...accountIds, ...GUEST_OFFERS]);
    expect(user().profile?.first_name).toBe('Vikram');
    expect(user().garageCars).toHaveLength(4);
    expect(store.getState().wishlist.wishlistTotalParts).toBe(12);
    expect(user().isFetching).toBe(false);
  });
  expect(toast()).toBe(Messages.signIn);
  expect(recorder.calls('analytics', 'logEvent')).toContainEqual(['login', { method: 'password' }]);
  expect(recorder.calls('cleverTap', 'recordEvent')).toEqual([['Login', { method: 'password' }]]);
});

test('cart, searches and viewed parts stay for the same customer, but not for another one', async () => {
  const signInAs = async (email: string) => {
    await store.dispatch(signInEmail({ email, password: PASSWORD }));
    // Without this wait, `left` could count the lines while the cart is still on its way.
    await waitFor(() => expect(store.getState().cart.isFetching).toBe(false));
  };
  // The first two values come from the store. The other two are read through functions of their
  // own, so a reset of the store alone wouldn't show in them.
  const left = () => [
    cartIds().length,
    user().manualSearchList,
    getRecentlyViewedParts(),
    getLastNumberPlate(),
  ];
  await signInAs(EMAILS.business);
  // The comparison needs a loaded cart: with an empty one, 0 lines before and 0 after would pass
  // even if everything had been lost.
  await waitFor(() => expect(cartIds().length).toBeGreaterThan(2));
  store.dispatch(setManualSearchList([{ term: 'clutch' }]));
  setRecentlyViewedPart(withTwoInStock);
  saveLastNumberPlate(seedIds.plates.knownCar);
  const before = left();

  // Logging out keeps this data. Whether it goes depends on who signs in next.
  await store.dispatch(logout());
  expect(left()).toEqual(before);
  await signInAs(EMAILS.business);
  expect(left()).toEqual(before);

  await store.dispatch(logout());
  await signInAs(EMAILS.withNineCars);
  // No cart lines, no searches, no viewed parts and no number plate: all four values of `left` are
  // back at their start.
  expect(left()).toEqual([0, [], [], undefined]);
  // The backend is asked as well, because an empty cart in the store doesn't exclude that the
  // former customer's lines were first merged into this account.
  const sendRequest = await requestAsCustomer(EMAILS.withNineCars);
  const { body } = await sendRequest('POST', '/checkout/cart', { offer: {} });
  expect(body).toMatchObject({ offers: null });
});

test('a sign-in replaces the signed-in customer, even on a full phone', async () => {
  // From here on each attempt to save on the device throws, as on a phone whose storage is full.
  const write = jest.spyOn(deviceStorage, 'save').mockImplementation(() => {
    throw new Error('No space left');
  });
  const forgetHelpDesk = jest.spyOn(cookies, 'clear');
  await signIn(store, EMAILS.plain);
  // Gives the first customer an order total of 7, which must be 0 once the other one is signed in.
  store.dispatch(receiveOrdersList([], 7));
  // Drops the calls made during the first sign-in, so that the count below covers the change of
  // customer only.
  forgetHelpDesk.mockClear();
  await store.dispatch(signInEmail({ email: EMAILS.business, password: PASSWORD }));
  expect(user().email).toBe(EMAILS.business);
  expect(store.getState().orders.orderListTotal).toBe(0);
  expect(forgetHelpDesk).toHaveBeenCalledTimes(1);
  // One report for each failed write: the failures are recorded, yet none of them stops the
  // sign-in.
  expect(recorder.calls('crashLog', 'recordError')).toHaveLength(write.mock.calls.length);
  write.mockRestore();
});

test('a guest without a cart gets the one of the account', async () => {
  await store.dispatch(signInEmail({ email: EMAILS.business, password: PASSWORD }));
  await waitFor(() => expect(cartIds().length).toBeGreaterThan(2));
  // The guest has no lines, so `hasCartLines` is false and the account's cart is loaded without a
  // merge request.
  expect(await backend.requests('sync-cart')).toEqual([]);
});

// The first two rows expect the same text, so the customer can't tell from it whether an address
// has an account. The third has a text of its own.
test.each([
  ['a wrong password', EMAILS.plain, 'wrong-words', Messages.invalidPassword],
  ['an unknown customer', 'nobody@tarvel.example', PASSWORD, Messages.invalidPassword],
  ['no address at all', 'nobody', PASSWORD, Messages.invalidEmail],
])('%s is refused with a text', async (_, email, password, text) => {
  await store.dispatch(signInEmail({ email, password }));
  expect(user()).toMatchObject({ authError: text, isFetching: false, access_token: null });
});

describe('after a start without the token of the last session', () => {
  test('the next customer finds no data of the previous one', async () => {
    // A profile without an access token is the state that such a start leaves: somebody was signed
    // in, but only part of her session came back.
    store.dispatch(getProfileInfoSuccess(sampleProfile));
    store.dispatch(setCreatedOrder(sampleOrder([sampleCartLine()])));
    await store.dispatch(signInEmail({ email: EMAILS.business, password: PASSWORD }));
    // The whole state is searched as text, so the address is found in whichever slice it was left.
    expect(JSON.stringify(store.getState())).not.toContain(sampleProfile.email);
    expect(store.getState().orders.createdOrder).toBeNull();
  });

  test('a wrong password doesn’t end that session while its token is still being read', async () => {
    await signIn(store);
    // Firebase still has the session of the first sign-in, while the restored state has no token
    // for it. To the app this looks much like a sign-in that stopped halfway.
    const payload = { user: { access_token: undefined } };
    store.dispatch({ type: REHYDRATE, key: 'root', payload });
    await store.dispatch(signInEmail({ email: EMAILS.plain, password: 'wrong-words' }));
    expect(user().authError).toBe(Messages.invalidPassword);
    // The failed attempt runs `endIncompleteSignIn`, which must not take the earlier customer's
    // session for the incomplete one.
    expect(auth.currentUser).not.toBeNull();
  });
});

test('after too many attempts the right password is refused, too', async () => {
  // Five wrong attempts use up the limit, so the sixth is refused although its password is right.
  for (let attempt = 0; attempt < 5; attempt += 1) {
    await store.dispatch(signInEmail({ email: EMAILS.newcomer, password: 'wrong-words' }));
  }
  await store.dispatch(signInEmail({ email: EMAILS.newcomer, password: PASSWORD }));
  expect(user()).toMatchObject({ authError: Messages.tooManyRequests, isFetching: false });
});

// The name `AbortError` alone makes the second error a time-out. Its text in the form is empty
// because an alert tells the customer instead.
test.each([
  ['a failure without a code', new Error('Broken'), Messages.requestError],
  ['a time-out', Object.assign(new Error('Aborted'), { name: 'AbortError' }), ''],
])('%s ends the loading state', async (_, error, text) => {
  jest.spyOn(auth, 'signInWithEmailAndPassword').mockRejectedValueOnce(error);
  await store.dispatch(signInEmail({ email: EMAILS.plain, password: PASSWORD }));
  expect(user()).toMatchObject({ authError: text, isFetching: false });
  // Just one of the two places shows the failure: with a text in the form there is no alert, and
  // with an empty text there is one.
  expect(selectAlertState(store.getState()).alertMessage).toBe(text ? null : Messages.timeOut);
});

test('an administrator who acts for a customer is signed out again and told why', async () => {
  // Puts a product into the store, so that the check further down can show that taking the sign-in
  // back clears it, too.
  store.dispatch(receiveProduct(samplePart.id, samplePart));
  await store.dispatch(signInEmail({ email: EMAILS.administrator, password: PASSWORD }));
  expect(auth.currentUser).toBeNull();
  expect(user()).toMatchObject({ access_token: null, isFetching: false });
  expect(selectAlertState(store.getState())).toMatchObject({
    alertHeader: '',
    alertMessage: expect.stringContaining('"Log in as user"'),
  });
  expect(store.getState().product.partInfo).toBeNull();
  // The thunk returns as soon as it gets no token, which is before `reportLogin`.
  expect(recorder.calls('cleverTap', 'recordEvent')).toEqual([]);
});

test('no action or report contains the password, and no report the token', async () => {
  const actions: unknown[] = [];
  const stop = startAppListening({
    // Accepts every action, so that the list also holds those that the thunk dispatches on its
    // way.
    predicate: () => true,
    effect: (action) => void actions.push(action),
  });
  const record = jest.spyOn(recorder, 'record');
  await store.dispatch(signInEmail({ email: EMAILS.plain, password: 'wrong-words' }));
  await store.dispatch(signInEmail({ email: EMAILS.plain, password: PASSWORD }));
  await waitFor(() => expect(user().profile).not.toBeNull());
  stop();
  // Proves that the listener has caught the actions of the async thunk itself.
  expect(actions).toContainEqual(expect.objectContaining({ type: 'user/signInEmail/fulfilled' }));
  expect(JSON.stringify(actions)).not.toMatch(`${PASSWORD}|wrong-words`);
  const reports = JSON.stringify(record.mock.calls);
  expect(reports).toContain('auth/wrong-password');
  expect(reports).not.toMatch(`${PASSWORD}|wrong-words`);
  // Read at the end, when the second attempt has put a token into the state.
  expect(reports).not.toContain(user().access_token);
});
