import type { CrossLinkCounts, Paise } from '@/api/records/parts';

/** The kinds of parts that can take the place of another, the usual one first. */
const REPLACEMENTS = [
  { type: 'isReplacement', countKey: 'isReplacementCount', priceKey: 'isReplacementMinPrice' },
  {
    type: 'isOemReplacement',
    countKey: 'isOemReplacementCount',
    priceKey: 'isOemReplacementMinPrice',
  },
] as const;

export interface ReplacementMin {
  /** The lowest price; 0 when nobody offers any. */
  value: Paise;
  /** Missing if there are no replacements. */
  type?: (typeof REPLACEMENTS)[number]['type'];
}

/** Returns the kind of replacements with the lowest price. At equal prices the first kind wins. */
export function getReplacementMin(counts?: CrossLinkCounts): ReplacementMin {
  const found = REPLACEMENTS.filter(({ countKey }) => counts?.[countKey]).map(
    ({ type, priceKey }): ReplacementMin => ({ type, value: counts?.[priceKey] ?? 0 }),
  );
  return found.reduce(
    (best, next) => {
      const isBetter = next.value > 0 && (best.value === 0 || next.value < best.value);
      return !best.type || isBetter ? next : best;
    },
    { value: 0 },
  );
}
