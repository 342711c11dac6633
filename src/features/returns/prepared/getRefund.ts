import type { Paise } from '@/api/records/parts';
import type { ReturnDeliveryOptions } from '@/api/records/returns';
import { ReturnDeliveryMode } from '@/features/orders/ReturnDeliveryMode';
import type { ReturnsPackage } from '../ReturnsPackage';

interface Refund {
  total: Paise;
  /** What the way back costs. Unknown until the marketplace has named the courier's price. */
  fee?: Paise;
  /** What she gets of the total. */
  rest?: Paise;
}

export function getRefund(
  { items, deliveryMode }: Pick<ReturnsPackage, 'items' | 'deliveryMode'>,
  options?: ReturnDeliveryOptions,
): Refund {
  const total = items.reduce((sum, { qty, price }) => sum + qty * price, 0);
  const isSentByHer = deliveryMode === ReturnDeliveryMode.CUSTOMER_SELF_SHIP;
  const fee = isSentByHer ? 0 : options?.TARVEL_PICKUP?.deliveryPrice;
  return { total, fee, rest: fee === undefined ? undefined : Math.max(total - fee, 0) };
}
