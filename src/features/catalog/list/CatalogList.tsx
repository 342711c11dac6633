import { FlashList, type FlashListRef } from '@shopify/flash-list';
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
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { TextLink } from '@/ui/TextLink';
import { CatalogListItem } from './CatalogListItem';
import type { ScrollMemory } from './createScrollMemory';
import { getTeasers } from './getTeasers';

const selectHasPin = ({ user }: RootState) => Boolean(user.profile?.addresses?.shipping?.pin);

interface Props {
  rows: PartListItem[];
  car: ModificationInfo | null;
  /** The next page is on its way. */
  isLoading: boolean;
  /** The next page could not be loaded. */
  hasFailed: boolean;
  onLoadNextPage: () => void;
  /** Where the list was left, when it is drawn again. */
  place: ScrollMemory;
  onScroll: (event: NativeScrollEvent) => void;
}

/** The parts of the catalogue, which go on as long as there are more. */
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
  // A list can only open at the start of a row. So it begins higher up, behind what is above it, by as
  // much as was cut off that row, and has that room at its own start.
  const [{ index: startIndex, cut }] = useState(() => place.find(rows));
  // All rows are drawn again when this changes. It does so only while the list is short.
  const rowCount = Math.min(rows.length, 6);

  const openPart = (part: PartListItem, index: number) => {
    dispatch(setShouldShowSelectCarModal(false));
    void metricsSearchResProductClick(part, index);
    CrashlyticsService.log(`[Catalog] Press search item with index ${index}`);
    push('Product', { partId: part.id });
  };
  const savePlace = (edge: number) => {
    // The last scroll event may come when the list has gone.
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
          // The rows above the first one are guessed to be as high as others of their type. That guess must
          // not change while the list opens, or a gap is left below the first row.
          getItemType={(_part, index) => (index < startIndex ? 'above' : 'below')}
          contentContainerStyle={{ paddingTop: cut }}
          onScroll={follow}
          onEndReached={onLoadNextPage}
          // So many heights of the list before its end: the next page is there when she comes to it.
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
