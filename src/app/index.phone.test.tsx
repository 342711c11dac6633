/*
 * Loads the phone's entry module and checks the registered name, then renders the root up to its
 * first screen.
 */
import { act, render, screen } from '@testing-library/react-native';
import { AppRegistry, DeviceEventEmitter } from 'react-native';
import { auth } from '@/platform/auth';
import { Root } from './Root';

jest.mock('expo-application', () => ({
  ...jest.requireActual('expo-application'),
  getAndroidId: () => 'phone-1',
}));

test('the root component is registered as "tarvel" and shows the splash screen', async () => {
  const registerComponent = jest.spyOn(AppRegistry, 'registerComponent');
  // Required here, not imported above, because the registration happens while the module loads and
  // the spy must be in place by then.
  jest.requireActual('./index');
  expect(registerComponent).toHaveBeenCalledWith('tarvel', expect.any(Function));

  render(<Root />);
  await act(() => {
    // Taken before the event is sent. Until this promise settles, the gate in `Root` keeps the app
    // back.
    const isReady = auth.authStateReady();
    DeviceEventEmitter.emit('rnfb_auth_state_changed', { appName: '[DEFAULT]' });
    return isReady;
  });
  expect(await screen.findByText(/Checking/)).toBeVisible();
});
