import type { SellerOffer } from '@/api/records/parts';

/**
 * The delivery time of an offer, such as "3 days". Without a PIN, the time until dispatch. Empty for 0 days.
 */
export function getDeliveryDaysText(
  offer: Pick<SellerOffer, 'deliveryLogisticDays' | 'deliveryDispatchDays'> | null | undefined,
  pin?: unknown,
): string | undefined {
  if (!offer) return undefined;
  const days = offer.deliveryDispatchDays + (pin ? offer.deliveryLogisticDays : 0);
  if (!days) return '';
  return `${days} ${days > 1 ? 'days' : 'day'}`;
}
