/*
 * Draws one branch of the category tree by rendering itself for each direct child. The tree has no
 * nested data: children are found by `parent_id` in the flat list, and depth and ancestry are read
 * from the dotted `path`. Each item holds its own open state, while the selection comes from above
 * and is handed down unchanged.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FacetCategory } from '@/api/records/catalogue';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { HorizontalLine } from '@/ui/HorizontalLine';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';

interface Props {
  item: FacetCategory;
  /** All categories, among which the subcategories of `item` are found. */
  categories: FacetCategory[];
  selectedCategory?: FacetCategory;
  onChange: (category: FacetCategory) => void;
}

/**
 * A category with its subcategories. A press on a top category expands or collapses them; a press on any
 * other category selects it, even if it has subcategories.
 */
export function CategoryFilterItem({ item, categories, selectedCategory, onChange }: Props) {
  const children = categories.filter(({ parent_id }) => parent_id === item.id);
  // The number of ids in the path: "7.31.402" gives 3. Colour and indent depend on it.
  const level = item.path.split('.').length;
  const isTop = !item.parent_id;
  const isSelected = item === selectedCategory;
  // Compares whole ids: a text search would find 3 in "31.7", but the split list doesn't hold it.
  const holdsSelected = selectedCategory?.path.split('.').includes(String(item.id)) ?? false;
  // Only the first render reads this value, so a later selection doesn't open or close a branch.
  // Items below the top start open and never toggle, so opening a top category shows its whole
  // subtree.
  const [isOpen, setIsOpen] = useState(holdsSelected || !isTop);
  const isExpanded = isOpen && children.length > 0;

  // A top category without subcategories has nothing to expand, so a press selects it.
  const onPressItem = () => {
    if (isTop && children.length > 0) setIsOpen(!isOpen);
    else onChange(item);
  };
  const color = isExpanded || level === 2 ? colors.PRIMARY : colors.FILTER_CHECKBOX_LABEL;
  return (
    <View style={isExpanded && [styles.expanded, isTop && styles.expandedTop]}>
      <Pressable
        role="button"
        aria-expanded={isTop && children.length > 0 ? isExpanded : undefined}
        aria-current={isSelected}
        onPress={onPressItem}
        style={[styles.row, isSelected && styles.selected]}
      >
        <Text
          style={[
            styles.name,
            { color: isSelected ? '#fff' : color, paddingLeft: isExpanded || level < 3 ? 10 : 20 },
            isTop && isExpanded && styles.openName,
          ]}
        >
          {item.name}
        </Text>
      </Pressable>
      {isExpanded && isTop && <HorizontalLine />}
      {isExpanded &&
        children.map((child) => (
          <CategoryFilterItem
            key={child.id}
            item={child}
            categories={categories}
            selectedCategory={selectedCategory}
            onChange={onChange}
          />
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  expanded: { backgroundColor: colors.FILTER_SELECTED_SECTION_BACKGROUND },
  expandedTop: { marginBottom: 15 },
  row: { minHeight: 38, justifyContent: 'center', paddingVertical: 8, paddingRight: 10 },
  selected: { backgroundColor: colors.FREE_DELIVERY_LABEL_BACKGROUND },
  name: { fontSize: 12, lineHeight: 16 },
  openName: { fontFamily: fonts.bold },
});
