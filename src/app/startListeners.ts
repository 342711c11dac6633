import { logShownAlerts } from '@/analytics/logShownAlerts';
import { signOutWhenExpired } from '@/features/account/logout';
import { lookForLostOrder } from '@/features/checkout/lookForLostOrder';
import { loadInboxWithProfile } from '@/features/support/inboxThunks';
import { tellOfUnfinishedOrders } from '@/store/checkoutMessages';

/** All that the app does by itself whenever an action comes by, whoever has sent it. */
export function startListeners(): void {
  logShownAlerts();
  signOutWhenExpired();
  loadInboxWithProfile();
  tellOfUnfinishedOrders();
  lookForLostOrder();
}
