/*
 * Shows pages of parts that can replace one part of a wishlist, and carries out the swap. The page
 * state drives the query, while the grid and the page numbers show the data that last arrived.
 * Selecting a part adds it to the list before the old one is removed, then reports the change and
 * closes the sheet. Opening a part closes the sheet first and navigates afterwards.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { push } from '@/api/navigationService';
import { partApi } from '@/api/partApi';
import type { Wishlist } from '@/api/records/cart';
import { showError } from '@/api/showErrorBody';
import { selectDeliveryPin } from '@/features/addresses/selectDeliveryPin';
import { showErrorText, showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { afterSheet } from '@/ui/afterSheet';
import { PaginationView } from '@/ui/PaginationView';
import { ScrollView, type ScrollViewRef } from '@/ui/ScrollView';
import { addThenRemove } from '../parts/addThenRemove';
import { CARD_GAP } from '../parts/getCardWidth';
import { PAGE_LIMIT, getReplacementArgs } from './getReplacementArgs';
import { ReplacementItem } from './ReplacementItem';

interface Props {
  wishlistSingle: Wishlist;
  /** The part to be replaced. Its first replacements have been loaded already. */
  partId: number;
  canReplace: boolean;
  onClose: () => void;
  /** Called with the id of a list that has changed, or may have. */
  onChange: (listId: number) => void;
}

/** The replacements of a part, page by page. */
export function Replacements({ wishlistSingle, partId, canReplace, onClose, onChange }: Props) {
  const dispatch = useAppDispatch();
  const pin = useAppSelector(selectDeliveryPin);
  const scrollView = useRef<ScrollViewRef>(null);
  // The page last requested, which can differ from data.list.page, the page on display. If page 2
  // fails to load, this is 2 while page 1 stays visible; tapping 2 again would change no state,
  // which is why changePage refetches.
  const [page, setPage] = useState(1);
  // Set while a swap is running: it marks the chosen item as loading and disables SELECT on the
  // others.
  const [appliedId, setAppliedId] = useState<number>();
  // Pages already in the cache are reused on mount and when the page changes. While a new page
  // loads, data keeps the previous one and isFetching covers the items with placeholders.
  const { data, isFetching, refetch } = partApi.useGetCrossLinkListQuery(
    getReplacementArgs(partId, pin, page),
    { refetchOnMountOrArgChange: false },
  );
  // Has to stay below the hooks, which must run in the same order on each render.
  if (!data) return null;

  const changePage = (next: number) => {
    // The page was requested before: refetch it, in case that request has failed.
    if (next === page) void refetch();
    setPage(next);
    scrollView.current?.scrollTo({ y: 0 });
  };
  const open = (id: number) => {
    onClose();
    afterSheet(() => push('Product', { partId: id }));
  };
  const select = async (id: number) => {
    // Without this check, adding a part the list already has and then removing the old one would
    // leave the list one part shorter.
    if (wishlistSingle.partIds.includes(id)) {
      dispatch(showErrorText('This part was already added to this wishlist'));
      return;
    }
    setAppliedId(id);
    const identifier = wishlistSingle.id;
    const { error, hasChanged } = await dispatch(
      addThenRemove({ identifier, partIds: [id] }, { identifier, partIds: [partId] }),
    );
    setAppliedId(undefined);
    // Comes before the error check because a swap can half succeed: if the part was added but the
    // old one could not be removed, the list has changed and needs a reload. The sheet then stays
    // open with the error.
    if (hasChanged) onChange(identifier);
    if (error) {
      dispatch(showError(error));
      return;
    }
    const message = 'Replacement was successfully applied';
    dispatch(showTimeoutAlert({ type: 'success', message }));
    onClose();
  };

  return (
    <ScrollView ref={scrollView} contentContainerStyle={styles.content}>
      <View style={styles.grid}>
        {data.items.map((item) => (
          <ReplacementItem
            key={item.id}
            item={item}
            isPageLoading={isFetching}
            isApplied={item.id === appliedId}
            isHeldBack={appliedId !== undefined}
            onOpen={() => open(item.id)}
            onSelect={canReplace ? () => void select(item.id) : undefined}
          />
        ))}
      </View>
      <PaginationView
        size={data.list.size}
        limit={PAGE_LIMIT}
        page={data.list.page}
        onChangePage={changePage}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 15, paddingVertical: 5 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: CARD_GAP },
});
