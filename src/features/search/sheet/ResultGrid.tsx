import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { FlashList } from '@/ui/FlashList';

interface Props<Item> {
  /** Scrolls with the cells. */
  header: ReactElement;
  items: readonly Item[];
  /** The React key of an item. FlashList reuses cells: a new key drops a press that began on another item. */
  getKey: (item: Item) => string | number;
  cellHeight: number;
  renderCell: (item: Item) => ReactElement;
}

/** Results in two columns. */
export function ResultGrid<Item>({ header, items, getKey, cellHeight, renderCell }: Props<Item>) {
  return (
    <View style={styles.frame}>
      <FlashList
        data={items}
        numColumns={2}
        ListHeaderComponent={<View style={styles.header}>{header}</View>}
        renderItem={({ item }) => (
          <View key={getKey(item)} style={[styles.cell, { height: cellHeight }]}>
            {renderCell(item)}
          </View>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // The cells' shadows and gaps reach over the sheet's side padding.
  frame: { flex: 1, marginHorizontal: -5 },
  header: { gap: 15, paddingHorizontal: 5, paddingBottom: 10 },
  cell: { padding: 5 },
});
