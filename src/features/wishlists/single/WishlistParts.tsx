/*
 * Cuts one page out of the parts and shows it as two cards to a row or as table rows, with the
 * caller's header above and the page switch below. The parent owns the parts, the page, the mode
 * and the selection. A page change goes up to the parent first, then the list scrolls to where the
 * new page starts.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { useRef, type ReactElement } from 'react';
import { RefreshControl, StyleSheet, View } from 'react-native';
import type { PartListItem } from '@/api/records/parts';
import { colors } from '@/ui/colors';
import { FlashList } from '@/ui/FlashList';
import { fonts } from '@/ui/fonts';
import { PaginationView } from '@/ui/PaginationView';
import { renderKeyboardAwareScroll } from '@/ui/renderKeyboardAwareScroll';
import { Text } from '@/ui/Text';
import { CARD_GAP } from '../parts/getCardWidth';
import { PartCheckbox } from './PartCheckbox';
import { tableColumns } from './tableColumns';
import { PAGE_LIMITS, type ViewMode } from './viewMode';

interface Props {
  /**
   * The parts of all pages, not just the current one: both the slice and the size given to the
   * page switch come from this array.
   */
  parts: PartListItem[];
  mode: ViewMode;
  /**
   * Counts from 1. A page past the last one gives an empty slice, so the parent has to keep it in
   * range.
   */
  page: number;
  onChangePage: (page: number) => void;
  areAllSelected: boolean;
  onChangeAllSelected: (areSelected: boolean) => void;
  isRefreshing: boolean;
  onRefresh: () => void;
  header: ReactElement;
  /**
   * Takes the place of the parts when the page has none. The header stays above it.
   */
  empty: ReactElement;
  renderPart: (part: PartListItem) => ReactElement;
}

/**
 * Defined outside the component, so that the list gets the same object at every render.
 */
const NO_PLACE_KEPT = { disabled: true };

/** One page of the parts, as cards beside each other or as a table. */
export function WishlistParts({
  parts,
  mode,
  page,
  onChangePage,
  areAllSelected,
  onChangeAllSelected,
  isRefreshing,
  onRefresh,
  header,
  empty,
  renderPart,
}: Props) {
  const list = useRef<FlashListRef<PartListItem>>(null);
  // With a limit of 10, page 2 takes the parts at index 10 to 19. A last page with fewer parts is
  // simply shorter.
  const limit = PAGE_LIMITS[mode];
  const isTable = mode === 'table';

  const changePage = (next: number) => {
    onChangePage(next);
    // With `skipFirstItemOffset: false` the offset is measured from the first part instead of the
    // top of the header, so the customer lands on the new page's first parts.
    list.current?.scrollToOffset({ offset: 0, skipFirstItemOffset: false, animated: true });
  };
  return (
    <FlashList
      // Remount in another mode: FlashList would keep the cards' heights for the table's rows.
      key={mode}
      ref={list}
      data={parts.slice((page - 1) * limit, page * limit)}
      numColumns={isTable ? 1 : 2}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item, index }) =>
        isTable ? (
          renderPart(item)
        ) : (
          <View style={[styles.card, index % 2 === 1 && styles.rightCard]}>{renderPart(item)}</View>
        )
      }
      // Don't keep the visible parts in place: another page replaces them all.
      maintainVisibleContentPosition={NO_PLACE_KEPT}
      renderScrollComponent={renderKeyboardAwareScroll}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={onRefresh} />}
      ListHeaderComponent={
        <View style={styles.header}>
          {header}
          {isTable && parts.length > 0 && (
            <View style={styles.tableHead}>
              <View style={[tableColumns.number, styles.firstColumn]}>
                <PartCheckbox
                  label="All parts"
                  checked={areAllSelected}
                  onChange={onChangeAllSelected}
                />
                <Text style={styles.title}>Part Number</Text>
              </View>
              <Text style={[tableColumns.brand, styles.title]}>Brand</Text>
              <View style={tableColumns.price}>
                <Text style={styles.title}>Price(INR)</Text>
              </View>
            </View>
          )}
        </View>
      }
      ListEmptyComponent={empty}
      ListFooterComponent={
        <PaginationView size={parts.length} limit={limit} page={page} onChangePage={changePage} />
      }
      contentContainerStyle={styles.content}
    />
  );
}

/**
 * Half of `CARD_GAP` above and below each card adds up to one whole gap between two rows.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: 15, paddingBottom: 10 },
  header: { gap: 12, paddingTop: 20 },
  // Both cards of a row are as high as the higher one.
  card: { flexGrow: 1, flexDirection: 'row', paddingVertical: CARD_GAP / 2 },
  rightCard: { justifyContent: 'flex-end' },
  tableHead: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: colors.INPUT_BORDER,
  },
  firstColumn: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { fontSize: 12, fontFamily: fonts.bold, color: colors.PRIMARY },
});
