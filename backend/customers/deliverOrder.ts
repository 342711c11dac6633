/*
 * Writes the result of a delivery straight into the order: its boxes start out with 'Delivered' as
 * their only history entry. Setting `boxId` on the units is what lets `contentsOf` find the
 * contents of a box later.
 */
import type { World } from '../world';
import type { Order } from './orders';

/** Marks a whole order as delivered, with a box for each package. */
export function deliverOrder({ customers, clock }: World, order: Order): void {
  const date = Math.floor(clock.now() / 1000);
  for (const { lines } of order.packages) {
    const id = customers.newId();
    // The first line's seller stands for the whole package.
    const { sellerId = 0, sellerName = '' } = lines[0]?.offer ?? {};
    order.boxes.push({
      id,
      number: `BX${id}`,
      isReturn: false,
      status: 'Delivered',
      invoice: { id: customers.newId(), number: `INV-${id}` },
      history: [{ to: 'Delivered', date }],
      seller: { id: sellerId, name: sellerName },
    });
    for (const units of lines.flatMap((line) => line.units)) {
      units.state = 'delivered';
      units.boxId = id;
    }
  }
  order.status = 'Completed';
}
