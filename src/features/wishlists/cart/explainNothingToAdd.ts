import type { PartListItem } from '@/api/records/parts';
import { isInStock } from '@/store/isInStock';

export const OUT_OF_STOCK = 'Out of stock items can’t be added to cart';

interface Options {
  shown: PartListItem[];
  selected: PartListItem[];
  isAdded: (part: PartListItem) => boolean;
}

/** Why none of the selected parts, or of those shown if none is selected, can be added to the cart. */
export function explainNothingToAdd({ shown, selected, isAdded }: Options): string {
  const offered = shown.filter(isInStock);
  const chosen = selected.filter(isInStock);
  if (chosen.length === 1) return 'The selected item was already added to cart';
  if (chosen.length > 1) return 'All selected items were already added to cart';
  return offered.length > 0 && offered.every(isAdded)
    ? 'All items were already added to cart'
    : OUT_OF_STOCK;
}
