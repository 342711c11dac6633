import type { SalesReturn } from '@/api/records/returns';
import { SLOW_TIMEOUT_MS } from '@/features/orders/returnsApi';
import { changePreparedReturn } from '../preparedReturns';
import { endDoubt, getReturnsInDoubt, type SentPackage } from '../returnsInDoubt';

/** By so much her phone's clock may be ahead of the marketplace's. */
const CLOCK_DIFFERENCE_MS = 60_000;

const isSince = ({ firstSentAt }: SentPackage, { created }: SalesReturn) =>
  created * 1000 > firstSentAt - CLOCK_DIFFERENCE_MS;

/** The marketplace doesn't tell which package a return was made of. */
const isAmong = (returns: SalesReturn[], sent: SentPackage) =>
  sent.items.every((item) =>
    returns.some(
      (returned) =>
        isSince(sent, returned) &&
        returned.partId === item.partId &&
        returned.forwardShipmentId === item.forwardShipment &&
        returned.reasonCode === item.reasonCode &&
        returned.qty === item.qty,
    ),
  );

/** She is shown some of her returns: a package in doubt that is among them is prepared no more. */
export function settleMade(customerId: number, returns: SalesReturn[]): void {
  for (const sent of getReturnsInDoubt(customerId)) {
    if (!isAmong(returns, sent)) continue;
    changePreparedReturn(sent, (stored) => ({ ...stored, items: [] }));
    endDoubt(sent);
  }
}

/**
 * She is shown her returns, the newest first. A package that isn't among them was never made into one, if
 * they reach back to when it was sent, and its request can't be under way any more.
 */
export function settleMissing(customerId: number, returns: SalesReturn[], areAll: boolean): void {
  for (const sent of getReturnsInDoubt(customerId)) {
    const reachBack = areAll || returns.some((returned) => !isSince(sent, returned));
    // Her clock may have been set back since.
    const isOver = Math.abs(Date.now() - sent.lastSentAt) > SLOW_TIMEOUT_MS;
    if (reachBack && isOver) endDoubt(sent);
  }
}
