/*
 * Derives returns from orders that already exist: it collects the units being sent back, skips
 * orders without any, and builds one return per remaining order. Status, reason and delivery mode
 * follow from the units' states or the return's position, so equal orders give an equal mix. It
 * also writes to the orders it is given, and the result is sorted oldest first.
 */
import type { Customers } from '../customers/Customers';
import { COURIER_FEE } from '../customers/documents';
import { toOrderAddress } from '../customers/orderRecords';
import type { Order } from '../customers/orders';
import { RETURN_REASONS, type Return } from '../customers/returns';

/** The statuses of returns whose parts have not arrived yet. */
const STATUSES = ['New', 'Pending', 'Accepted'] as const;

const pick = <Value>(values: readonly [Value, ...Value[]], index: number) =>
  values[index % values.length] ?? values[0];

/** One return for each order with units that are being returned or have been returned. */
export function createReturns(customers: Customers, orders: Order[]): Return[] {
  const returned = orders.flatMap((order) => {
    const units = order.packages
      .flatMap(({ lines }) => lines)
      .flatMap((line) => line.units)
      .filter(({ state }) => state === 'in_return' || state === 'returned');
    return units.length > 0 ? { order, units } : [];
  });
  return returned
    .map(({ order, units }, index): Return => {
      // Orders without matching units were dropped above, so `every` never passes on an empty
      // list. One unit still in return keeps the whole return open, without approved and rejected
      // counts.
      const isComplete = units.every(({ state }) => state === 'returned');
      // Positions 2, 5, 8 and so on. `pick` wraps around the three statuses in the same rhythm, so
      // an open self-shipped return is always 'Accepted'.
      const isSelfShipped = index % 3 === 2;
      // In seconds, hence the factor 1000 below. Without a dated return box it is 0, which sorts
      // first.
      const start = order.boxes.find(({ isReturn }) => isReturn)?.history[0]?.date ?? 0;
      // These are the order's own unit objects, not copies, so the order shows the quantity as
      // returning too.
      units.forEach((entry) => (entry.returning = entry.quantity));
      return {
        id: customers.newId(),
        packageId: `seed-${order.id}`,
        createdAt: start * 1000,
        status: isComplete ? 'Complete' : pick(STATUSES, index),
        reason: pick(RETURN_REASONS, index),
        deliveryMode: isSelfShipped ? 'CUSTOMER_SELF_SHIP' : 'TARVEL_PICKUP',
        shippingFee: isSelfShipped ? 0 : COURIER_FEE,
        pickupAddress: toOrderAddress(order.shipping),
        items: units.map(({ id, quantity, rejected = 0 }) => ({
          id: customers.newId(),
          salesItemId: id,
          quantity,
          photos: [],
          ...(isComplete && { approved: quantity - rejected, rejected }),
        })),
      };
    })
    .toSorted((a, b) => a.createdAt - b.createdAt);
}
