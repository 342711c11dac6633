import type { CheckoutOrder } from '@/api/records/checkout';
import type { SoughtOrder } from '@/store/checkoutReducer';

/** How the order that is sent now can be told from those that she has already. */
export function toSoughtOrder(
  { packages, grandTotal }: CheckoutOrder,
  { formerIds, sentAt }: Pick<SoughtOrder, 'formerIds' | 'sentAt'>,
): SoughtOrder {
  const lines = packages.flatMap(({ items }) => items);
  return {
    lines: lines.map(({ id, quantity }) => ({ id, quantity })),
    partIds: lines.map(({ part }) => part.id),
    total: grandTotal,
    formerIds,
    sentAt,
  };
}
