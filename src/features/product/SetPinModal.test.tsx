/*
 * Tests the PIN sheet from typing to the stored PIN, including late responses, server errors and a
 * temporary close for a deep link. The sheet is rendered before each test with a new store, and
 * the backend decides whether a PIN exists. Since `onConfirm` is delayed until the sheet has left,
 * the tests wait for it, or wait long enough to prove that it isn't called.
 */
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
import { SetPinModal, SHEET_LEAVE_MS } from './SetPinModal';

/**
 * One mock for all tests, so its calls are cleared in `beforeEach`.
 */
const onConfirm = jest.fn();
let store: AppStore;

beforeEach(async () => {
  jest.clearAllMocks();
  recorder.clear();
  store = renderScreen(() => <SetPinModal message="We need it" onConfirm={onConfirm} />);
});

/**
 * Waits for the field instead of expecting it at once, since the sheet may still be opening.
 */
const field = () => screen.findByPlaceholderText('Pincode');
const enter = async (pin: string) => fireEvent.changeText(await field(), pin);

test('a wrong PIN shows an error, and a correct one is stored', async () => {
  // Six digits, so the PIN is long enough to be sent to the backend, which doesn't know it.
  await enter('999999');
  expect(await screen.findByText('Wrong PIN')).toBeOnTheScreen();

  await enter('682031');
  await waitFor(() => expect(onConfirm).toHaveBeenCalled());
  const { guestPinInfo } = store.getState().core;
  expect(guestPinInfo).toMatchObject({ pin: 682031, state: 'Kerala' });
  // The callback gets the same data as the store, which shows that the PIN is stored by the time
  // of the call.
  expect(onConfirm).toHaveBeenCalledWith(guestPinInfo);
  expect(recorder.calls('cleverTap', 'setProfile')).toEqual([
    [{ pin: 682031, state: 'Kerala', city: expect.any(String) }],
  ]);
});

test('the response for a PIN that was changed meanwhile is ignored', async () => {
  // Holding the reply leaves time to change the text while the check is running.
  await backend.misbehave({ path: '/shipping/pin', isHeld: true });
  await act(() => enter('682031'));
  // One digit fewer: this text is too short to start a check of its own, so only the outdated
  // response can arrive.
  await act(() => enter('68203'));
  await backend.behave();
  await act(() => waitForRequests(store));
  // Wait until `onConfirm` would have been called: that happens only when the sheet has closed.
  await act(() => new Promise((resolve) => setTimeout(resolve, SHEET_LEAVE_MS + 200)));
  // The wait of `SHEET_LEAVE_MS + 200` ms matters: without it, this would pass even if the
  // outdated PIN had been accepted.
  expect(onConfirm).not.toHaveBeenCalled();
  expect(await field()).toBeOnTheScreen();
});

test('a failed check shows the server’s error, not “Wrong PIN”', async () => {
  const body = { detail: 'Back at noon', status: 503 };
  // A 503 says nothing about the PIN itself, so the sheet has to show the server's `detail`.
  await backend.misbehave({ path: '/shipping/pin', status: 503, body });
  await enter('682031');
  expect(await screen.findByText('Back at noon')).toBeOnTheScreen();
  expect(screen.queryByText('Wrong PIN')).toBeNull();
});

test('the sheet closes for a deep link, and opens again if the screen is still focused', async () => {
  await field();
  act(() => void store.dispatch(setNotificationTransition(true)));
  // The transition flag alone closes the sheet, without a PIN having been entered.
  await waitForElementToBeRemoved(() => screen.queryByPlaceholderText('Pincode'));
  act(() => void store.dispatch(setNotificationTransition(false)));
  expect(await field()).toBeOnTheScreen();
});
