/*
 * Opens the sign-in screen on top of the home page, fills in its forms as a customer would, and
 * checks which route is current afterwards. `open` passes the route parameters that decide how the
 * screen starts and where it leads, and `typePassword` completes the sign-in form. The store is
 * replaced before each test, while the signed-in account lives outside it and is signed out
 * separately afterwards. Because the screen closes only once the profile request has ended, and
 * follows a link later still, the tests wait for routes instead of expecting them at once.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { getMainRoute, navigate, navigationRef } from '@/api/navigationService';
import { Messages } from '@/config/Messages';
import type { RouteParams } from '@/navigation/routes';
import { auth } from '@/platform/auth';
import { CONNECTIONS, standIns } from '@/platform/standIns.web';
import { sentEmailPasswordRecovery } from '@/store/accountActions';
import { setConnectionInfo } from '@/store/deviceActions';
import { createStore } from '@/store/store';
import { EMAILS, PASSWORD } from '../../../backend/seeds/customers';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { signIn } from '../../../test/signIn';
import { waitForRequests } from '../../../test/waitForRequests';
import { AuthorizationFormType } from './accountConstants';
import { AuthorizationPage, REDIRECT_DELAY_MS } from './AuthorizationPage';
import { logout } from './logout';
import { userApi } from './userApi';

let store = createStore();
const button = (name: string) => screen.getByRole('button', { name });
const currentRoute = () => getMainRoute()?.name;

/** Opens the screen from the home page. */
function open(params?: RouteParams['Authorization']) {
  // Starting at `Home` gives the screen a page to go back to, so a current route of `Home` shows
  // that it has closed. The parameters go through `navigate`, as the page reads them from its
  // route.
  renderScreen(AuthorizationPage, { store, name: 'Authorization', startAt: 'Home' });
  act(() => navigate('Authorization', params));
}

/**
 * Submits each field from the keyboard, without pressing a button. The password field is looked up
 * only after the e-mail address was submitted, and awaited, so it may appear late.
 */
async function typePassword() {
  const username = await screen.findByPlaceholderText(/^Enter Email/);
  await userEvent.type(username, EMAILS.plain, { submitEditing: true });
  const password = await screen.findByPlaceholderText('Password');
  await userEvent.type(password, PASSWORD, { submitEditing: true });
}

beforeEach(async () => {
  store = createStore();
  standIns.setBiometrics('missing');
});
// Pending requests are awaited first, so that none of them is answered after the account is gone.
// A rejected sign-out is ignored, since some tests never sign in.
afterEach(async () => {
  await act(() => waitForRequests(store));
  await auth.signOut().catch(() => undefined);
});

test('a link that needs a sign-in is followed after it', async () => {
  store.dispatch(setConnectionInfo(CONNECTIONS.online));
  open({ redirectUrl: `${location.origin}/u/profile/returns/list` });
  await typePassword();
  await waitFor(() => expect(currentRoute()).toBe('Home'));
  await waitFor(() => expect(currentRoute()).toBe('MyReturns'));
});

test('the screen closes if a customer is signed in already', async () => {
  await signIn(store);
  // With the profile loaded beforehand, the screen has no request to wait for and closes as soon
  // as it has the focus.
  await store.dispatch(userApi.endpoints.getProfile.initiate());
  open();
  await waitFor(() => expect(currentRoute()).toBe('Home'));
});

test('the notice of a recovery e-mail from an earlier visit isn’t shown', async () => {
  // The state is set before the screen mounts, because the page clears it in an effect on
  // mounting.
  store.dispatch(sentEmailPasswordRecovery());
  open();
  // Waiting for the form first matters: the absence of the notice would prove nothing on a screen
  // that hasn't rendered.
  expect(await screen.findByPlaceholderText(/^Enter Email/)).toBeVisible();
  expect(screen.queryByText(Messages.resetPassword)).toBeNull();
});

test('the screen closes even if the profile request fails, and the profile is refetched', async () => {
  // Only the first profile request is cut off. A profile in the store must therefore come from a
  // later one, such as the quiet retry that the page sends when it leaves without a profile.
  await backend.misbehave({ path: '/customer/profile', times: 1, isCutOff: true });
  await backend.misbehave({ path: '/customer/garage', isHeld: true });
  open();
  await typePassword();
  await waitFor(() => expect(currentRoute()).toBe('Home'));
  await waitFor(() => expect(store.getState().user.profile).not.toBeNull());
});

test('a link is not followed if another screen was opened after the sign-in', async () => {
  store.dispatch(setConnectionInfo(CONNECTIONS.online));
  open({ redirectUrl: `${location.origin}/u/profile/returns/list` });
  await typePassword();
  await waitFor(() => expect(currentRoute()).toBe('Home'));
  act(() => navigate('Notifications'));
  // Waits 1500 + 300 = 1800 ms, so the timer that follows the link has surely fired. The page
  // remembers the current screen right after going back, here `Home`, and drops the link as
  // `Notifications` has replaced it.
  await act(() => new Promise((resolve) => setTimeout(resolve, REDIRECT_DELAY_MS + 300)));
  expect(currentRoute()).toBe('Notifications');
});

// With `orderNotExist`, the page may not close while the first customer is signed in. The logout
// lifts that block, and the next sign-in replaces the page by `Orders`. Going back from there
// leads to `Home`, as the sign-in screen is no longer in the history.
test('a customer who switches accounts to see an order comes to the new account’s orders', async () => {
  await signIn(store, EMAILS.newcomer);
  await store.dispatch(userApi.endpoints.getProfile.initiate());
  open({ orderNotExist: true });
  await act(() => store.dispatch(logout()));
  expect(currentRoute()).toBe('Authorization');
  await typePassword();
  await waitFor(() => expect(currentRoute()).toBe('Orders'));
  act(() => navigationRef.goBack());
  expect(currentRoute()).toBe('Home');
});

test('the registration form prefills the e-mail address, and hides errors that no longer apply', async () => {
  open({ form: AuthorizationFormType.SIGN_UP, email: EMAILS.plain });
  expect(screen.getByPlaceholderText('Email')).toHaveDisplayValue(EMAILS.plain);
  const password = screen.getByPlaceholderText('Password');
  await userEvent.type(password, 'secret');
  await userEvent.type(screen.getByPlaceholderText('Verify password'), 'secret-word');
  await userEvent.press(button('REGISTER'));
  expect(await screen.findByText('Passwords do not match')).toBeVisible();
  // Typing appends to the text in the field: "secret" becomes "secret-word", which equals the
  // second field, so the error has to go without another press of the button.
  await userEvent.type(password, '-word');
  await waitFor(() => expect(screen.queryByText('Passwords do not match')).toBeNull());

  // Typing an empty text leaves the value as it is and merely submits the field.
  await userEvent.type(password, '', { submitEditing: true });
  await userEvent.type(screen.getByPlaceholderText('Verify password'), '', { submitEditing: true });
  expect(await screen.findByText(Messages.emailExistsSignUp)).toBeVisible();
  await userEvent.press(screen.getByRole('link', { name: 'LOG IN' }));
  expect(screen.getByPlaceholderText(/^Enter Email/)).toBeVisible();
  expect(screen.queryByText(Messages.emailExistsSignUp)).toBeNull();
});

test('a sent recovery e-mail leads back to the sign-in form, which shows a notice', async () => {
  open({ form: AuthorizationFormType.FORGOT_PASSWORD });
  const email = screen.getByPlaceholderText('Email');
  await userEvent.type(email, 'nobody@tarvel.test', { submitEditing: true });
  expect(await screen.findByText('There is no account with this email address.')).toBeVisible();
  // Without clearing, the second address would be appended to the first. The leading space in the
  // next line checks that such input is accepted too.
  await userEvent.clear(email);
  await userEvent.type(email, ` ${EMAILS.plain}`, { submitEditing: true });
  expect(await screen.findByText(Messages.resetPassword)).toBeVisible();
  expect(screen.getByPlaceholderText(/^Enter Email/)).toBeVisible();
});
