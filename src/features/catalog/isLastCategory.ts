import type { Aggregation, FacetCategory } from '@/api/records/catalogue';

const getIds = ({ path }: FacetCategory) => path.split('.');

/**
 * Whether a category has none below it among the catalogue's facets, so that its parts are listed
 * rather than its categories. One that the facets don't have is taken for a last one.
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
