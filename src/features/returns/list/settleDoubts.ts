import type { SalesReturn } from '@/api/records/returns';
import { SLOW_TIMEOUT_MS } from '@/features/orders/returnsApi';
import { changePreparedReturn } from '../preparedReturns';
import { endDoubt, getReturnsInDoubt, type SentPackage } from '../returnsInDoubt';

/** By so much her phone's clock may be ahead of the marketplace's. */
const CLOCK_DIFFERENCE_MS = 60_000;

/** The marketplace doesn't tell which package a return was made of. */
const isAmong = (returns: SalesReturn[], { items, sentAt }: SentPackage) =>
  items.every((item) =>
    returns.some(
      (returned) =>
        returned.created * 1000 > sentAt - CLOCK_DIFFERENCE_MS &&
        returned.partId === item.partId &&
        returned.forwardShipmentId === item.forwardShipment &&
        returned.reasonCode === item.reasonCode &&
        returned.qty === item.qty,
    ),
  );

/**
 * She is shown her returns. One that was in doubt and is there is prepared no more; one that is still
 * missing when its request can't be under way any more was never made.
 */
export function settleDoubts(customerId: number, returns: SalesReturn[]): void {
  for (const sent of getReturnsInDoubt(customerId)) {
    const isMade = isAmong(returns, sent);
    if (isMade) changePreparedReturn(sent, (stored) => ({ ...stored, items: [] }));
    if (isMade || Date.now() - sent.sentAt > SLOW_TIMEOUT_MS) endDoubt(sent);
  }
}
