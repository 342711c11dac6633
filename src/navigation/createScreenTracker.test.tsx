import { act, waitFor } from '@testing-library/react-native';
import { getNavigationState, navigate, push, resetTo } from '@/api/navigationService';
import { logout } from '@/features/account/logout';
import { deviceInfo } from '@/platform/deviceInfo';
import { recorder } from '@/platform/recorder.web';
import { standIns } from '@/platform/standIns.web';
import { getProfileInfoSuccess } from '@/store/accountActions';
import { CHECKOUT_STEPS } from '@/store/checkoutSteps';
import { setInitialUrl } from '@/store/coreSlice';
import { createStore } from '@/store/store';
import { renderNavigator } from '../../test/renderNavigator';
import { sampleProfile } from '../../test/samples';
import { signIn } from '../../test/signIn';
import { createScreenTracker } from './createScreenTracker';
import { PROPERTIES_DELAY_MS } from './reportScreen';
import type { RouteName } from './routes';

const MAIN: RouteName[] = [
  'Splash',
  'Home',
  'Orders',
  'ServiceKits',
  'Checkout',
  'SuccessOrder',
  'Browser',
  'Product',
];

const store = createStore();

beforeEach(() => {
  recorder.clear();
  standIns.setPermission('notifications', 'granted');
  const tracker = createScreenTracker(store.dispatch, () => undefined);
  renderNavigator(MAIN, ['Contacts'], tracker.onStateChange);
});

const history = () => {
  const { routes = [] } = getNavigationState()?.routes[0]?.state?.routes[0]?.state ?? {};
  return routes.map(({ name }) => name);
};
const screenViews = () => recorder.calls('cleverTap', 'recordScreenView').map(([name]) => name);

test('reports each screen of the main stack once, and no pop-up', () => {
  act(() => resetTo('Home'));
  act(() => navigate('Contacts'));
  act(() => navigate('Home'));
  act(() => push('Product', { partId: 1 }));
  act(() => push('Product', { partId: 2 }));
  expect(screenViews()).toEqual(['Home', 'Product']);
});

test('removes the screens of a finished order from the history', () => {
  act(() => resetTo('Home'));
  act(() => push('Checkout', { step: CHECKOUT_STEPS.PAYMENT }));
  act(() => push('SuccessOrder', { status: 'success' }));
  act(() => push('Product', { partId: 1 }));
  expect(history()).toEqual(['Home', 'Product']);
});

test('hides the support button where the screen needs its room', () => {
  const isShown = () => store.getState().core.supportButtonVisible;
  act(() => push('Checkout', { step: CHECKOUT_STEPS.CART }));
  expect(isShown()).toBe(true);
  act(() => push('Checkout', { step: CHECKOUT_STEPS.DELIVERY }));
  expect(isShown()).toBe(false);
  act(() => navigate('Home'));
  expect(isShown()).toBe(true);
  act(() => navigate('Contacts'));
  expect(isShown()).toBe(false);
});

test('lets the home page open its car selection again after Browser, but not after Product', () => {
  const isWanted = () => store.getState().core.shouldOpenHomePopup;
  act(() => resetTo('Home'));
  expect(isWanted()).toBe(false);
  act(() => push('Browser', { url: 'https://oem.tarvel.example/' }));
  act(() => navigate('Home'));
  expect(isWanted()).toBe(true);
  act(() => push('Product', { partId: 1 }));
  act(() => navigate('Home'));
  expect(isWanted()).toBe(false);
});

test('follows the link that the app was opened with, once', async () => {
  const followedLinks = () =>
    recorder.calls('crashLog', 'log').filter(([line]) => String(line).includes('navigateByUrl'));
  store.dispatch(setInitialUrl('https://tarvel.example/u/signin'));
  act(() => resetTo('Home'));
  await waitFor(() => expect(followedLinks()).toHaveLength(1));
  act(() => push('Product', { partId: 1 }));
  act(() => navigate('Home'));
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(followedLinks()).toHaveLength(1);
});

test('sends the customer’s properties to the analytics services when a screen opens', async () => {
  await signIn(store);
  store.dispatch(getProfileInfoSuccess({ ...sampleProfile, phone: '9876543210', BT: 2 }));
  act(() => resetTo('Home'));
  await waitFor(() => expect(recorder.calls('analytics', 'setUserProperties')).toHaveLength(1));
  expect(recorder.calls('analytics', 'setUserProperties')[0]).toEqual([
    expect.objectContaining({
      Identity: String(sampleProfile.id),
      Email: sampleProfile.email,
      Phone: '+919876543210',
      BT: '2',
      bds: 'yes',
    }),
  ]);
});

test('sends no properties of the customer after a sign-out', async () => {
  await signIn(store);
  store.dispatch(getProfileInfoSuccess(sampleProfile));
  act(() => resetTo('Home'));
  await waitFor(() => expect(recorder.calls('analytics', 'setUserProperties')).toHaveLength(1));
  act(() => push('Product', { partId: 1 }));
  await store.dispatch(logout());
  await act(() => new Promise((resolve) => setTimeout(resolve, PROPERTIES_DELAY_MS + 100)));
  const reports = recorder
    .calls('analytics', 'setUserProperties')
    .map(([properties]) => properties);
  const known = Object.entries(Object.assign({}, ...reports)).filter(([, value]) => value !== null);
  expect(known).toEqual([['client_id', deviceInfo.uniqueId]]);
});
