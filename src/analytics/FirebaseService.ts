/*
 * Reports events to Firebase Analytics with parameters drawn from parts, cart lines and orders.
 * Some entries are the platform's functions taken over as they are; the others build their
 * parameters first. As createSafeService wraps them all, an error while building is caught just
 * like one from the SDK, and callers get a promise without a result.
 */
import type { CartOffer } from '@/api/records/cart';
import type { CreatedOrder } from '@/api/records/checkout';
import type { PartInfo, SellerOffer } from '@/api/records/parts';
import { CURRENT_CURRENCY } from '@/config/constants';
import { devConsoleLog } from '@/config/devConsoleLog';
import { analytics, type EventParameters } from '@/platform/analytics';
import { isRecord } from '@/platform/isRecord';
import { createSafeService } from './createSafeService';
import { toRupees } from './toRupees';

/**
 * Adding and removing share these parameters, so the two events match field by field. Price and
 * value are both the price of one piece: a line of 3 at 999 gives 9.99 twice.
 */
function getCartLineParams({ part, price, quantity }: CartOffer) {
  const rupees = toRupees(price);
  return {
    item_id: String(part.id),
    item_name: part.name,
    item_category: String(part.classId),
    quantity,
    price: rupees,
    value: rupees,
    currency: CURRENT_CURRENCY,
  };
}

/** Firebase Analytics. The names of events and parameters are those that its reports know. */
export const FirebaseService = createSafeService({
  setAnalyticsCollectionEnabled: analytics.setCollectionEnabled,
  /** Parameters that aren't a record are left out. */
  logEvent: (name: string, params?: unknown) =>
    isRecord(params) ? analytics.logEvent(name, params) : analytics.logEvent(name),
  setCurrentScreen: (screenName: string) =>
    analytics.logEvent('screen_view', { screen_name: screenName }),

  /** Null removes the id. */
  setUserId: analytics.setUserId,
  setUserProperty: analytics.setUserProperty,
  setUserProperties: analytics.setUserProperties,
  login: (method: string) => analytics.logEvent('login', { method }),
  signUp: (method: string) => analytics.logEvent('sign_up', { method }),

  viewProduct(part: PartInfo, offer?: SellerOffer) {
    // Without an offer the price is 0, and the event is still sent.
    const price = toRupees(offer?.price);
    // The promise has to be returned: the wrapper can't see a rejection that isn't handed back to
    // it.
    return analytics.logEvent('view_item', {
      item_name: part.name,
      item_id: part.id,
      item_category: part.family?.name,
      item_brand: part.brand?.name,
      price,
      value: price,
      currency: CURRENT_CURRENCY,
    });
  },
  addToCart(offer: CartOffer) {
    const params = getCartLineParams(offer);
    devConsoleLog('FirebaseService addToCart params', params);
    return analytics.logEvent('add_to_cart', params);
  },
  removeFromCart: (offer: CartOffer) =>
    analytics.logEvent('remove_from_cart', getCartLineParams(offer)),

  /** The value is in rupees. */
  beginCheckout: (value: number, transactionId?: string) =>
    analytics.logEvent('begin_checkout', {
      value,
      currency: CURRENT_CURRENCY,
      ...(transactionId && { transaction_id: transactionId }),
    }),
  // The caller's parameters are spread last, so { currency: 'USD' } replaces the default currency.
  addPaymentInfo: (params: EventParameters) =>
    analytics.logEvent('add_payment_info', { currency: CURRENT_CURRENCY, ...params }),
  // Total and delivery are both converted to rupees. The transaction is named by the order's
  // number, as text.
  logPurchase: (order: CreatedOrder) =>
    analytics.logEvent('purchase', {
      currency: CURRENT_CURRENCY,
      value: toRupees(order.grandTotal),
      shipping: toRupees(order.deliveryTotal),
      transaction_id: String(order.number),
    }),
});

/**
 * This can be called without the service object, since the wrapper is an arrow function that
 * doesn't use "this". It keeps the error handling.
 */
export const logEventFn = FirebaseService.logEvent;
