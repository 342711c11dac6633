/*
 * Signs in with codes that the test backend has sent to a phone number. The code is requested and
 * confirmed through `auth`, and `signInPhone` takes over from the confirmed user. Refused codes
 * never reach that thunk, so their tests check the text made from the error's code.
 */
import { waitFor } from '@testing-library/react-native';
import { Messages } from '@/config/Messages';
import { auth } from '@/platform/auth';
import { getErrorCode } from '@/platform/AuthError';
import { recorder } from '@/platform/recorder.web';
import { createStore } from '@/store/store';
import { EMAILS } from '../../../../backend/seeds/customers';
import { backend } from '../../../../test/backend';
import { paresFirebaseErrors } from './authErrorTexts';
import { signInPhone } from './signInPhone';

/** The plain customer's. */
const PHONE = '+919847012345';

let store = createStore();
const user = () => store.getState().user;
/**
 * Takes the newest message, as earlier tests have sent codes to the same number.
 */
const sentCode = async () => (await backend.messages(PHONE)).at(-1)?.code ?? '';

beforeEach(() => {
  store = createStore();
  recorder.clear();
});
// Some tests end with nobody signed in, and a sign-out that is rejected must not fail them.
afterEach(() => auth.signOut().catch(() => undefined));

test('a customer signs in with the code from an SMS', async () => {
  const confirmation = await auth.signInWithPhoneNumber(PHONE);
  await store.dispatch(signInPhone(await confirmation.confirm(await sentCode())));
  expect(user()).toMatchObject({ email: EMAILS.plain, access_token: expect.any(String) });
  await waitFor(() => expect(user().profile?.first_name).toBe('Asha'));
  expect(recorder.calls('cleverTap', 'recordEvent')).toEqual([['Login', { method: 'phone' }]]);
});

test('nothing happens without a confirmed user', async () => {
  const before = store.getState();
  await store.dispatch(signInPhone(undefined));
  // `toBe` compares the object itself: not even the loading state was switched on and off.
  expect(store.getState()).toBe(before);
});

test('if the token can’t be read, an error is shown and Firebase’s session ends', async () => {
  const confirmation = await auth.signInWithPhoneNumber(PHONE);
  const { user: confirmed } = await confirmation.confirm(await sentCode());
  const getIdTokenResult = () => Promise.reject(new Error('Broken'));
  // Firebase's session is real, but the token of this copied user can't be read. So the failure
  // comes after Firebase's sign-in and before the app's.
  await store.dispatch(signInPhone({ user: { ...confirmed, getIdTokenResult } }));
  expect(user()).toMatchObject({ authError: Messages.requestError, access_token: null });
  expect(auth.currentUser).toBeNull();
});

// The wrong code is picked to differ from the sent one: if that happens to be 000000, 111111 is
// typed. The old code is the right one, typed too late.
test.each<[string, (code: string) => unknown, string]>([
  ['wrong', (code) => (code === '000000' ? '111111' : '000000'), 'Invalid OTP'],
  ['old', (code) => backend.passTime(11 * 60).then(() => code), Messages.validation.otp.expired],
])('a %s code is refused with a text', async (_, toTyped, text) => {
  const confirmation = await auth.signInWithPhoneNumber(PHONE);
  const typed = String(await toTyped(await sentCode()));
  // Turns the rejection into a value, so that its code can be read.
  const error: unknown = await confirmation.confirm(typed).catch((reason) => reason);
  expect(paresFirebaseErrors(getErrorCode(error))).toBe(text);
});

test('a code can be used only once', async () => {
  const confirmation = await auth.signInWithPhoneNumber(PHONE);
  const code = await sentCode();
  await confirmation.confirm(code);
  const error: unknown = await confirmation.confirm(code).catch((reason) => reason);
  // A used code gets the same text as an expired one.
  expect(paresFirebaseErrors(getErrorCode(error))).toBe(Messages.validation.otp.expired);
});
