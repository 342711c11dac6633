import {
  clearRoutesFromHistory,
  closePopups,
  getMainRoute,
  getNavigationState,
  resetTo,
} from '@/api/navigationService';
import type { RouteName } from '@/navigation/routes';

/** These screens show the customer's data. A sign-out on one of them leads to the home page. */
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

/** Leaves the screens that show a customer's data, and removes them from the history. */
export function leaveCustomerPages(): void {
  const rootRoutes = getNavigationState()?.routes ?? [];
  if (rootRoutes.some(({ name }) => CUSTOMER_ROUTES.includes(name))) closePopups();
  // Remove these two first: the screen beneath them may also be one of `CUSTOMER_ROUTES`.
  clearRoutesFromHistory(['Notifications', 'SupportBrowser']);
  if (CUSTOMER_ROUTES.includes(getMainRoute()?.name ?? '')) resetTo('Home');
  // Guests can open these two as well, so they would stay in the history. The navigator removes the other
  // customer routes by itself.
  else clearRoutesFromHistory(['Browser', 'WishlistSingle']);
}
