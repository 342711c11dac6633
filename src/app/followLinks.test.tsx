/*
 * Renders the whole app against the test backend, and checks that a link reported both as the
 * opening link and as an event leads to its screen once. The held status request keeps the app on
 * Splash until the second report has come.
 */
import { act, render, waitFor } from '@testing-library/react-native';
import { getMainRoute, getNavigationState } from '@/api/navigationService';
import { outside, standIns } from '@/platform/standIns.web';
import { completeOnboarding } from '@/store/accountActions';
import { store } from '@/store/store';
import { backend } from '../../test/backend';
import { Root } from './Root';

const SIGN_IN = 'https://tarvel.example/u/signin';
const CART = 'https://tarvel.example/checkout/cart/';

/**
 * Names the routes three navigators down. It gives undefined until all of them are mounted, so the
 * tests poll it.
 */
const history = () =>
  getNavigationState()?.routes[0]?.state?.routes[0]?.state?.routes.map(({ name }) => name);

test('the link that opens the app is followed once, even if the phone tells of it twice', async () => {
  // Set before the render, because the app asks for its opening link as it starts.
  outside.settings.initialUrl = SIGN_IN;
  store.dispatch(completeOnboarding());
  await backend.misbehave({ path: '/app/status', isHeld: true });
  render(<Root />);
  await waitFor(() => expect(getMainRoute()?.name).toBe('Splash'));
  act(() => standIns.openLink(SIGN_IN));
  await act(() => backend.behave());
  await waitFor(() => expect(history()).toEqual(['Home', 'Authorization']));

  // It would have been followed again before this one.
  act(() => standIns.openLink(CART));
  await waitFor(() => expect(history()).toContain('Checkout'));
  expect(history()).toEqual(['Home', 'Authorization', 'Checkout']);
});
