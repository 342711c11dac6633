import type { ReturnCandidate } from '../ReturnsPackage';

type Packed = Pick<ReturnCandidate, 'canReturnQty' | 'packQty'>;

/**
 * Whether all units have to be returned: for a part that is sold in packs, if there is only one pack, or if
 * the units aren't whole packs.
 */
export const isMustReturnedFull = ({ canReturnQty, packQty }: Packed): boolean =>
  packQty > 1 && (canReturnQty % packQty !== 0 || canReturnQty === packQty);

/** The initial quantity. Undefined if the customer has to enter it. */
export function getFirstQuantity(item: Packed): number | undefined {
  if (item.canReturnQty === 1) return 1;
  if (item.packQty > 1) return isMustReturnedFull(item) ? item.canReturnQty : item.packQty;
  return undefined;
}
