/*
 * Decides from the parts state alone, with the cheap exclusions first and the search through the
 * category facets last.
 */
import { hasValue } from '@/api/catalog/hasValue';
import { isLastCategory } from '@/features/catalog/isLastCategory';
import type { PartsState } from '@/store/partsReducer';

/** Whether to ask for a car: the catalogue lists a leaf category whose parts don't fit every car. */
export function shouldAskForCar(parts: PartsState): boolean {
  const { searchParameters, categoryInfo, aggregation } = parts;
  const category = searchParameters['filter[category]'];
  // While one of the three requests runs, the total, the facets and the category's details may
  // belong to different queries, so no answer is drawn from them.
  const isLoading = parts.isFetching || parts.aggregationFetching || parts.categoryInfoFetching;
  if (isLoading || parts.total <= 1 || !category || !categoryInfo) return false;
  if (categoryInfo.isCarNotRequired || categoryInfo.custom_redirect?.url) return false;

  // One of these is enough: a text or a chosen maker already narrows the list.
  const isNarrowed = [
    searchParameters.searchQuery,
    searchParameters['filter[carMaker]'],
    searchParameters['filter[modelLine]'],
    searchParameters['filter[modification]'],
  ].some(hasValue);
  return !isNarrowed && isLastCategory(aggregation?.category, category);
}
