import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from './colors';
import { FlashList } from './FlashList';
import { fonts } from './fonts';
import { Pressable } from './Pressable';
import { getFirstRow, isHeading, type SelectItem } from './selectRows';
import { Text } from './Text';

const ROW_HEIGHT = 40;
/** Above the first row and below the last one. */
const INSET = 15;

interface Props<Item> {
  rows: readonly Item[];
  current: Item | null | undefined;
  onPressItem: (item: Item) => void;
  /** Draws each choosable row; the list then fills the space that it is given. */
  renderItem?: (item: Item) => ReactNode;
  divider?: boolean;
}

/** The list in a select field's sheet, which opens at the current item. */
export function SelectList<Item extends SelectItem>({
  rows,
  current,
  onPressItem,
  renderItem,
  divider = false,
}: Props<Item>) {
  const [height, setHeight] = useState(rows.length * ROW_HEIGHT + 2 * INSET);
  const renderRow = (item: Item) => {
    if (isHeading(item)) return <Text style={styles.heading}>{item.name}</Text>;
    const isCurrent = item.id === current?.id;
    return (
      <Pressable
        role="radio"
        aria-checked={isCurrent}
        onPress={() => onPressItem(item)}
        style={({ pressed }) => pressed && !renderItem && styles.pressed}
      >
        {renderItem?.(item) ?? <Row item={item} isCurrent={isCurrent} />}
        {divider && !renderItem && <View style={styles.divider} />}
      </Pressable>
    );
  };
  return (
    <View role="radiogroup" style={renderItem ? styles.filling : [styles.list, { height }]}>
      <FlashList
        // No `keyExtractor`, as ids aren't unique: a popular car maker is in its list twice.
        data={rows}
        // Undefined for the first row: the index 0 would scroll the space above that row out of view.
        initialScrollIndex={getFirstRow(rows, current) || undefined}
        onContentSizeChange={(_width, contentHeight) => setHeight(contentHeight)}
        renderItem={({ item }) => renderRow(item)}
        contentContainerStyle={!renderItem && styles.content}
      />
    </View>
  );
}

function Row({ item, isCurrent }: { item: SelectItem; isCurrent: boolean }) {
  const hasNegativeValue = typeof item.value === 'number' && item.value < 0;
  return (
    <View style={styles.row}>
      <View style={[styles.mark, isCurrent && styles.currentMark]} />
      <Text
        numberOfLines={4}
        style={[
          styles.name,
          !hasNegativeValue && styles.indented,
          item.value === -1 && styles.grey,
          isCurrent && styles.currentName,
        ]}
      >
        {item.name}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flexShrink: 1 },
  filling: { flex: 1 },
  content: { paddingVertical: INSET },
  pressed: { backgroundColor: colors.BLOCK_BACKGROUND },
  heading: { paddingVertical: 10, paddingLeft: 14, fontSize: 14, color: colors.MENU_ICON },
  row: { flexDirection: 'row', minHeight: ROW_HEIGHT },
  mark: { width: 4, marginVertical: 4, borderRadius: 2 },
  currentMark: { backgroundColor: colors.PRIMARY_LIGHT },
  name: { flex: 1, paddingVertical: 9, fontSize: 16, color: colors.PRIMARY },
  indented: { paddingLeft: 10 },
  grey: { color: colors.GREY },
  currentName: { fontFamily: fonts.semiBold },
  divider: { height: 1, backgroundColor: colors.GREY_LIGHT },
});
