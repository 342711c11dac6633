import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { Fragment, useRef, useState, type ReactElement } from 'react';
import { RefreshControl, StyleSheet, View } from 'react-native';
import type { WishlistPart } from '@/api/wishlistsApi';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { PaginationView } from '@/ui/PaginationView';
import { Text } from '@/ui/Text';
import { PartCheckbox } from './PartCheckbox';
import { tableColumns } from './tableColumns';
import { PAGE_LIMITS, type ViewMode } from './viewMode';

interface Props {
  parts: WishlistPart[];
  mode: ViewMode;
  page: number;
  onChangePage: (page: number) => void;
  areAllSelected: boolean;
  onChangeAllSelected: (areSelected: boolean) => void;
  onRefresh: () => Promise<void>;
  /** Stands above the parts. */
  header: ReactElement;
  /** Stands in the place of the parts when there are none. */
  empty: ReactElement;
  renderPart: (part: WishlistPart) => ReactElement;
}

const NO_PLACE_KEPT = { disabled: true };

/** One page of the parts, as cards beside each other or as a table. */
export function WishlistParts({
  parts,
  mode,
  page,
  onChangePage,
  areAllSelected,
  onChangeAllSelected,
  onRefresh,
  header,
  empty,
  renderPart,
}: Props) {
  const list = useRef<FlashListRef<WishlistPart[]>>(null);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const limit = PAGE_LIMITS[mode];
  const isTable = mode === 'table';

  const refresh = async () => {
    setIsRefreshing(true);
    await onRefresh();
    setIsRefreshing(false);
  };
  const changePage = (next: number) => {
    onChangePage(next);
    list.current?.scrollToOffset({ offset: 0, skipFirstItemOffset: false, animated: true });
  };
  const columns = isTable ? 1 : 2;
  const first = (page - 1) * limit;
  const shown = parts.slice(first, first + limit);
  const rows = Array.from({ length: Math.ceil(shown.length / columns) }, (_, row) =>
    shown.slice(row * columns, (row + 1) * columns),
  );
  return (
    <FlashList
      ref={list}
      data={rows}
      keyExtractor={(row) => row.map(({ id }) => id).join()}
      renderItem={({ item: row }) => (
        <View style={isTable ? undefined : styles.cards}>
          {row.map((part) => (
            <Fragment key={part.id}>{renderPart(part)}</Fragment>
          ))}
        </View>
      )}
      // Another page takes the place of the one before.
      maintainVisibleContentPosition={NO_PLACE_KEPT}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
      keyboardShouldPersistTaps="handled"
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

const styles = StyleSheet.create({
  content: { paddingHorizontal: 15, paddingBottom: 10 },
  header: { gap: 12, paddingTop: 20 },
  cards: { flexDirection: 'row', gap: 20, paddingVertical: 10 },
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
