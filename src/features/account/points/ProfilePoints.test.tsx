/*
 * Renders the points card for a signed-in customer against the test backend, and checks that a
 * balance without bundles still shows its points and how long PURCHASE stays disabled.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { PRESS_GUARD_MS } from '@/config/waits';
import { auth } from '@/platform/auth';
import { razorpay } from '@/platform/payments';
import { createStore } from '@/store/store';
import { backend } from '../../../../test/backend';
import { renderScreen } from '../../../../test/renderScreen';
import { signIn } from '../../../../test/signIn';
import { ProfilePoints } from './ProfilePoints';

afterEach(() => auth.signOut());

test.each([null, undefined])('the balance is shown if the bundles are %s', async (bundles) => {
  const store = createStore();
  await signIn(store);
  const body = { tarvelPointsBalance: 27, rechargeBundles: bundles };
  await backend.misbehave({ path: '/billing/balance', body });
  renderScreen(ProfilePoints, { store });
  expect(await screen.findByText('27 Points')).toBeVisible();
});

test('PURCHASE is disabled only until the payment sheet is open', async () => {
  const store = createStore();
  await signIn(store);
  // A promise that never settles acts as a sheet that reports no result, so only the timer in
  // `buy` can enable the button again.
  const open = jest.spyOn(razorpay, 'open').mockReturnValueOnce(new Promise(() => {}));
  renderScreen(ProfilePoints, { store });
  await screen.findByText(/^20 points/);
  const purchase = () => screen.getByRole('button', { name: 'PURCHASE' });
  fireEvent.press(purchase());
  await waitFor(() => expect(open).toHaveBeenCalled());
  expect(purchase()).toBeDisabled();
  // That timer starts just before the sheet opens, so twice its length leaves a margin.
  await waitFor(() => expect(purchase()).toBeEnabled(), { timeout: 2 * PRESS_GUARD_MS });
});
