/*
 * Checks when the service kit button shows up and in which order a press closes sheets, reports
 * and navigates. `showButton` renders it with a fixed car whose modification id can be left out,
 * and `press` waits for a button before tapping it. The two mocks are shared by the tests.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { getMainRoute } from '@/api/navigationService';
import { SHEET_CLOSING_MS } from '@/config/waits';
import { remoteConfig } from '@/platform/remoteConfig';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { ServiceKitButton } from './ServiceKitButton';

const swift = { carMakerName: 'Maruti Suzuki', modelLineName: 'Swift', modificationName: '1.2' };
const onLoad = jest.fn();
const onNavigate = jest.fn();

const showButton = (modificationId?: number) =>
  renderScreen(() => (
    <ServiceKitButton
      isVisible
      title="SERVICE KIT"
      vehicle={{ ...swift, modificationId }}
      onLoad={onLoad}
      onNavigate={onNavigate}
    />
  ));
const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));

// The first test compares the full list of `onLoad` calls, and the last expects no `onNavigate`
// call at all, so calls left over from another test would break them.
beforeEach(() => jest.clearAllMocks());

test('the button appears when the remote flag is turned on', async () => {
  await backend.setRemoteConfig({ flag_service_kit_button: false });
  await remoteConfig.fetchAndActivate();
  await backend.setRemoteConfig({ flag_service_kit_button: true });
  showButton(7);
  expect(screen.queryByRole('button')).toBeNull();
  expect(await screen.findByRole('button', { name: 'SERVICE KIT' })).toBeOnTheScreen();
  // One report comes on mount with the flag off, and a second when it turns on.
  expect(onLoad.mock.calls).toEqual([[false], [true]]);
});

test('the chosen kit opens after `onNavigate` was called', async () => {
  showButton(7);
  await press('SERVICE KIT');
  expect(await screen.findByText('For Maruti Suzuki Swift 1.2')).toBeOnTheScreen();
  await press('AFTERMARKET SERVICE KIT');
  await waitFor(() => expect(onNavigate).toHaveBeenCalled());
  // Still on Home: the kit waits for another `afterSheet` after `onNavigate`, which gives the
  // caller's own sheet time to close.
  expect(getMainRoute()?.name).toBe('Home');
  await waitFor(() => expect(getMainRoute()?.name).toBe('ServiceKits'));
  expect(getMainRoute()?.params).toEqual({ modificationId: 7, origin: 'aftermarket' });
});

test('without the id of a modification, no kit opens', async () => {
  showButton();
  await press('SERVICE KIT');
  await press('OEM SERVICE KIT');
  // `waitFor` can't prove that something doesn't happen. The test therefore waits out two sheet
  // closings and 200 ms more before it looks.
  await act(() => new Promise((resolve) => setTimeout(resolve, 2 * SHEET_CLOSING_MS + 200)));
  expect(onNavigate).not.toHaveBeenCalled();
  expect(getMainRoute()?.name).toBe('Home');
});
