/*
 * Checks the password screen when a response is lost, when a link has expired and when a recent
 * sign-in is demanded. Each test gets a new store and an accepting fingerprint sensor, brings the
 * customer and the phone's key into place through that store, renders the screen and reads the
 * result from the alert state or the screen itself. The session in `auth` and the keys outlive a
 * store, so they are removed after each test.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { Messages } from '@/config/Messages';
import { auth } from '@/platform/auth';
import { AuthError } from '@/platform/AuthError';
import { biometrics } from '@/platform/biometrics';
import { standIns } from '@/platform/standIns.web';
import { selectAlertState } from '@/store/alertSlice';
import { createStore } from '@/store/store';
import { EMAILS, PASSWORD } from '../../../backend/seeds/customers';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { requestAsNewCustomer } from '../../../test/requestAsCustomer';
import { signIn } from '../../../test/signIn';
import { waitForRequests } from '../../../test/waitForRequests';
import { enableBiometrics } from './biometrics/deviceKey';
import { ChangePasswordPage } from './ChangePasswordPage';
import { userApi } from './userApi';

/**
 * Replaced before each test. The helpers read the variable when they are called, so they see the
 * store of the running test.
 */
let store = createStore();
const toast = () => selectAlertState(store.getState()).timeoutAlertParams?.message;

beforeEach(() => {
  store = createStore();
  standIns.setBiometrics('accepted');
});
afterEach(async () => {
  // Requests that are still running end first, so that none of them meets a missing key or
  // session.
  await act(() => waitForRequests(store));
  await biometrics.deleteKeys();
  // Signing out may fail, and that must not fail a test that has already passed.
  await auth.signOut().catch(() => undefined);
});

async function signInWithProfile(email: string) {
  await signIn(store, email);
  await store.dispatch(userApi.endpoints.getProfile.initiate());
}

/**
 * Types the same password twice, so that the form finds both fields equal and lets the change
 * through.
 */
async function typeAndChange() {
  await userEvent.type(screen.getByPlaceholderText('Enter New Password'), PASSWORD);
  await userEvent.type(screen.getByPlaceholderText('Confirm New Password'), PASSWORD);
  await userEvent.press(screen.getByRole('button', { name: 'CHANGE' }));
}

test('a change whose response was lost is not shown as a failure', async () => {
  await auth.sendPasswordResetEmail(EMAILS.plain);
  const link = (await backend.messages(EMAILS.plain)).at(-1)?.link ?? '';
  // The newest message holds the link of this test. `get` returns null without a code, while the
  // route expects undefined.
  const oobCode = new URL(link).searchParams.get('oobCode') ?? undefined;
  const path = '/identity/confirm-password-reset';
  // The backend carries out the one request and then cuts off its response, so the password is
  // changed although the app's call fails.
  await backend.misbehave({ path, times: 1, isProcessed: true, isCutOff: true });
  renderScreen(ChangePasswordPage, { store, name: 'ChangePassword', params: { oobCode } });
  await typeAndChange();
  await waitFor(() => expect(toast()).toBe(Messages.responseLost));
});

test('another link can be sent to the address of an expired one, however long its ending is', async () => {
  const email = 'ravi@spares.online';
  await requestAsNewCustomer(email);
  const params = { errorMessage: 'The link has expired', email };
  renderScreen(ChangePasswordPage, { store, name: 'ChangePassword', params });
  await userEvent.press(screen.getByRole('button', { name: 'RESEND SIGN IN LINK' }));
  expect(await screen.findByText(Messages.resetPassword)).toBeVisible();

  await userEvent.type(screen.getByPlaceholderText('Email'), 'x');
  expect(screen.getByText('Please enter a valid email address.')).toBeVisible();
});

// The last column counts the calls of `updatePassword`. The first call is refused in both cases.
// The same account repeats it after the fingerprint, which makes 2, while another account stops at
// 1.
test.each([
  ['the same account changes the password', EMAILS.plain, 'Password was successfully changed!', 2],
  ['another account doesn’t change the password', EMAILS.business, 'Incorrect user', 1],
])('a fingerprint that signs in to %s', async (_, owner, message, changes) => {
  await signInWithProfile(EMAILS.plain);
  await store.dispatch(enableBiometrics());
  if (owner !== EMAILS.plain) {
    // Create the phone's key for the other account.
    await biometrics.deleteKeys();
    // The key is made while the other account is signed in, and then the first one signs in again.
    // The fingerprint therefore leads to an account other than the one on the screen.
    await signInWithProfile(owner);
    await store.dispatch(enableBiometrics());
    await signInWithProfile(EMAILS.plain);
  }
  // Only the first call is refused. Later calls reach the real method, so a repeated change really
  // takes place.
  const updatePassword = jest
    .spyOn(auth, 'updatePassword')
    .mockRejectedValueOnce(new AuthError('auth/requires-recent-login'));

  renderScreen(ChangePasswordPage, { store, name: 'ChangePassword' });
  await typeAndChange();
  await userEvent.press(await screen.findByRole('button', { name: 'Sign in with biometrics' }));
  await waitFor(() => expect(toast()).toBe(message));
  expect(updatePassword).toHaveBeenCalledTimes(changes);
  updatePassword.mockRestore();
});

test('a password edited before the fingerprint is saved only once it is confirmed', async () => {
  await signInWithProfile(EMAILS.plain);
  await store.dispatch(enableBiometrics());
  const updatePassword = jest
    .spyOn(auth, 'updatePassword')
    .mockRejectedValueOnce(new AuthError('auth/requires-recent-login'));
  renderScreen(ChangePasswordPage, { store, name: 'ChangePassword' });
  await typeAndChange();
  // This field appears after the refusal, so the test has to wait for it. What is typed here isn't
  // the right password, so only the fingerprint can help.
  await userEvent.type(await screen.findByPlaceholderText('Enter Current Password'), 'forgotten');
  const password = screen.getByPlaceholderText('Enter New Password');
  // The digit is added to the text in the field, so the new password no longer equals its
  // confirmation.
  await userEvent.type(password, '1');
  await userEvent.press(screen.getByRole('button', { name: 'Sign in with biometrics' }));
  await waitFor(() => expect(screen.queryByPlaceholderText('Enter Current Password')).toBeNull());
  expect(screen.getByText('Passwords do not match')).toBeVisible();

  // `type` appends to what is there, so the edited password has to be cleared first.
  await userEvent.clear(password);
  await userEvent.type(password, PASSWORD);
  await userEvent.press(screen.getByRole('button', { name: 'CHANGE' }));
  await waitFor(() => expect(toast()).toBe('Password was successfully changed!'));
  // One call was refused and one followed the second press of CHANGE. The password ending in the
  // extra digit was never sent.
  expect(updatePassword.mock.calls).toEqual([[PASSWORD], [PASSWORD]]);
  updatePassword.mockRestore();
});
