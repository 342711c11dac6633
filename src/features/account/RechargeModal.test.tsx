/*
 * Runs the offer of points from the store's action to the toast after the payment. The sign-in
 * prompt is rendered beside the sheet, because a guest's offer has to pass through it. The tests
 * raise offers by dispatching, press the buttons as a customer would, and steer the backend's
 * answers and the payment's outcome.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { getMainRoute, navigationRef } from '@/api/navigationService';
import { SHEET_CLOSING_MS } from '@/config/waits';
import { auth } from '@/platform/auth';
import { recorder } from '@/platform/recorder.web';
import { standIns } from '@/platform/standIns.web';
import { selectAlertState } from '@/store/alertSlice';
import { setNotificationTransition } from '@/store/coreSlice';
import {
  selectRechargeModal,
  showRechargeModal,
  showSignInModal,
  type RechargeModalOptions,
} from '@/store/searchPointsSlice';
import { createStore } from '@/store/store';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { signIn } from '../../../test/signIn';
import { RechargeModal } from './RechargeModal';
import { SignInModal } from './SignInModal';

/**
 * Replaced before each test. The helpers below read the variable when they are called, so they use
 * the current store.
 */
let store = createStore();
const toast = () => selectAlertState(store.getState()).timeoutAlertParams?.message;
const press = (name: string) => userEvent.press(screen.getByRole('button', { name }));
const raise = (options: RechargeModalOptions = {}) =>
  act(() => void store.dispatch(showRechargeModal(options)));

beforeEach(async () => {
  store = createStore();
  renderScreen(
    () => (
      <>
        <SignInModal />
        <RechargeModal />
      </>
    ),
    { store },
  );
});
// A rejected sign-out is ignored, so it can't fail a test that has already passed.
afterEach(() => auth.signOut().catch(() => undefined));

test('a guest has to sign in before the points are offered', async () => {
  raise({ description: 'You need <b>points</b>' });
  expect(await screen.findByText('You should be signed in to recharge your points.')).toBeVisible();
  await press('SIGN IN');
  await waitFor(() => expect(getMainRoute()?.name).toBe('Authorization'));
  await act(() => signIn(store));
  // The offer isn't raised a second time: going back after the sign-in has to be enough to show
  // the sheet.
  act(() => navigationRef.goBack());
  expect(await screen.findByRole('radio', { name: '20 points - ₹99' })).toBeChecked();
  expect(await screen.findByText('points')).toBeVisible();
});

test('closing the sign-in prompt cancels the offer, and the next offer asks again', async () => {
  // The second round proves that closing the prompt left nothing behind that would keep it from
  // opening again.
  for (let search = 0; search < 2; search += 1) {
    raise();
    expect(await screen.findByText(/^You should be signed in/)).toBeVisible();
    await press('CLOSE');
    await waitFor(() => expect(screen.queryByText(/^You should be signed in/)).toBeNull());
  }
  expect(selectRechargeModal(store.getState()).visible).toBe(false);
});

test.each<[string, () => unknown]>([
  ['the customer has closed it', () => press('CLOSE')],
  ['a notification has opened a screen', () => store.dispatch(setNotificationTransition(true))],
  ['another prompt has opened', () => store.dispatch(showSignInModal('Why'))],
  [
    'the order has failed',
    async () => {
      await backend.misbehave({ path: '/purchase-bundle', status: 500, times: 1 });
      await press('PURCHASE');
    },
  ],
])('the sheet opens again after %s', async (_, close) => {
  await signIn(store);
  raise();
  // Picks another bundle than the preselected one, so the last check can tell a reset choice from
  // one that was kept.
  await userEvent.press(await screen.findByRole('radio', { name: /^150 points/ }));
  await act(async () => void (await close()));
  await waitFor(() => expect(selectRechargeModal(store.getState()).visible).toBe(false));
  // The store says that the sheet is closed before its content is gone. Raising the next offer
  // earlier could find the old radio buttons.
  await waitFor(() => expect(screen.queryByRole('radio')).toBeNull());
  // Undoes the notification case before the next offer; for the other cases it changes nothing
  // that they have set.
  act(() => void store.dispatch(setNotificationTransition(false)));
  raise();
  expect(await screen.findByRole('radio', { name: /^20 points/ })).toBeChecked();
});

test('no payment sheet opens if a notification has opened another screen meanwhile', async () => {
  // If the payment sheet did open, this answer would lead to "Payment was complete!", which the
  // toast checks would catch.
  standIns.setPayment('Pay');
  await signIn(store);
  raise();
  await screen.findByRole('radio', { name: /^150 points/ });
  // The order's response is held until `behave`, which leaves time for the notification to arrive
  // in between.
  await backend.misbehave({ path: '/purchase-bundle', isHeld: true });
  await press('PURCHASE');
  act(() => void store.dispatch(setNotificationTransition(true)));
  // The flag is off again before the response arrives, so looking at its value at that moment
  // wouldn't reveal that a screen was opened.
  act(() => void store.dispatch(setNotificationTransition(false)));
  await act(() => backend.behave());
  await waitFor(() => expect(toast()).toBe('Payment was not complete'));
  // Waits 200 ms longer than a sheet takes to close, so that a payment sheet opened after a delay
  // would have changed the toast by now.
  await act(() => new Promise((resolve) => setTimeout(resolve, SHEET_CLOSING_MS + 200)));
  expect(toast()).toBe('Payment was not complete');
});

test.each([
  ['Pay', 'Payment was complete!', 1],
  ['Cancel', 'Payment was not complete', 0],
] as const)('"%s" shows "%s", calls onSuccess %i times', async (answer, message, successes) => {
  recorder.clear();
  standIns.setPayment(answer);
  const onPurchase = jest.fn();
  const onSuccess = jest.fn();
  await signIn(store);
  const rechargeBundles = [{ id: 2, name: 'Sixty', price: 249, points: 60 }];
  await backend.misbehave({
    path: '/billing/balance',
    body: { tarvelPointsBalance: 0, rechargeBundles },
  });
  raise({ description: 'Only <b>one</b>', onPurchase, onSuccess });
  // With a single bundle there are no radio buttons, and the description isn't rendered as HTML.
  expect(await screen.findByText('Only <b>one</b>')).toBeVisible();
  expect(screen.queryByRole('radio')).toBeNull();
  await press('PURCHASE');
  await waitFor(() => expect(toast()).toBe(message));
  // `onPurchase` is expected once whatever the answer, while `onSuccess` is expected once for
  // "Pay" and not at all for "Cancel".
  expect(onPurchase).toHaveBeenCalledTimes(1);
  expect(onSuccess).toHaveBeenCalledTimes(successes);
});
