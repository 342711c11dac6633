import type { CartOffer } from '@/api/records/cart';

const packOf = ({ part }: CartOffer) => part.packQty || 1;

const isInPacks = (line: CartOffer) =>
  !line.stockQuantity ||
  (line.stockQuantity % packOf(line) === 0 && line.quantity % packOf(line) === 0);

/** How much more the seller can sell, in whole packs. Without a known stock there is no limit. */
function getSpareStock(line: CartOffer): number {
  if (!line.stockQuantity) return Infinity;
  const spare = Math.max(line.stockQuantity - line.quantity, 0);
  return spare - (spare % packOf(line));
}

/**
 * Moves the quantity that a line's seller lacks to the part's other sellers, in the order of
 * `partOffers`. Returns the changed lines, or an empty array if no other seller has stock. What nobody
 * has stays on the line.
 */
export function splitAcrossSellers(
  line: CartOffer,
  lines: CartOffer[],
  partOffers: CartOffer[],
): CartOffer[] {
  const ofSamePart = lines.filter(({ part }) => part.id === line.part.id);
  // The line keeps its seller's whole stock: don't split if that would break up a pack.
  if (!line.stockQuantity || !ofSamePart.every(isInPacks)) return [];

  const held = new Map(lines.map((other) => [other.id, other]));
  let remaining = line.quantity - line.stockQuantity;
  const changed: CartOffer[] = [];
  for (const offer of partOffers) {
    const other = held.get(offer.id) ?? { ...offer, quantity: 0 };
    const moved = other.id === line.id ? 0 : Math.min(getSpareStock(other), remaining);
    if (moved <= 0) continue;
    remaining -= moved;
    // Copy the reference text, unless the other line has its own.
    const inherited = !other.reference &&
      line.reference && { reference: line.reference, needUpdateReference: true };
    changed.push({ ...other, ...inherited, quantity: other.quantity + moved });
  }
  return changed.length > 0
    ? [{ ...line, quantity: line.stockQuantity + remaining }, ...changed]
    : [];
}
