/*
 * Checks the detection of a cart opened on top of another checkout, using hand-built navigation
 * states instead of mounted navigators. The states copy the nesting that the function walks
 * through: root stack, drawer, main stack.
 */
import type { NavigationState } from '@react-navigation/native';
import { CHECKOUT_STEPS } from './checkoutSteps';
import { isCartOverCheckout } from './isCartOverCheckout';

const cart = { name: 'Checkout', params: { step: CHECKOUT_STEPS.CART } };
const review = { name: 'Checkout', params: { step: CHECKOUT_STEPS.REVIEW } };

interface TestRoute {
  name: string;
  params?: object;
  state?: NavigationState;
}

/**
 * Focuses the last route, as on a stack whose newest screen is on top.
 */
const navigator = (type: string, routes: TestRoute[]): NavigationState => ({
  type,
  key: type,
  stale: false,
  index: routes.length - 1,
  routeNames: routes.map(({ name }) => name),
  routes: routes.map((route, index) => ({ key: `${type}-${index}`, ...route })),
});

/** The root stack holds the drawer, the drawer the main stack; pop-ups lie above the drawer. */
const createRootState = (screens: TestRoute[], popups: TestRoute[] = []) => {
  const drawer = navigator('drawer', [{ name: 'MainStack', state: navigator('main', screens) }]);
  return navigator('stack', [{ name: 'Main', state: drawer }, ...popups]);
};

// In the first row the main stack has index 2, the cart, and route 1 below it is a Checkout, hence
// true. With the cart alone, index 0 has no route below. A pop-up takes the focus itself and has
// no step, so the answer is false although the cart lies over a checkout.
test.each<[string, NavigationState | undefined, boolean]>([
  ['true for the cart over a checkout', createRootState([{ name: 'Home' }, review, cart]), true],
  ['false for the cart over another screen', createRootState([{ name: 'Home' }, cart]), false],
  ['false for a later step over a checkout', createRootState([cart, review]), false],
  ['false for the cart alone', createRootState([cart]), false],
  [
    'false for a pop-up over the cart',
    createRootState([review, cart], [{ name: 'Contacts' }]),
    false,
  ],
  ['false before the navigators are mounted', undefined, false],
])('is %s', (_case, state, expected) => {
  expect(isCartOverCheckout(state)).toBe(expected);
});
