import { act, render, screen, waitFor } from '@testing-library/react-native';
import { REHYDRATE } from 'redux-persist';
import { getNavigationState, navigate, navigationRef } from '@/api/navigationService';
import { onApiError } from '@/api/onApiError';
import { logout } from '@/features/account/logout';
import { screens } from '@/navigation/routes';
import { auth } from '@/platform/auth';
import { recorder } from '@/platform/recorder.web';
import { standIns } from '@/platform/standIns.web';
import { clearUserInfo, completeOnboarding, requestAuth } from '@/store/accountActions';
import { hideAlert } from '@/store/alertSlice';
import { signInExpired } from '@/store/signInExpired';
import { backend } from '../../test/backend';
import { signIn } from '../../test/signIn';
import { store } from './appStore';
import { Root } from './Root';

const front = () => getNavigationState() && navigationRef.getCurrentRoute()?.name;
const mainStack = () => getNavigationState()?.routes[0]?.state?.routes[0]?.state;

beforeEach(async () => {
  recorder.clear();
  store.dispatch(completeOnboarding());
  await signIn(store);
  render(<Root />);
  await waitFor(() => expect(front()).toBe('Home'));
});

test('every screen is registered in a navigator', () => {
  const registered = [
    ...(getNavigationState()?.routeNames ?? []),
    ...(mainStack()?.routeNames ?? []),
  ];
  expect(registered.sort()).toEqual([...Object.keys(screens), 'Main', 'Splash'].sort());
});

test('in-app messages of campaigns are suspended until the app has started', async () => {
  expect(recorder.calls('cleverTap', 'suspendInAppNotifications')).toHaveLength(1);
  await waitFor(() =>
    expect(recorder.calls('cleverTap', 'resumeInAppNotifications')).not.toEqual([]),
  );
});

test('an expired session closes the customer’s pop-up screens too', async () => {
  act(() => navigate('ShippingAddresses'));
  act(() => navigate('ShippingAddressEdit'));
  act(() => void store.dispatch(signInExpired()));
  await waitFor(() => expect(front()).toBe('Home'));
  expect(mainStack()?.routes).toHaveLength(1);
  expect(await screen.findByText('Session expired')).toBeVisible();
});

test('when Firebase ends the session the app signs out and says so, but not after its own sign-out', async () => {
  act(() => navigate('Orders'));
  await act(() => auth.signOut());
  expect(await screen.findByText('Session expired')).toBeVisible();
  await waitFor(() => expect(front()).toBe('Home'));

  act(() => void store.dispatch(hideAlert()));
  await act(() => signIn(store));
  await act(() => store.dispatch(logout()));
  await act(() => new Promise((resolve) => setTimeout(resolve, 1200)));
  expect(store.getState().alert.alertState).toBe(false);
});

test('without a token the app ends the Firebase session, unless the token is still to come', async () => {
  act(() => {
    store.dispatch(clearUserInfo());
    store.dispatch(requestAuth());
    standIns.setConnection('online');
  });
  expect(auth.currentUser).not.toBeNull();

  act(() => {
    store.dispatch(clearUserInfo());
    const payload = { user: { access_token: undefined } };
    store.dispatch({ type: REHYDRATE, key: 'root', payload });
    standIns.setConnection('online');
  });
  expect(auth.currentUser).not.toBeNull();

  act(() => {
    store.dispatch(clearUserInfo());
    standIns.setConnection('online');
  });
  await waitFor(() => expect(auth.currentUser).toBeNull());
});

// Keep this test last: the store remembers the refused version until the app restarts.
test('a 406 while the app runs opens the splash screen, which doesn’t request the status again', async () => {
  await act(() => backend.forgetRequests());
  act(() => store.dispatch(onApiError({ error: { status: 406 } })));
  expect(await screen.findByText(/Current version no longer supported/)).toBeVisible();
  act(() => store.dispatch(onApiError({ error: { status: 406 } })));
  expect(screen.getByText(/Current version no longer supported/)).toBeVisible();
  await act(async () => expect(await backend.requests('/app/status')).toEqual([]));
});
