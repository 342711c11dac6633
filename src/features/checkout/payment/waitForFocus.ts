import type { NavigationState, PartialState } from '@react-navigation/native';
import { getNavigationState, navigationRef } from '@/api/navigationService';
import type { ScreenProps } from '@/navigation/routes';

/** The checkout, which the customer may leave and close while her order is on its way. */
export interface CheckoutScreen {
  isInFront: () => boolean;
  /** Answers with false when she has closed it. */
  waitForFocus: () => Promise<boolean>;
  /** Called while her payment is at the provider's, with how she goes on without its outcome. */
  offerWayOn: (goOn: () => void) => void;
}

const isOpen = (
  key: string,
  state: NavigationState | PartialState<NavigationState> | undefined = getNavigationState(),
): boolean =>
  state?.routes.some((route) => route.key === key || (route.state && isOpen(key, route.state))) ??
  false;

/**
 * Waits until the customer looks at the checkout, at once or when she comes back to it. Answers with
 * false when she has closed it instead.
 */
export const waitForFocus = ({ navigation, route }: ScreenProps<'Checkout'>): Promise<boolean> =>
  new Promise((resolve) => {
    const look = () => {
      const isStillOpen = isOpen(route.key);
      if (isStillOpen && !navigation.isFocused()) return;
      unsubscribe();
      resolve(isStillOpen);
    };
    const unsubscribe = navigationRef.addListener('state', look);
    look();
  });
