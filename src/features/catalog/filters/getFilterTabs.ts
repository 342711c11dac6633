/*
 * Decides from the facets, the search text and the type of page which filter tabs are worth
 * showing.
 */
import type { Aggregation, PageType, SearchParameters } from '@/api/records/catalogue';
import { FILTER_KINDS, type FilterKind } from '../selectedFilters/getFilterTexts';

/** The filters that leave the customer a choice. */
export function getFilterTabs(
  { category, origin, brand, family, price }: Aggregation,
  { searchQuery }: SearchParameters,
  pageType?: PageType,
): FilterKind[] {
  // A missing list counts as empty, and a single value is no choice.
  const hasChoice = (list?: unknown[] | null) => (list?.length ?? 0) > 1;
  const isOffered: Record<FilterKind, boolean> = {
    vehicle: true,
    category: hasChoice(category) && !searchQuery,
    origin: hasChoice(origin),
    brand: hasChoice(brand) && pageType !== 'brand',
    class: hasChoice(family),
    price: price != null && price.max - price.min > 1,
  };
  // Filtering the constant list keeps its order of tabs. For prices, 100 to 101 gives no tab, but
  // 100 to 102 does.
  return FILTER_KINDS.filter((kind) => isOffered[kind]);
}
