import type { CheckoutOrder } from '@/api/records/checkout';
import type { SoughtOrder } from '@/store/checkoutReducer';
import type { NewestOrders } from '../newestOrdersApi';

/** How the order that is sent now can be told from those that she has already. */
export function toSoughtOrder(
  { packages, grandTotal }: CheckoutOrder,
  { orders, listedAt }: NewestOrders,
): SoughtOrder {
  const lines = packages.flatMap(({ items }) => items);
  return {
    lines: lines.map(({ id, quantity }) => ({ id, quantity })),
    partIds: lines.map(({ part }) => part.id),
    total: grandTotal,
    formerIds: orders.map(({ id }) => id),
    sentAt: listedAt,
  };
}
