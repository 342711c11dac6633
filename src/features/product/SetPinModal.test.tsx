import {
  act,
  fireEvent,
  screen,
  waitFor,
  waitForElementToBeRemoved,
} from '@testing-library/react-native';
import { recorder } from '@/platform/recorder.web';
import { setNotificationTransition } from '@/store/coreSlice';
import type { AppStore } from '@/store/store';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { waitForRequests } from '../../../test/waitForRequests';
import { SetPinModal, CLOSING_MS } from './SetPinModal';

const onConfirm = jest.fn();
let store: AppStore;

beforeEach(async () => {
  jest.clearAllMocks();
  recorder.clear();
  store = renderScreen(() => <SetPinModal message="We need it" onConfirm={onConfirm} />);
});

const field = () => screen.findByPlaceholderText('Pincode');
const enter = async (pin: string) => fireEvent.changeText(await field(), pin);

test('a wrong PIN is refused, the next one kept for the customer', async () => {
  await enter('999999');
  expect(await screen.findByText('Wrong PIN')).toBeOnTheScreen();

  await enter('682031');
  await waitFor(() => expect(onConfirm).toHaveBeenCalled());
  const { guestPinInfo } = store.getState().core;
  expect(guestPinInfo).toMatchObject({ pin: 682031, state: 'Kerala' });
  expect(onConfirm).toHaveBeenCalledWith(guestPinInfo);
  expect(recorder.calls('cleverTap', 'setProfile')).toEqual([
    [{ pin: 682031, state: 'Kerala', city: expect.any(String) }],
  ]);
});

test('the place of a PIN that is being changed is not taken', async () => {
  await backend.misbehave({ path: '/shipping/pin', isHeld: true });
  await act(() => enter('682031'));
  await act(() => enter('68203'));
  await backend.behave();
  await act(() => waitForRequests(store));
  // A PIN that is taken closes the sheet first.
  await act(() => new Promise((resolve) => setTimeout(resolve, CLOSING_MS + 200)));
  expect(onConfirm).not.toHaveBeenCalled();
  expect(await field()).toBeOnTheScreen();
});

test('a check that fails doesn’t blame the PIN', async () => {
  const body = { detail: 'Back at noon', status: 503 };
  await backend.misbehave({ path: '/shipping/pin', status: 503, body });
  await enter('682031');
  expect(await screen.findByText('Back at noon')).toBeOnTheScreen();
  expect(screen.queryByText('Wrong PIN')).toBeNull();
});

test('the sheet makes way for a link, and comes back when the page is still there', async () => {
  await field();
  act(() => void store.dispatch(setNotificationTransition(true)));
  await waitForElementToBeRemoved(() => screen.queryByPlaceholderText('Pincode'));
  act(() => void store.dispatch(setNotificationTransition(false)));
  expect(await field()).toBeOnTheScreen();
});
