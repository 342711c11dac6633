/*
 * Draws the top categories of a flat list; each item then finds and draws its own subcategories
 * from that same list. Control comes back through `onChange`, which the items pass down unchanged.
 */
import type { FacetCategory } from '@/api/records/catalogue';
import { ScrollView } from '@/ui/ScrollView';
import { CategoryFilterItem } from './CategoryFilterItem';

interface Props {
  categories: FacetCategory[];
  selectedCategoryId?: number;
  onChange: (category: FacetCategory) => void;
}

/** The tree of the categories that the catalogue can be narrowed to. */
export function CategoryFilter({ categories, selectedCategoryId, onChange }: Props) {
  // Items compare this entry by identity, so it must come from `categories` itself.
  const selectedCategory = categories.find(({ id }) => id === selectedCategoryId);
  return (
    <ScrollView>
      {categories
        .filter((category) => !category.parent_id)
        .map((category) => (
          <CategoryFilterItem
            key={category.id}
            item={category}
            categories={categories}
            selectedCategory={selectedCategory}
            onChange={onChange}
          />
        ))}
    </ScrollView>
  );
}
