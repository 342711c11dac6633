import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { colors } from '@/ui/colors';
import { FlatList, type FlatListRef } from '@/ui/FlatList';
import { fonts } from '@/ui/fonts';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useHasJustChanged } from '@/ui/useHasJustChanged';

interface Tab<Key> {
  key: Key;
  label: string;
}

interface Props<Key> {
  tabs: readonly Tab<Key>[];
  selected: Key;
  onSelect: (key: Key) => void;
  /** Shows a spinner after each label: the number in it is loading. */
  loading?: boolean;
}

const PADDING = 15;

/** A tab bar that scrolls if it is wider than the screen. A press scrolls the tab to the left edge. */
export function OrdersTabBar<Key extends string>({
  tabs,
  selected,
  onSelect,
  loading = false,
}: Props<Key>) {
  const bar = useRef<FlatListRef<Tab<Key>>>(null);
  const [slideCount, setSlideCount] = useState(0);
  // Ignore presses while the bar scrolls: another tab may have moved under the finger.
  const isSliding = useHasJustChanged(slideCount);
  const select = (key: Key, index: number) => {
    setSlideCount(slideCount + 1);
    bar.current?.scrollToIndex({ index, viewOffset: PADDING, animated: true });
    if (key !== selected) onSelect(key);
  };
  return (
    <FlatList
      ref={bar}
      horizontal
      role="tablist"
      data={tabs}
      extraData={[selected, isSliding]}
      keyExtractor={({ key }) => key}
      showsHorizontalScrollIndicator={false}
      // FlatList throws without this handler if the tab isn't measured yet. Don't scroll then.
      onScrollToIndexFailed={() => undefined}
      style={styles.bar}
      contentContainerStyle={styles.tabs}
      renderItem={({ item: { key, label }, index }) => (
        <Pressable
          role="tab"
          aria-selected={key === selected}
          pointerEvents={isSliding ? 'none' : undefined}
          onPress={() => select(key, index)}
          style={[styles.tab, key === selected && styles.selectedTab]}
        >
          <Text style={[styles.label, key === selected && styles.selectedLabel]}>{label}</Text>
          {loading && <ActivityIndicator size={14} color={colors.PRIMARY} />}
        </Pressable>
      )}
    />
  );
}

const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0, borderBottomWidth: 1, borderColor: colors.INPUT_BORDER },
  tabs: { paddingHorizontal: PADDING, gap: 20 },
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 12,
    borderBottomWidth: 2,
    borderColor: 'transparent',
  },
  selectedTab: { borderColor: colors.PRIMARY },
  label: { fontSize: 16, fontFamily: fonts.medium, color: `${colors.PRIMARY}80` },
  selectedLabel: { color: colors.PRIMARY },
});
