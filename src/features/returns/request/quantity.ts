import type { ReturnCandidate } from '../ReturnsPackage';

type Packed = Pick<ReturnCandidate, 'canReturnQty' | 'packQty'>;

/** What is sold in packs can be returned in part only as long as whole packs are left. */
export const isMustReturnedFull = ({ canReturnQty, packQty }: Packed): boolean =>
  packQty > 1 && (canReturnQty % packQty !== 0 || canReturnQty === packQty);

/** The quantity to begin with. Undefined where she has to say it. */
export function getFirstQuantity(item: Packed): number | undefined {
  if (item.canReturnQty === 1) return 1;
  if (item.packQty > 1) return isMustReturnedFull(item) ? item.canReturnQty : item.packQty;
  return undefined;
}
