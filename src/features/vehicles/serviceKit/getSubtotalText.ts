/*
 * Adds up one price per offer; an offer without a price adds 0 but still counts as an item.
 */
import type { ServiceKitOffer } from '@/api/records/parts';
import { formatMoney } from '@/ui/formatMoney';

export function getSubtotalText(offers: ServiceKitOffer[]): string {
  const sum = offers.reduce((total, { price }) => total + (price ?? 0), 0);
  const count = `${offers.length} item${offers.length > 1 ? 's' : ''}`;
  return `SUBTOTAL (${count}): ${formatMoney(sum, { paise: true, default: '0' })}`;
}
