import type { SellerOffer } from '@/api/records/parts';
import { getDeliveryDaysText } from './getDeliveryDaysText';

/** When an offer arrives. Without a PIN it is only known when it is sent. */
export function getDeliveryText(offer: SellerOffer, pin?: number): string {
  const days = getDeliveryDaysText(offer, pin);
  if (offer.deliveryPrice) return `${pin ? 'Delivery' : 'Dispatch'} within ${days}`;
  return `Free Delivery (${pin ? '' : 'dispatch '}within ${days})`;
}
