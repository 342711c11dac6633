import type { FacetCategory } from '@/api/records/catalogue';
import type { LookwellOption } from '@/api/records/lookwell';

export interface CategoryNode extends FacetCategory {
  /** The request that continues the search with this category. Missing if the search doesn't offer it. */
  select?: string;
  children: CategoryNode[];
}

const LEVELS = 3;

const idsOf = ({ path }: FacetCategory) => path.split('.');

/** The shop's tree of categories, reduced to those whose names the search offers as options. */
export function buildCategoryTree(
  options: LookwellOption[],
  categories: FacetCategory[],
  /** The car's modification, which is added to the request of each category. */
  vehicle?: number,
): CategoryNode[] {
  const selects = new Map<string, string>();
  // In reverse order, so that the first of several options with the same name wins.
  for (const { content, action } of [...options].reverse()) {
    selects.set(content.toLowerCase(), action.select + (vehicle ? `&vehicle=${vehicle}` : ''));
  }
  const selectOf = ({ name }: FacetCategory) => selects.get(name.toLowerCase());
  const shownIds = new Set(categories.filter(selectOf).flatMap(idsOf));
  const shown = categories.filter(({ id }) => shownIds.has(String(id)));

  const childrenOf = (parentId: number | null, level: number): CategoryNode[] =>
    shown
      .filter((category) => (category.parent_id || null) === parentId)
      // Skip a category whose path doesn't match its parent.
      .filter((category) => parentId === null || idsOf(category).length === level)
      .map((category) => ({
        ...category,
        select: selectOf(category),
        children: level < LEVELS ? childrenOf(category.id, level + 1) : [],
      }));
  return childrenOf(null, 1);
}

/** The nodes that were opened one below the other, as far as the tree still has them. */
export function findTrail(tree: CategoryNode[], ids: number[]): CategoryNode[] {
  const trail: CategoryNode[] = [];
  for (const id of ids) {
    const node = (trail.at(-1)?.children ?? tree).find((candidate) => candidate.id === id);
    if (!node) break;
    trail.push(node);
  }
  return trail;
}
