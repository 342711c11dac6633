import { logShownAlerts } from '@/analytics/logShownAlerts';
import { signOutWhenExpired } from '@/features/account/logout';
import { watchLostOrders } from '@/features/checkout/lostOrder';
import { loadInboxWithProfile } from '@/features/support/inboxThunks';

/** All that the app does by itself whenever an action comes by, whoever has sent it. */
export function startListeners(): void {
  logShownAlerts();
  signOutWhenExpired();
  loadInboxWithProfile();
  watchLostOrders();
}
