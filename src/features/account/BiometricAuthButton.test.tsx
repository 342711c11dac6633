import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { Messages } from '@/config/Messages';
import type { RouteName } from '@/navigation/routes';
import { auth } from '@/platform/auth';
import { biometrics } from '@/platform/biometrics';
import { standIns } from '@/platform/standIns.web';
import { selectAlertState } from '@/store/alertSlice';
import { useAppSelector } from '@/store/hooks';
import { selectUserProfile } from '@/store/selectors';
import { createStore } from '@/store/store';
import { EMAILS } from '../../../backend/seeds/customers';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { signIn } from '../../../test/signIn';
import { waitForRequests } from '../../../test/waitForRequests';
import { BiometricAuthButton } from './BiometricAuthButton';
import { userApi } from './userApi';

let store = createStore();
/**
 * Undefined while no toast is set, which is how a test tells that the customer was told nothing.
 */
const toast = () => selectAlertState(store.getState()).timeoutAlertParams?.message;
const onSignIn = jest.fn();

/**
 * Takes `connected` from the profile in the store, so the button follows a change of the profile
 * as it would on a real page.
 */
function Buttons({ routeName }: { routeName: RouteName }) {
  const connected = useAppSelector(selectUserProfile)?.hasDevicePublicKey;
  return <BiometricAuthButton routeName={routeName} connected={connected} onSignIn={onSignIn} />;
}
const show = (routeName: RouteName) =>
  renderScreen(() => <Buttons routeName={routeName} />, { store });
const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));

/**
 * The profile is needed besides the session, as `Buttons` reads `hasDevicePublicKey` from it.
 */
async function signInWithProfile(email: string) {
  await signIn(store, email);
  await store.dispatch(userApi.endpoints.getProfile.initiate());
}

beforeEach(async () => {
  store = createStore();
  standIns.setBiometrics('accepted');
});
afterEach(async () => {
  await act(() => waitForRequests(store));
  // A new store doesn't remove the keys, so a key left here would reach the next test.
  await biometrics.deleteKeys();
  await auth.signOut().catch(() => undefined);
});

test('the sign-in by fingerprint is turned on and off', async () => {
  await signInWithProfile(EMAILS.plain);
  show('EditProfile');
  await press('Connect biometrics');
  await waitFor(() => expect(toast()).toBe('Sign in method connected'));
  screen.unmount();
  show('EditProfile');
  await press('Disconnect biometrics');
  await waitFor(() => expect(toast()).toBe('Sign in method disconnected'));
  expect(await biometrics.hasKeys()).toBe(false);
});

// The third value is the expected toast. It is undefined for a refused fingerprint, which ends
// without any message.
test.each([
  ['a refused fingerprint', () => standIns.setBiometrics('refused'), undefined],
  ['a locked sensor', () => standIns.setBiometrics('failing'), /^Too many attempts/],
  [
    'a failed registration of the key',
    () => backend.misbehave({ path: '/credentials/register', status: 500 }),
    Messages.biometricsError,
  ],
])('%s leaves no keys behind', async (_, prepare, message) => {
  await signInWithProfile(EMAILS.plain);
  await prepare();
  show('EditProfile');
  await press('Connect biometrics');
  // A refusal shows no toast to wait for, so the enabled button under its old name serves as the
  // sign that the attempt is over.
  await waitFor(() =>
    expect(screen.getByRole('button', { name: 'Connect biometrics' })).toBeEnabled(),
  );
  if (message) expect(toast()).toMatch(message);
  else expect(toast()).toBeUndefined();
  expect(await biometrics.hasKeys()).toBe(false);
});

test('after a lost session, the button signs in and keeps the keys', async () => {
  await signInWithProfile(EMAILS.plain);
  show('EditProfile');
  await press('Connect biometrics');
  await waitFor(() => expect(toast()).toBe('Sign in method connected'));
  screen.unmount();
  // Ends the session directly instead of through the app's logout, so that the keys stay on the
  // phone.
  await auth.signOut();

  show('Authorization');
  await press('Sign in with biometrics');
  await waitFor(() => expect(onSignIn).toHaveBeenCalled());
  expect(auth.currentUser?.email).toBe(EMAILS.plain);
  expect(await biometrics.hasKeys()).toBe(true);
});

test('onSignIn tells whether the phone’s key belongs to the signed-in account', async () => {
  await signInWithProfile(EMAILS.plain);
  show('EditProfile');
  await press('Connect biometrics');
  await waitFor(() => expect(toast()).toBe('Sign in method connected'));
  screen.unmount();

  show('ChangePassword');
  await press('Sign in with biometrics');
  await waitFor(() => expect(onSignIn).toHaveBeenLastCalledWith(true));
  screen.unmount();

  // The phone still holds the key of `EMAILS.plain` while `EMAILS.business` is signed in. Pressing
  // the button therefore switches to the key's account: `onSignIn` receives false, and both the
  // session and, a little later, the profile are those of `EMAILS.plain`.
  await signInWithProfile(EMAILS.business);
  show('ChangePassword');
  await press('Sign in with biometrics');
  await waitFor(() => expect(onSignIn).toHaveBeenLastCalledWith(false));
  expect(auth.currentUser?.email).toBe(EMAILS.plain);
  await waitFor(() => expect(selectUserProfile(store.getState())?.email).toBe(EMAILS.plain));
});
