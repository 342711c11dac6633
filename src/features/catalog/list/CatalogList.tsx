import type { FlashListRef } from '@shopify/flash-list';
import { useRef, useState } from 'react';
import { StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { metricsSearchResProductClick } from '@/analytics/dataLayer';
import { push } from '@/api/navigationService';
import type { PartListItem } from '@/api/records/parts';
import type { ModificationInfo } from '@/api/records/vehicles';
import { setShouldShowSelectCarModal } from '@/store/catalogActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/rootReducer';
import { FlashList } from '@/ui/FlashList';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { TextLink } from '@/ui/TextLink';
import { CatalogListItem } from './CatalogListItem';
import type { ScrollMemory } from './createScrollMemory';
import { getTeasers } from './getTeasers';

const selectHasPin = ({ user }: RootState) => Boolean(user.profile?.addresses?.shipping?.pin);

interface Props {
  rows: PartListItem[];
  car: ModificationInfo | null;
  /** The next page is loading. */
  isLoading: boolean;
  /** The next page could not be loaded. */
  hasFailed: boolean;
  onLoadNextPage: () => void;
  /** The last scroll position, which is restored when the list is mounted again. */
  place: ScrollMemory;
  onScroll: (event: NativeScrollEvent) => void;
}

/** The parts of the catalogue. Further pages load as the customer scrolls. */
export function CatalogList({
  rows,
  car,
  isLoading,
  hasFailed,
  onLoadNextPage,
  place,
  onScroll,
}: Props) {
  const dispatch = useAppDispatch();
  const hasPin = useAppSelector(selectHasPin);
  const list = useRef<FlashListRef<PartListItem>>(null);
  // FlashList can only start at the top of a row. To restore the exact offset, shift the list up by `cut`
  // and pad its content by as much.
  const [{ index: startIndex, cut }] = useState(() => place.find(rows));
  // All rows re-render when this changes. Cap it, so that it changes only while the list is short.
  const rowCount = Math.min(rows.length, 6);

  const openPart = (part: PartListItem, index: number) => {
    dispatch(setShouldShowSelectCarModal(false));
    void metricsSearchResProductClick(part, index);
    CrashlyticsService.log(`[Catalog] Press search item with index ${index}`);
    push('Product', { partId: part.id });
  };
  const savePlace = (edge: number) => {
    // The last scroll event may arrive after the list was unmounted.
    if (!list.current) return;
    const { getLayout, getFirstVisibleIndex } = list.current;
    const topOf = (index: number) => getLayout(index)?.y ?? Infinity;
    let index = getFirstVisibleIndex();
    while (topOf(index + 1) <= edge) index++;
    place.save(rows, { index, cut: edge - topOf(index) });
  };
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    savePlace(nativeEvent.contentOffset.y);
    onScroll(nativeEvent);
  };

  return (
    <View style={styles.window}>
      <View style={[styles.list, { marginTop: -cut }]}>
        <FlashList
          ref={list}
          data={rows}
          keyExtractor={({ number, id }) => `${number}/${id}`}
          renderItem={({ item, index }) => (
            <CatalogListItem
              item={item}
              hasPin={hasPin}
              modificationInfo={car}
              {...getTeasers(index, rowCount)}
              onPress={() => openPart(item, index)}
            />
          )}
          initialScrollIndex={startIndex}
          // FlashList takes the height of rows that it hasn't rendered from other rows of the same type. Give
          // the rows above the first visible one their own type: if their estimate changed while the list
          // opens, a gap would stay below the first row.
          getItemType={(_part, index) => (index < startIndex ? 'above' : 'below')}
          contentContainerStyle={{ paddingTop: cut }}
          onScroll={follow}
          onEndReached={onLoadNextPage}
          // Load the next page early: when two heights of the list are left below the visible rows.
          onEndReachedThreshold={2}
          bounces={false}
          ListFooterComponent={
            <View style={styles.footer}>
              {isLoading && <LoadingSpinner />}
              {hasFailed && (
                <TextLink title="Could not load data. Try again" onPress={onLoadNextPage} />
              )}
            </View>
          }
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, overflow: 'hidden' },
  list: { flex: 1 },
  footer: { height: 80, alignItems: 'center', justifyContent: 'center' },
});
