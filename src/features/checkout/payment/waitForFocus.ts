import type { NavigationState, PartialState } from '@react-navigation/native';
import { getNavigationState, navigationRef } from '@/api/navigationService';
import type { ScreenProps } from '@/navigation/routes';

/** The checkout screen, which the customer may leave or close while an order is being placed. */
export interface CheckoutScreen {
  isInFront: () => boolean;
  /** Resolves to false if the checkout was closed. */
  waitForFocus: () => Promise<boolean>;
  /** Called while the payment is at the provider. `skipResult` continues without its result. */
  onCanSkipResult: (skipResult: () => void) => void;
}

const isOpen = (
  key: string,
  state: NavigationState | PartialState<NavigationState> | undefined = getNavigationState(),
): boolean =>
  state?.routes.some((route) => route.key === key || (route.state && isOpen(key, route.state))) ??
  false;

/** Resolves to true once the checkout is focused, or to false if it was closed. */
export const waitForFocus = ({ navigation, route }: ScreenProps<'Checkout'>): Promise<boolean> =>
  new Promise((resolve) => {
    const check = () => {
      const isStillOpen = isOpen(route.key);
      if (isStillOpen && !navigation.isFocused()) return;
      unsubscribe();
      resolve(isStillOpen);
    };
    const unsubscribe = navigationRef.addListener('state', check);
    check();
  });
