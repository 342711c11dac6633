import type { Aggregation, FacetCategory } from '@/api/records/catalogue';

const getIds = ({ path }: FacetCategory) => path.split('.');

/**
 * Whether a category is a leaf, so that its page lists parts and not subcategories. A category that is
 * missing from the facets counts as a leaf, but nothing does while there are no facets.
 */
export function isLastCategory(
  categories: Aggregation['category'],
  id: number | undefined,
): boolean {
  if (!categories?.length) return false;
  const category = categories.find((entry) => entry.id === id);
  if (!category) return true;
  const level = getIds(category).length;
  return !categories.some((entry) => {
    const ids = getIds(entry);
    return ids.length > level && ids.includes(String(id));
  });
}
