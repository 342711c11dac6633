import type { FacetCategory } from '@/api/records/catalogue';
import type { LookwellOption } from '@/api/records/lookwell';

export interface CategoryNode extends FacetCategory {
  /** Repeats the search for this category; only one that the search offers has it. */
  select?: string;
  children: CategoryNode[];
}

const LEVELS = 3;

const idsOf = ({ path }: FacetCategory) => path.split('.');

/** Sorts the categories that the search offers by name into the shop's tree of categories. */
export function buildCategoryTree(
  options: LookwellOption[],
  categories: FacetCategory[],
  /** Added to each choice, where the search goes on for a car. */
  vehicle?: number,
): CategoryNode[] {
  const selects = new Map<string, string>();
  for (const { content, action } of [...options].reverse()) {
    selects.set(content.toLowerCase(), action.select + (vehicle ? `&vehicle=${vehicle}` : ''));
  }
  const selectOf = ({ name }: FacetCategory) => selects.get(name.toLowerCase());
  const shownIds = new Set(categories.filter(selectOf).flatMap(idsOf));
  const shown = categories.filter(({ id }) => shownIds.has(String(id)));

  const childrenOf = (parentId: number | null, level: number): CategoryNode[] =>
    shown
      .filter((category) => (category.parent_id || null) === parentId)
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
