/*
 * Turns parts, cart lines and orders into Facebook app events. Stored amounts pass through
 * toRupees, and product ids are sent as text. Checkout and purchase share one helper that packs
 * their lines into a JSON string. The reports are wrapped by createSafeService, while the price
 * formatter is added after the wrapping and so still returns its result directly.
 */
import type { CartOffer } from '@/api/records/cart';
import type { CreatedOrder } from '@/api/records/checkout';
import type { PartInfo, SellerOffer } from '@/api/records/parts';
import { CURRENT_CURRENCY } from '@/config/constants';
import { devConsoleLog } from '@/config/devConsoleLog';
import { facebook, type FacebookParameters } from '@/platform/facebook';
import type { CartState } from '@/store/cartReducer';
import { createSafeService } from './createSafeService';
import { toRupees } from './toRupees';

const CONTENT_TYPE = 'product';

/**
 * A line with 2 pieces of part 7 gives [{"id":"7","quantity":2}]; no lines give "[]".
 */
const toContentList = (offers: CartOffer[]) =>
  JSON.stringify(offers.map(({ part, quantity }) => ({ id: String(part.id), quantity })));

const reports = createSafeService({
  viewProduct(part: PartInfo, offer?: SellerOffer): void {
    // Without an offer the value is 0. A part without a family gets the text "null" as its
    // category.
    facebook.logEvent('fb_mobile_content_view', toRupees(offer?.price), {
      fb_content_type: CONTENT_TYPE,
      fb_content_id: String(part.id),
      fb_currency: CURRENT_CURRENCY,
      content_category: String(part.family?.id ?? null),
    });
  },
  viewModification: (modification: FacebookParameters) =>
    facebook.logEvent('modification_view', null, modification),

  // The quantity is left out on purpose of the value: 3 pieces at 999 are reported as 9.99, the
  // price of one.
  logAddToCartEvent({ part, price }: CartOffer): void {
    const params = {
      fb_currency: CURRENT_CURRENCY,
      fb_content_type: CONTENT_TYPE,
      fb_content_id: String(part.id),
      content_category: String(part.classId),
    };
    facebook.logEvent('fb_mobile_add_to_cart', toRupees(price), params);
    devConsoleLog('logAddToCartEvent params', params);
  },
  // The amount comes from subTotal, while total is the number of items: 900 and 3 give a value of
  // 9 and fb_num_items 3.
  logInitiateCheckoutEvent(cart: Pick<CartState, 'offers' | 'subTotal' | 'total'>): void {
    facebook.logEvent('fb_mobile_initiated_checkout', toRupees(cart.subTotal), {
      fb_currency: CURRENT_CURRENCY,
      fb_content_type: CONTENT_TYPE,
      fb_content: toContentList(cart.offers),
      fb_payment_info_available: 1,
      fb_num_items: cart.total,
    });
  },
  // The lines of all packages are joined in package order. A part that is in two packages stays
  // two entries.
  logPurchase({ grandTotal, packages }: CreatedOrder): void {
    facebook.logPurchase(toRupees(grandTotal), CURRENT_CURRENCY, {
      fb_content_type: CONTENT_TYPE,
      fb_content: toContentList(packages.flatMap(({ items }) => items)),
    });
  },

  signUp: (method: string) =>
    facebook.logEvent('fb_mobile_complete_registration', null, {
      fb_registration_method: method,
      fb_currency: CURRENT_CURRENCY,
    }),
  /** Without an id the SDK forgets the customer, the user data included. */
  setUserID(id: string | null): void {
    // An empty string is turned into null, so both mean that there is no customer.
    facebook.setUserId(id || null);
    if (!id) facebook.clearUserData();
  },
  updateUserProperties: facebook.setUserData,
});

/** Facebook's app events. The names of events and parameters are Facebook's own. */
export const FacebookService = { ...reports, formatPrice: toRupees };
