/*
 * Checks which screens remain open after a sign-out. Each test opens screens in a rendered
 * navigator as a signed-in customer, signs out and compares the history. The store is shared, and
 * signing in before each test restores the customer.
 */
import { act } from '@testing-library/react-native';
import {
  getNavigationState,
  navigate,
  navigationRef,
  push,
  resetTo,
} from '@/api/navigationService';
import type { RouteName } from '@/navigation/routes';
import { createStore } from '@/store/store';
import { renderNavigator } from '../../../../test/renderNavigator';
import { signIn } from '../../../../test/signIn';
import { logout } from '../logout';

const MAIN: RouteName[] = [
  'Home',
  'Authorization',
  'Browser',
  'Checkout',
  'Notifications',
  'Orders',
  'Product',
  'SupportBrowser',
  'WishlistSingle',
];

const store = createStore();
const signOut = () => act(async () => void (await store.dispatch(logout())));
const open = (...names: RouteName[]) =>
  names.forEach((name) => act(() => push<RouteName>(name, undefined)));

/**
 * The main stack lies two navigators below the root. If a level has no state yet, the list is
 * empty.
 */
const history = () => {
  const { routes = [] } = getNavigationState()?.routes[0]?.state?.routes[0]?.state ?? {};
  return routes.map(({ name }) => name);
};

beforeEach(async () => {
  renderNavigator(MAIN, ['Contacts', 'ShippingAddressEdit']);
  await signIn(store);
});

// For example, Orders below Notifications: Notifications is removed first, which uncovers Orders,
// a customer page, so the history is reset to Home.
test.each<[RouteName[], RouteName[]]>([
  [['Product', 'Orders'], []],
  [['Browser'], []],
  [['Browser', 'Product'], ['Product']],
  [['Product', 'SupportBrowser'], ['Product']],
  [['Product', 'Notifications'], ['Product']],
  [['Orders', 'Notifications'], []],
  [['WishlistSingle', 'Product'], ['Product']],
  [['Browser', 'Notifications', 'WishlistSingle', 'Checkout'], ['Checkout']],
])('after the sign-out on %j there is %j above the home page', async (opened, left) => {
  open(...opened);
  await signOut();
  expect(history()).toEqual(['Home', ...left]);
});

test('a guest whose sign-in fails keeps the screens that are open', async () => {
  // Ends the session from `beforeEach`. The second sign-out then finds no token, so even
  // WishlistSingle stays.
  await signOut();
  open('WishlistSingle', 'Authorization');
  await signOut();
  expect(history()).toEqual(['Home', 'WishlistSingle', 'Authorization']);
});

test('a customer’s pop-up screen is closed above a page that stays', async () => {
  act(() => resetTo('Checkout'));
  act(() => navigate('ShippingAddressEdit'));
  act(() => navigate('Contacts'));
  await signOut();
  expect(navigationRef.getCurrentRoute()?.name).toBe('Checkout');
});
