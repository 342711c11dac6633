import type { CartOffer } from '@/api/records/cart';
import type { CreatedOrder } from '@/api/records/checkout';
import type { CustomerProfile } from '@/api/records/customer';
import type { PartInfo, SellerOffer } from '@/api/records/parts';
import { devConsoleLog } from '@/config/devConsoleLog';
import { cleverTap, type CleverTapProperties } from '@/platform/cleverTap';
import { getCartParams, getCustomerTier, getProductParams } from './cleverTapProperties';
import { createSafeService } from './createSafeService';
import { toRupees } from './toRupees';

const isEmpty = (value: unknown) => value === null || value === undefined || value === '';

/** The model line in a car's link, as "nexon-2/" in ".../vehicles/tata-5/nexon-2/xz-3/". */
function getCarIdLink(carLink: unknown): string | undefined {
  const modelLine = typeof carLink === 'string' ? carLink.split('/').at(-3) : '';
  return modelLine ? `${modelLine}/` : undefined;
}

const toUnixSeconds = (date: Date) => Math.floor(date.getTime() / 1000) || 0;

const reports = createSafeService({
  recordEvent: cleverTap.recordEvent,

  viewProduct(
    part: PartInfo,
    offer?: SellerOffer,
    profile?: CustomerProfile | null,
    pin?: number | string | null,
  ): void {
    cleverTap.recordEvent('Product viewed', getProductParams(part, offer, profile, pin));
  },
  add2cart(offer: CartOffer, profile?: CustomerProfile | null, pin?: number | string | null): void {
    const params = getCartParams(offer, profile, pin);
    devConsoleLog('add2cart', params);
    cleverTap.recordEvent('add2cart', params);
  },
  placeOrder(order: CreatedOrder, paymentMode: string, profile?: CustomerProfile | null): void {
    cleverTap.recordEvent('Order Place', {
      Amount: toRupees(order.grandTotal),
      Shipping: toRupees(order.deliveryTotal),
      'Payment mode': paymentMode,
      'Order ID': String(order.number),
      customer_business_tier: getCustomerTier(profile),
      service_charge: toRupees(order.serviceChargeTotal),
    });
  },
  viewModification(modification: CleverTapProperties): void {
    cleverTap.setProfile(modification);
    cleverTap.recordEvent('Modification Page', modification);
  },

  subscribeVisiblePN: () => cleverTap.recordEvent('subscribe', { source: 'pn_visible' }),
  subscribeNumberPlate: () => cleverTap.recordEvent('subscribe', { source: 'number_plate' }),
  subscribePNSearch: () => cleverTap.recordEvent('subscribe', { source: 'pn_search' }),

  /**
   * Adds the times of the request and of the response, by the phone's clock: a wrong clock is the usual
   * cause of a 401.
   */
  set401Error(facts: CleverTapProperties): void {
    const now = new Date();
    cleverTap.recordEvent('401 error', {
      ...facts,
      timestamp: facts['X-Date'] ? toUnixSeconds(new Date(String(facts['X-Date']))) : 0,
      timestampResponse: toUnixSeconds(now),
      'X-Date-Response': now.toISOString(),
    });
  },

  /** Leaves out empty values, which would overwrite the known ones. */
  setUserProperties(properties: CleverTapProperties): void {
    const all = { ...properties, car_id_link: getCarIdLink(properties.car_link) };
    const known = Object.entries(all).filter(([, value]) => !isEmpty(value));
    if (known.length > 0) cleverTap.setProfile(Object.fromEntries(known));
  },
});

/** Events and the customer's profile in the engagement service. */
export const CleverTapService = { ...reports, formatPrice: toRupees };
