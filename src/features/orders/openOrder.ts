/*
 * Logs the analytics event without waiting for it, then navigates to the order's page by id.
 */
import { EVENT_MY_ORDERS_PAGE } from '@/analytics/events';
import { FirebaseService } from '@/analytics/FirebaseService';
import { navigate } from '@/api/navigationService';

/** Opens an order from a list. */
export function openOrder(orderId: number | string): void {
  void FirebaseService.logEvent(EVENT_MY_ORDERS_PAGE);
  navigate('OrderInfo', { orderId });
}
