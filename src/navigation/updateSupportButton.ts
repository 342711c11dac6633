/*
 * Derives the support button's visibility from the route in front and puts it into the store.
 */
import { getMainRoute, navigationRef } from '@/api/navigationService';
import type { AppThunk } from '@/store/AppThunk';
import { CHECKOUT_STEPS } from '@/store/checkoutSteps';
import { setSupportButtonVisibility } from '@/store/coreSlice';

const ROUTES_WITHOUT_SUPPORT_BUTTON: readonly string[] = [
  'Browser',
  'SupportBrowser',
  'Contacts',
  'CatalogFilters',
  'Static',
  'LocationPicker',
  'LocationAutocomplete',
  'ProductGallery',
];

function getFrontRoute() {
  const root = navigationRef.getRootState();
  // Index 0 is falsy, like a missing state, so `getMainRoute` answers for both. A higher index
  // means that another root route lies in front.
  return root?.index ? root.routes[root.index] : getMainRoute();
}

/** Hides the floating support button on screens that need the space or offer support themselves. */
export const updateSupportButton = (): AppThunk => (dispatch) => {
  const route = getFrontRoute();
  if (!route) return;
  const { name, params } = route;
  // A checkout without a `step` counts as under way; only the cart step keeps the button.
  const isCheckoutUnderWay =
    name === 'Checkout' && !(params && 'step' in params && params.step === CHECKOUT_STEPS.CART);
  const isHidden = ROUTES_WITHOUT_SUPPORT_BUTTON.includes(name) || isCheckoutUnderWay;
  dispatch(setSupportButtonVisibility(!isHidden));
};
