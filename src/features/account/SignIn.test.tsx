/*
 * Drives the sign-in form through its steps against the test backend, with an eye to the cases in
 * which a step fails or is overtaken. Most tests open the form, submit a username and then check
 * which field, message or button is shown. The backend can fail, hold or cut off a response, and a
 * few phone tests replace one call of `auth`. The store is new for each test, while the sign-in
 * and the backend's settings are shared and have to be reset.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { Messages } from '@/config/Messages';
import { auth } from '@/platform/auth';
import { AuthError } from '@/platform/AuthError';
import { syncCartAttempt } from '@/store/cartActions';
import { createStore } from '@/store/store';
import { EMAILS, PASSWORD } from '../../../backend/seeds/customers';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { requestAsNewCustomer } from '../../../test/requestAsCustomer';
import { waitForRequests } from '../../../test/waitForRequests';
import { SignIn } from './SignIn';

const PHONE = '+919847012345';

let store = createStore();
const user = () => store.getState().user;
const username = () => screen.findByPlaceholderText(/^Enter Email/);
const button = (name: string) => screen.getByRole('button', { name });

beforeEach(async () => {
  store = createStore();
  // The tests share one backend, so its list of requests is emptied: the first test expects no
  // look-up at all. The flag is turned on here, and that test turns it off again.
  await backend.forgetRequests();
  await backend.setRemoteConfig({ flag_phone_authorization: true });
});
afterEach(async () => {
  // Requests still running could otherwise finish during the next test or after the sign-out.
  await act(() => waitForRequests(store));
  await auth.signOut().catch(() => undefined);
});

/**
 * The awaited hint is shown only while the sign-in by phone is on, so the form has the flag before
 * a test types. The test with the flag off can't use this helper for that reason.
 */
async function open(SignInForm = () => <SignIn />) {
  renderScreen(SignInForm, { store });
  await screen.findByText('Use either your email or a verified phone number');
}
const enterUsername = async (name: string) =>
  userEvent.type(await username(), name, { submitEditing: true });

test('a phone number is refused if the sign-in by phone is turned off', async () => {
  await backend.setRemoteConfig({ flag_phone_authorization: false });
  renderScreen(() => <SignIn />, { store });
  await enterUsername('9847012345');
  expect(await screen.findByText('Please enter a valid email address.')).toBeVisible();
  expect(await backend.requests('/customer/exists/')).toEqual([]);
});

test('a failed look-up keeps the typed address, and can be retried', async () => {
  await open();
  await backend.misbehave({ path: '/customer/exists/', status: 500, times: 1 });
  await enterUsername(EMAILS.plain);
  expect(await screen.findByText('The test asked for it')).toBeVisible();
  expect(await username()).toHaveDisplayValue(EMAILS.plain);
  await userEvent.press(button('CONTINUE'));
  expect(await screen.findByPlaceholderText('Password')).toBeVisible();
});

test('a failed sign-up shows why until the username is edited', async () => {
  await open();
  await enterUsername('late@tarvel.test');
  await userEvent.type(await screen.findByPlaceholderText('Password'), PASSWORD);
  // Someone else registers the address after the look-up. The form still takes it for a new one,
  // so the sign-up itself has to be refused.
  await requestAsNewCustomer('late@tarvel.test');
  const repeated = screen.getByPlaceholderText('Verify password');
  await userEvent.type(repeated, PASSWORD, { submitEditing: true });
  expect(await screen.findByText(Messages.emailExistsSignUp)).toBeVisible();

  await userEvent.press(button('Edit'));
  expect(screen.queryByText(Messages.emailExistsSignUp)).toBeNull();
  expect(screen.queryByPlaceholderText('Password')).toBeNull();
  expect(await username()).toHaveDisplayValue('late@tarvel.test');
});

test('after a sign-up whose response was lost, the new password signs in', async () => {
  await open();
  const path = '/identity/sign-up';
  // The backend creates the account, but its response is cut off, so the app sees a failed
  // request.
  await backend.misbehave({ path, times: 1, isProcessed: true, isCutOff: true });
  await enterUsername('lost@tarvel.test');
  await userEvent.type(await screen.findByPlaceholderText('Password'), PASSWORD);
  const repeated = screen.getByPlaceholderText('Verify password');
  await userEvent.type(repeated, PASSWORD, { submitEditing: true });
  expect(await screen.findByText(Messages.requestError)).toBeVisible();

  // The second attempt meets the account that the first one created. The form then moves from the
  // new password's step to the one for an existing password.
  await userEvent.press(button('CONTINUE'));
  expect(await screen.findByText(Messages.emailExistsSignUp)).toBeVisible();
  expect(screen.getByText(/^This email is already registered with us/)).toBeVisible();
  expect(user().access_token).toBeNull();
  const password = screen.getByPlaceholderText('Password');
  // Adds no text and only submits: the field has to have kept the password that was typed for the
  // sign-up.
  await userEvent.type(password, '', { submitEditing: true });
  await waitFor(() => expect(user().profile?.email).toBe('lost@tarvel.test'));
});

test('in the checkout the form stays after the sign-up until its host unmounts it', async () => {
  await open(() => <SignIn pageType="checkout" />);
  // While the cart is being priced, only the button is disabled: the keyboard still submits.
  act(() => void store.dispatch(syncCartAttempt()));
  expect(button('CONTINUE')).toBeDisabled();
  await enterUsername('buyer@tarvel.test');
  await userEvent.type(await screen.findByPlaceholderText('Password'), PASSWORD);
  const repeated = screen.getByPlaceholderText('Verify password');
  await userEvent.type(repeated, PASSWORD, { submitEditing: true });
  await waitFor(() => expect(user().profile?.email).toBe('buyer@tarvel.test'));
  // The store already has the customer's profile, yet the form is still there, as nothing here
  // unmounts it.
  expect(screen.getByPlaceholderText('Verify password')).toBeVisible();
});

describe('a phone number', () => {
  test('that the phone has verified by itself needs no code', async () => {
    // Requests a real confirmation first and reads its code from the backend's messages, so the
    // replaced call below can still end in a real sign-in.
    const confirmation = await auth.signInWithPhoneNumber(PHONE);
    const code = (await backend.messages(PHONE)).at(-1)?.code ?? '';
    jest.spyOn(auth, 'signInWithPhoneNumber').mockResolvedValueOnce({
      needsNoCode: true,
      // Succeeds only if the app confirms without a typed code, as `OtpConfirmInput` does when
      // `needsNoCode` is set.
      confirm: (typed) => confirmation.confirm(typed === '' ? code : ''),
    });
    await open();
    await enterUsername(PHONE);
    await waitFor(() => expect(user().profile?.first_name).toBe('Asha'));
  });

  test('that is edited before its code is sent shows no field for the code', async () => {
    await open();
    await backend.misbehave({ path: '/identity/send-phone-code', isHeld: true });
    await enterUsername(PHONE);
    await userEvent.press(await screen.findByRole('button', { name: 'Edit' }));
    await act(() => backend.behave());
    // Gives the late response time to reach the form. Without the pause, the checks could pass
    // before a wrongly shown field appears.
    await act(() => new Promise((resolve) => setTimeout(resolve, 300)));
    expect(screen.queryByLabelText('One-time code')).toBeNull();
    expect(button('CONTINUE')).toBeEnabled();
    expect(await username()).toHaveDisplayValue(PHONE);
  });

  test('whose code can’t be sent again shows why', async () => {
    await open();
    await enterUsername(PHONE);
    await userEvent.type(await screen.findByLabelText('One-time code'), '000000');
    const refusal = new AuthError('auth/too-many-requests');
    // Set up after the first code was sent, so the refusal meets the resend and not the first
    // request.
    jest.spyOn(auth, 'signInWithPhoneNumber').mockRejectedValueOnce(refusal);
    await waitFor(() => expect(button('RESEND OTP')).toBeEnabled());
    await userEvent.press(button('RESEND OTP'));
    expect(await screen.findByText(Messages.tooManyRequests)).toBeVisible();
    // "CONTINUE" takes the place of "RESEND OTP" only when there is no confirmation, so the failed
    // resend must have dropped the old one.
    expect(button('CONTINUE')).toBeEnabled();
  });
});
