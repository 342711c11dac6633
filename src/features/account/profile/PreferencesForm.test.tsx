/*
 * Renders the form for a newly signed-in customer and checks that a push permission granted
 * outside the app is noticed on return. Push is switched on while notifications are blocked, which
 * shows the warning and disables UPDATE; then the permission changes and the app becomes active
 * again.
 */
import { act, screen, userEvent } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { auth } from '@/platform/auth';
import { standIns } from '@/platform/standIns.web';
import { createStore } from '@/store/store';
import { renderScreen } from '../../../../test/renderScreen';
import { signInNewCustomer } from '../../../../test/signInNewCustomer';
import { PreferencesForm } from './PreferencesForm';

const store = createStore();

afterEach(() => auth.signOut());

test('push can be turned on once the customer has allowed notifications in the settings', async () => {
  await signInNewCustomer(store);
  standIns.setPermission('notifications', 'blocked');
  renderScreen(() => <PreferencesForm isStillOpen={() => true} onClose={() => undefined} />, {
    store,
  });
  await userEvent.press(await screen.findByRole('checkbox', { name: /Mobile Push/ }));
  expect(await screen.findByText(/is blocked on your device/)).toBeVisible();
  const update = screen.getByRole('button', { name: 'UPDATE' });
  expect(update).toBeDisabled();

  standIns.setPermission('notifications', 'granted');
  // Imitates the return from the settings by calling every AppState listener registered so far.
  // The async act lets the permission check settle before the expectations run.
  const listeners = jest.mocked(AppState.addEventListener).mock.calls;
  await act(async () => listeners.forEach(([, listen]) => listen('active')));
  expect(screen.queryByText(/is blocked on your device/)).toBeNull();
  expect(update).toBeEnabled();
});
