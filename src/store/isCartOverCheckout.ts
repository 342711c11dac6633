import { findFocusedRoute, type NavigationState } from '@react-navigation/native';
import { CHECKOUT_STEPS } from './checkoutSteps';

/**
 * Whether the cart is open on top of another checkout. Pricing the cart must then keep the listed
 * changes, which the checkout beneath still has to show.
 */
export function isCartOverCheckout(rootState: NavigationState | undefined): boolean {
  if (!rootState) return false;

  const params = findFocusedRoute(rootState)?.params;
  if (!params || !('step' in params) || params.step !== CHECKOUT_STEPS.CART) return false;

  const drawer = rootState.routes[0]?.state;
  const mainStack = drawer?.routes[0]?.state;
  if (!mainStack) return false;
  const focusedIndex = mainStack.index ?? mainStack.routes.length - 1;
  return mainStack.routes[focusedIndex - 1]?.name === 'Checkout';
}
