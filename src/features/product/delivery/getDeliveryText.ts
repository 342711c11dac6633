import type { SellerOffer } from '@/api/records/parts';
import { getDeliveryDaysText } from './getDeliveryDaysText';

/** Says when an offer is delivered or, without a PIN, when it is dispatched. */
export function getDeliveryText(offer: SellerOffer, pin?: number): string {
  const days = getDeliveryDaysText(offer, pin);
  if (offer.deliveryPrice) return `${pin ? 'Delivery' : 'Dispatch'} within ${days}`;
  return `Free Delivery (${pin ? '' : 'dispatch '}within ${days})`;
}
