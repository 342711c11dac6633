import type { Paise } from '@/api/records/parts';
import type { ReturnDeliveryOptions } from '@/api/records/returns';
import { ReturnDeliveryMode } from '@/features/orders/ReturnDeliveryMode';
import type { ReturnsPackage } from '../ReturnsPackage';

interface Refund {
  total: Paise;
  /** The price of the return delivery. Undefined until the courier's price is loaded. */
  fee?: Paise;
  /** The total without the fee. */
  rest?: Paise;
}

export function getRefund(
  { items, deliveryMode }: Pick<ReturnsPackage, 'items' | 'deliveryMode'>,
  options?: ReturnDeliveryOptions,
): Refund {
  const total = items.reduce((sum, { qty, price }) => sum + qty * price, 0);
  const isSelfShipped = deliveryMode === ReturnDeliveryMode.CUSTOMER_SELF_SHIP;
  const fee = isSelfShipped ? 0 : options?.TARVEL_PICKUP?.deliveryPrice;
  return { total, fee, rest: fee === undefined ? undefined : Math.max(total - fee, 0) };
}
