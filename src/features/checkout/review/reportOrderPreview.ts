/*
 * Turns cart lines into analytics events, one per line, by joining the line's own values with the
 * customer's tier from the store. The review step dispatches it before each request for a
 * proposal, so a line can be reported again after a refetch.
 */
import { CleverTapService } from '@/analytics/CleverTapService';
import { toRupees } from '@/analytics/toRupees';
import type { CartOffer } from '@/api/records/cart';
import type { AppThunk } from '@/store/AppThunk';

/** Reports each line of the reviewed order to analytics, with all values as strings. */
export const reportOrderPreview =
  (lines: CartOffer[]): AppThunk =>
  (_dispatch, getState) => {
    const { user } = getState();
    for (const line of lines) {
      const { part, price, quantity } = line;
      const facts = {
        brandName: part.brandName,
        id: part.id,
        sku: part.number,
        name: part.name,
        product_group_name: part.className,
        customer_business_tier: user.profile?.BT,
        offer_business_tier: line.priceTier,
        price: toRupees(price),
        delivery: toRupees(line.deliveryPrice),
        serviceCharge: toRupees(line.serviceChargePrice),
        qty: quantity,
        total_price: toRupees(price * quantity),
      };
      // A missing value, such as the tier without a profile, becomes an empty text and not
      // "undefined". A 0 stays "0".
      const texts = Object.entries(facts).map(([name, value]) => [name, String(value ?? '')]);
      CleverTapService.recordEvent('Order Preview', Object.fromEntries(texts));
    }
  };
