import type { SellerOffer } from '@/api/records/parts';

/**
 * How long an offer takes, as "3 days"; without a PIN only until it is sent. Empty when it takes none.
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
