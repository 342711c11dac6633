/*
 * Shows a horizontal strip of the parts whose ids are kept on the device, and puts off loading
 * them until the strip has come into the window. The strip measures itself on layout and on each
 * onScroll call from the page; the first measurement that finds it far enough up starts the load.
 * The reply fills the strip and also tells which of the stored ids the shop didn't return, and
 * those are removed.
 */
import { useImperativeHandle, useRef, type Ref } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useLazyGetPartListBasedIdsQuery } from '@/api/catalogApi';
import { push } from '@/api/navigationService';
import type { PartListItem } from '@/api/records/parts';
import {
  getRecentlyViewedParts,
  removeRecentlyViewedParts,
} from '@/features/product/recentlyViewedParts';
import { FlatList } from '@/ui/FlatList';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { PageTitle } from '@/ui/PageTitle';
import { RecentlyViewedPart } from './RecentlyViewedPart';
import { sectionStyles } from './sectionStyles';

/** How much of the strip has to be on the screen before its parts are loaded. */
const SEEN = 100;

export interface RecentlyViewedPartsHandle {
  /** To be called whenever the page scrolls. */
  onScroll: () => void;
}

/**
 * Sorts by place in ids, since the reply may come in another order: ids [7, 3] turn parts 3, 7
 * into 7, 3. It sorts a copy because sort changes its array, and this one belongs to the query
 * cache.
 */
const inOrder = (items: PartListItem[], ids: number[]) =>
  [...items].sort((a, b) => ids.indexOf(a.id) - ids.indexOf(b.id));

/** The parts whose pages were opened on this device, the newest first. */
export function RecentlyViewedParts({ ref }: { ref: Ref<RecentlyViewedPartsHandle> }) {
  const { height } = useWindowDimensions();
  const [loadParts, { data, isFetching }, { lastArg }] = useLazyGetPartListBasedIdsQuery();
  // lastArg is the argument of the latest call, so the order is that of the ids asked for, even if
  // the stored list has changed since.
  const parts = data?.items ? inOrder(data.items, lastArg['filter[id]']) : [];

  const load = async () => {
    const ids = getRecentlyViewedParts();
    if (ids.length === 0) return;
    // The limit equals the number of ids, so that one page has room for them all.
    const reply = await loadParts({ 'page[limit]': ids.length, 'filter[id]': ids });
    const found = reply.data?.items?.map(({ id }) => id);
    // Forget the parts that the shop no longer has. If the request failed, keep them all.
    if (found) removeRecentlyViewedParts(ids.filter((id) => !found.includes(id)));
  };

  const strip = useRef<View>(null);
  // A ref rather than state, because a measurement that comes back before the next render must see
  // the change.
  const hasBegun = useRef(false);
  const loadOnceVisible = () => {
    if (hasBegun.current) return;
    strip.current?.measureInWindow((_x, y) => {
      // Measuring answers later, so several scroll events may have measurements under way; this
      // second check lets just the first of them load. In a window 800 high, loading begins at y =
      // 700 or less.
      if (hasBegun.current || y > height - SEEN) return;
      hasBegun.current = true;
      void load();
    });
  };
  // Without a dependency list the handle is renewed on each render, so onScroll uses the current
  // window height.
  useImperativeHandle(ref, () => ({ onScroll: loadOnceVisible }));

  // This view is there even with no parts, as it is what gets measured. collapsable={false} keeps
  // it from being flattened out of the native view tree.
  return (
    <View ref={strip} collapsable={false} onLayout={loadOnceVisible}>
      {parts.length > 0 ? (
        <View style={sectionStyles.section}>
          <PageTitle startText="Recently" endText="Viewed" style={sectionStyles.title} />
          <FlatList
            horizontal
            showsHorizontalScrollIndicator={false}
            data={parts}
            keyExtractor={({ id }) => String(id)}
            initialNumToRender={3}
            contentContainerStyle={sectionStyles.row}
            renderItem={({ item }) => (
              <RecentlyViewedPart
                part={item}
                onPress={() => push('Product', { partId: item.id })}
              />
            )}
          />
        </View>
      ) : (
        isFetching && <LoadingSpinner size="small" style={sectionStyles.section} />
      )}
    </View>
  );
}
