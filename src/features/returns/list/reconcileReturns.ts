import type { SalesReturn } from '@/api/records/returns';
import { changePreparedReturn } from '../preparedReturns';
import {
  resolveUnconfirmed,
  getUnconfirmedReturns,
  isResolved,
  type SentPackage,
} from '../unconfirmedReturns';

/** How far the phone's clock may be ahead of the shop's. */
const CLOCK_DIFFERENCE_MS = 5_000;

// Compare as strings: an id may be a number or a string.
const toText = (items: unknown[][]) =>
  items
    .map((facts) => facts.join())
    .sort()
    .join(' ');
const describePackage = ({ items }: SentPackage) =>
  toText(items.map((item) => [item.partId, item.forwardShipment, item.reasonCode, item.qty]));
const describeReturn = (items: SalesReturn[]) =>
  toText(items.map((item) => [item.partId, item.forwardShipmentId, item.reasonCode, item.qty]));

/**
 * A package whose response was lost may already be a return: drop it if the loaded returns contain a match.
 * Returns don't carry the package's id, so if there are fewer matches than identical packages, keep them all.
 * Sending them again is safe: the id makes it idempotent.
 */
export function reconcileReturns(customerId: number, returns: SalesReturn[]): void {
  for (const sent of getUnconfirmedReturns(customerId)) {
    const content = describePackage(sent);
    const newReturns = returns.filter(
      ({ created, returnId }) =>
        created * 1000 > sent.firstSentAt - CLOCK_DIFFERENCE_MS &&
        !isResolved(customerId, returnId),
    );
    const matchingIds = [...new Set(newReturns.map(({ returnId }) => returnId))].filter(
      (id) => describeReturn(newReturns.filter(({ returnId }) => returnId === id)) === content,
    );
    const identical = getUnconfirmedReturns(customerId).filter(
      (other) => describePackage(other) === content,
    );
    if (matchingIds.length < identical.length) continue;
    changePreparedReturn(sent, (stored) => ({ ...stored, items: [] }));
    resolveUnconfirmed(sent, matchingIds.at(-1));
  }
}
