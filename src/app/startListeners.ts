/*
 * Gathers the registrations of features that react to store actions. None of them takes a store,
 * so this can run before one exists.
 */
import { logShownAlerts } from '@/analytics/logShownAlerts';
import { signOutWhenExpired } from '@/features/account/logout';
import { watchLostOrders } from '@/features/checkout/lostOrder';
import { loadInboxWithProfile } from '@/features/support/inboxThunks';

/** Registers everything that runs automatically after certain actions. */
export function startListeners(): void {
  logShownAlerts();
  signOutWhenExpired();
  loadInboxWithProfile();
  watchLostOrders();
}
