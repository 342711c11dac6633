import {
  clearRoutesFromHistory,
  closePopups,
  getMainRoute,
  getNavigationState,
  resetTo,
} from '@/api/navigationService';
import type { RouteName } from '@/navigation/routes';

/** She is led home from them: what they show belongs to her. */
const CUSTOMER_ROUTES: readonly string[] = [
  'BalanceHistoryPage',
  'BillingAddressEdit',
  'ShippingAddressEdit',
  'LocationPicker',
  'LocationAutocomplete',
  'BillingAddresses',
  'Garage',
  'Orders',
  'OrderInfo',
  'PreparedReturns',
  'Profile',
  'EditProfile',
  'DocumentsPage',
  'ShippingAddresses',
  'SuccessOrder',
  'Browser',
  'Wishlists',
  'WishlistSingle',
] satisfies RouteName[];

/** Leaves the pages that show what is a customer's, so that no way back leads to them. */
export function leaveCustomerPages(): void {
  const inFront = getNavigationState()?.routes ?? [];
  if (inFront.some(({ name }) => CUSTOMER_ROUTES.includes(name))) closePopups();
  // They show her messages and tickets. The page beneath may be hers, too.
  clearRoutesFromHistory(['Notifications', 'SupportBrowser']);
  if (CUSTOMER_ROUTES.includes(getMainRoute()?.name ?? '')) resetTo('Home');
  // Guests have these as well, so they would stay. All others go with the sign-in.
  else clearRoutesFromHistory(['Browser', 'WishlistSingle']);
}
