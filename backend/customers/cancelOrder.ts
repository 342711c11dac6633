/*
 * Withdraws a whole order or one item of it. The whole order is cancelled at once, but only while
 * it is unpaid and 'New'. For an item, the units not yet dispatched are merely marked
 * 'cancel_requested', so their cancellation is still open afterwards.
 */
import type { SalesItemState } from '../../src/api/records/orders';
import { HttpError } from '../HttpError';
import type { Customer } from './Customer';
import { isPaid, type Order } from './orders';

/** The states before dispatch, in which the customer can still ask to cancel. */
const CANCELLABLE: SalesItemState[] = [
  'new',
  'in_work',
  'looking_for_supplier',
  'packed',
  'preparing_to_dispatch',
];

export function cancelOrder(order: Order): void {
  if (isPaid(order) || order.status !== 'New') {
    throw new HttpError(409, 'CannotBeCancelled', 'This order is being worked on already');
  }
  order.status = 'Cancelled';
  for (const { units } of order.packages.flatMap(({ lines }) => lines)) {
    units.forEach((entry) => (entry.state = 'cancelled'));
  }
}

export function findLine({ orders }: Customer, id: number) {
  const lines = orders.flatMap(({ packages }) => packages.flatMap((parcel) => parcel.lines));
  const found = lines.find((line) => line.id === id);
  if (!found) throw new HttpError(404, 'NotFound', 'There is no such item');
  return found;
}

export function cancelItem(customer: Customer, id: number): void {
  // The units of one line can be in different states. If some are packed and others delivered, the
  // request succeeds and changes only the packed ones.
  const open = findLine(customer, id).units.filter(({ state }) => CANCELLABLE.includes(state));
  if (open.length === 0) {
    throw new HttpError(409, 'CannotBeCancelled', 'This item is on its way already');
  }
  open.forEach((entry) => (entry.state = 'cancel_requested'));
}
