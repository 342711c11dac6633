/*
 * Drives the whole app with links and push notifications, and reads from the navigation history
 * which of them were followed. The tests share one store and the times kept in `isInUse`, so each
 * begins with the onboarding done, no opening link and a very short absence, which clears the
 * return time that a shifted clock may have left.
 */
import { act, render, waitFor } from '@testing-library/react-native';
import { AppState, Platform, type AppStateStatus } from 'react-native';
import { getMainRoute, getNavigationState } from '@/api/navigationService';
import { LINK_TRANSITION_MS } from '@/config/waits';
import { trackPicker } from '@/platform/pickerWindow';
import { standInState, standIns } from '@/platform/standIns.web';
import { completeOnboarding } from '@/store/accountActions';
import { backend } from '../../test/backend';
import { store } from './appStore';
import { Root } from './Root';

const SIGN_IN = 'https://tarvel.example/u/signin';
const CART = 'https://tarvel.example/checkout/cart/';

const history = () =>
  getNavigationState()?.routes[0]?.state?.routes[0]?.state?.routes.map(({ name }) => name);

function changeState(state: AppStateStatus) {
  // `isInUse` reads this property besides listening, so both have to change.
  AppState.currentState = state;
  // Goes through the recorded calls to reach listeners that were added once, on import. Clearing
  // this mock would lose them.
  const listeners = jest.mocked(AppState.addEventListener).mock.calls;
  act(() => listeners.forEach(([event, listen]) => event === 'change' && listen(state)));
}

/** A phone first reports that the app is active again, then which push notification was tapped. */
function tapMessage(url: string, { awayMs }: { awayMs: number }) {
  const now = Date.now();
  changeState('background');
  // The clock stands still until the tap is reported. After 60,000 ms away, the return is noted
  // and 0 ms have passed since, so the app doesn't count as in use. After 200 ms the absence is
  // below the pause of 1000, no return is noted, and the message is ignored.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now + awayMs);
  changeState('active');
  act(() => standIns.openPushMessage({ data: { url } }));
  clock.mockRestore();
}

beforeEach(() => {
  store.dispatch(completeOnboarding());
  standInState.settings.initialUrl = undefined;
  changeState('background');
  changeState('active');
});

test('the link that opens the app is followed once, even if the phone reports it twice', async () => {
  standInState.settings.initialUrl = SIGN_IN;
  // Holds the app on Splash, where links are deferred.
  await backend.misbehave({ path: '/app/status', isHeld: true });
  render(<Root />);
  await waitFor(() => expect(getMainRoute()?.name).toBe('Splash'));
  act(() => standIns.openLink(SIGN_IN));
  await act(() => backend.behave());
  await waitFor(() => expect(history()).toEqual(['Home', 'Authorization']));

  // If the first link were followed again, its screen would open before this one.
  act(() => standIns.openLink(CART));
  await waitFor(() => expect(history()).toContain('Checkout'));
  expect(history()).toEqual(['Home', 'Authorization', 'Checkout']);
});

test('the push notification that opens the app is followed once', async () => {
  // Taken back at the end of the test, since `beforeEach` resets the opening link but not this
  // message.
  standInState.settings.initialPushMessage = { data: { wzrk_dl: CART } };
  render(<Root />);
  await waitFor(() => expect(history()).toEqual(['Home', 'Checkout']));
  standInState.settings.initialPushMessage = undefined;
});

test('a push notification leads to its screen when it brings the app back, not during use', async () => {
  render(<Root />);
  await waitFor(() => expect(history()).toEqual(['Home']));
  // Were this one followed, Authorization would stand in the history below.
  tapMessage(SIGN_IN, { awayMs: 200 });
  tapMessage(CART, { awayMs: 60_000 });
  await waitFor(() => expect(history()).toContain('Checkout'));
  expect(history()).toEqual(['Home', 'Checkout']);
});

test('on an iPhone a link is followed once the photo picker has closed', async () => {
  render(<Root />);
  await waitFor(() => expect(history()).toEqual(['Home']));
  // The platform is replaced just for the call of `trackPicker`; the rest of the test runs on the
  // one it began with.
  const system = jest.replaceProperty(Platform, 'OS', 'ios');
  let closePicker = () => {};
  // The promise runs its function at once, so `closePicker` is already the real one after this
  // line.
  void trackPicker(new Promise<void>((resolve) => (closePicker = resolve)));
  system.restore();
  act(() => standIns.openLink(CART));
  // Twice the time that a link waits for sheets to close. If the history is still unchanged, it is
  // the picker that holds the link back.
  await act(() => new Promise((resolve) => setTimeout(resolve, 2 * LINK_TRANSITION_MS)));
  expect(history()).toEqual(['Home']);
  closePicker();
  await waitFor(() => expect(history()).toEqual(['Home', 'Checkout']));
});
