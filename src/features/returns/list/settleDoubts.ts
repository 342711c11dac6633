import type { SalesReturn } from '@/api/records/returns';
import { changePreparedReturn } from '../preparedReturns';
import { endDoubt, getReturnsInDoubt, isSettled, type SentPackage } from '../returnsInDoubt';
import type { ReturnsPackageItem } from '../ReturnsPackage';

/** By so much her phone's clock may be ahead of the marketplace's. */
const CLOCK_DIFFERENCE_MS = 5_000;

// As text: an id may come as one.
const describeItem = (item: ReturnsPackageItem) =>
  [item.partId, item.forwardShipment, item.reasonCode, item.qty].join();
const describePart = (returned: SalesReturn) =>
  [returned.partId, returned.forwardShipmentId, returned.reasonCode, returned.qty].join();

const isMadeOf = (returned: SalesReturn[], { items, firstSentAt }: SentPackage) => {
  const parts = returned
    .filter(({ created }) => created * 1000 > firstSentAt - CLOCK_DIFFERENCE_MS)
    .map(describePart);
  return items.every((item) => parts.includes(describeItem(item)));
};

/**
 * She is shown some of her returns: a package in doubt that is among them is prepared no more. The
 * marketplace doesn't tell which package a return was made of. One that isn't recognised is only sent
 * again, under its own id.
 */
export function settleDoubts(customerId: number, returns: SalesReturn[]): void {
  const partsOf = (id: number) => returns.filter(({ returnId }) => returnId === id);
  for (const sent of getReturnsInDoubt(customerId)) {
    const made = returns.find(
      ({ returnId }) => !isSettled(returnId) && isMadeOf(partsOf(returnId), sent),
    );
    if (!made) continue;
    changePreparedReturn(sent, (stored) => ({ ...stored, items: [] }));
    endDoubt(sent, made.returnId);
  }
}
