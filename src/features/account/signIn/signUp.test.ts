/*
 * Creates accounts through `signUp` and `signUpCheckout` against the test backend. Cases where
 * both should act alike run once for each; a credential that can't be linked is where they differ.
 * The new profile, the cart and the guest's phone number are handled after the thunk has resolved,
 * so the tests wait for them.
 */
import { waitFor } from '@testing-library/react-native';
import { Messages } from '@/config/Messages';
import { auth } from '@/platform/auth';
import { recorder } from '@/platform/recorder.web';
import { selectAlertState } from '@/store/alertSlice';
import { updateLocalOffers } from '@/store/cartActions';
import { createStore } from '@/store/store';
import { mainOfferId } from '../../../../backend/catalogue/offers';
import { EMAILS, PASSWORD } from '../../../../backend/seeds/customers';
import { seedIds } from '../../../../backend/seeds/seedIds';
import { backend } from '../../../../test/backend';
import { sampleCartLine } from '../../../../test/samples';
import { signUp, signUpCheckout } from './signUp';

// Expo's own Jest mock of `getRandomValues` returns only zeros.
jest.mock('expo-crypto', () => ({
  ...jest.requireActual('expo-crypto'),
  // Real random values are needed for the test that compares two generated passwords.
  getRandomValues: (values: Uint32Array) =>
    jest.requireActual('node:crypto').webcrypto.getRandomValues(values),
}));

let store = createStore();
const user = () => store.getState().user;
const toast = () => selectAlertState(store.getState()).timeoutAlertParams?.message;

beforeEach(async () => {
  store = createStore();
  recorder.clear();
  await backend.forgetRequests();
});
afterEach(() => auth.signOut().catch(() => undefined));

/**
 * Derived from `signUp`, because its module doesn't export the type of the argument.
 */
type Account = Parameters<typeof signUp>[0];
/**
 * The functions read `store` when they are called, so they use the new one of each test.
 */
const WAYS: [string, (account: Account) => Promise<unknown>][] = [
  ['outside the checkout', (account) => store.dispatch(signUp(account))],
  ['in the checkout', (account) => store.dispatch(signUpCheckout(account))],
];

test.each(WAYS)('a new customer signs up %s', async (way, create) => {
  // The length of the label gives each run its own address, New.20 and New.15, since the second
  // run couldn't register a taken one. The capital letter serves the check of the lower-case
  // profile address.
  const email = `New.${way.length}@tarvel.example`;
  const line = sampleCartLine({ id: mainOfferId(seedIds.parts.ordinary), quantity: 2 });
  store.dispatch(updateLocalOffers([line]));
  await create({ email, password: PASSWORD, guestPhone: '+919000000077' });
  expect(user()).toMatchObject({ email, access_token: expect.any(String), registerError: '' });
  // The number is saved last, after the profile has loaded, and without its country code:
  // +919000000077 becomes 9000000077.
  await waitFor(() => expect(user().profile?.phone).toBe('9000000077'));

  expect(user().profile?.email).toBe(email.toLowerCase());
  expect(toast()).toBe('You have been successfully registered and logged in');
  const [sync] = await backend.requests('/checkout/sync-cart');
  // The guest's line is sent as its offer id with the quantity 2.
  expect(sync?.body).toBe(JSON.stringify({ mode: 'old-first', offers: { [line.id]: 2 } }));
  const events = recorder.calls('analytics', 'logEvent');
  expect(events).toContainEqual(['sign_up', { method: 'email' }]);
  // A sign-up also signs in, but it must not be counted as a login.
  expect(events).not.toContainEqual(['login', expect.anything()]);
});

test.each(WAYS)('a taken address is refused %s', async (_, create) => {
  await create({ email: EMAILS.plain, password: PASSWORD });
  const registerError = Messages.emailExistsSignUp;
  expect(user()).toMatchObject({ registerError, isFetching: false, access_token: null });
});

test('a sign-up without a password gets a random one', async () => {
  const create = jest.spyOn(auth, 'createUserWithEmailAndPassword');
  await store.dispatch(signUp({ email: 'one@tarvel.example' }));
  await store.dispatch(signUp({ email: 'two@tarvel.example' }));
  // The password is the second argument of each call to Firebase.
  const [first, second] = create.mock.calls.map(([, password]) => password);
  expect(first).toMatch(/^[0-9a-z]{9}$/);
  expect(second).not.toBe(first);
});

test('if the profile fails to load, the new customer stays signed in and the cart isn’t synced', async () => {
  const detail = 'Out of order';
  await backend.misbehave({ path: '/customer/profile', status: 500, body: { detail } });
  await store.dispatch(signUp({ email: 'three@tarvel.example', password: PASSWORD }));
  // The toast shows the backend's text and not the welcome: `loadNewAccount` stops at the failed
  // profile, before the welcome and the merging of the carts.
  await waitFor(() => expect(toast()).toBe(detail));
  expect(user()).toMatchObject({ access_token: expect.any(String), isFetching: false });
  expect(store.getState().cart.isFetching).toBe(false);
});

test('a credential that can’t be linked makes the sign-up fail only in the checkout', async () => {
  const google = (id: string) => auth.googleCredential(JSON.stringify({ id }));
  // Signing in with this credential first gives it to an account of its own, so it can't be linked
  // to another one later.
  await auth.signInWithCredential(google('taken'));
  await auth.signOut();

  const account = { password: PASSWORD, credential: google('taken') };
  await store.dispatch(signUp({ ...account, email: 'four@tarvel.example' }));
  // `signUp` ignores the failed linking and goes on to the token.
  expect(user().access_token).not.toBeNull();
  await auth.signOut();
  store = createStore();
  await store.dispatch(signUpCheckout({ ...account, email: 'five@tarvel.example' }));
  const registerError = Messages.credentialsAlreadyLinked;
  expect(user()).toMatchObject({ registerError, access_token: null });
  // Firebase had already created the account and signed it in when the linking failed, so that
  // session has to be ended again.
  expect(auth.currentUser).toBeNull();
});
