import type { SalesReturn } from '@/api/records/returns';
import { changePreparedReturn } from '../preparedReturns';
import {
  resolveUnconfirmed,
  getUnconfirmedReturns,
  isResolved,
  type SentPackage,
} from '../unconfirmedReturns';

/** By so much her phone's clock may be ahead of the marketplace's. */
const CLOCK_DIFFERENCE_MS = 5_000;

// As text: an id may come as one.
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
 * She is shown some of her returns, the newest first: a package in doubt that is among them is prepared no
 * more. The marketplace doesn't tell which package a return was made of. So where there are fewer returns
 * than equal packages, all of these stay: they are only sent again, under their own ids.
 */
export function reconcileReturns(customerId: number, returns: SalesReturn[]): void {
  for (const sent of getUnconfirmedReturns(customerId)) {
    const content = describePackage(sent);
    const since = returns.filter(
      ({ created, returnId }) =>
        created * 1000 > sent.firstSentAt - CLOCK_DIFFERENCE_MS &&
        !isResolved(customerId, returnId),
    );
    const made = [...new Set(since.map(({ returnId }) => returnId))].filter(
      (id) => describeReturn(since.filter(({ returnId }) => returnId === id)) === content,
    );
    const equal = getUnconfirmedReturns(customerId).filter(
      (other) => describePackage(other) === content,
    );
    if (made.length < equal.length) continue;
    changePreparedReturn(sent, (stored) => ({ ...stored, items: [] }));
    resolveUnconfirmed(sent, made.at(-1));
  }
}
