/*
 * Shows the returnable items in a sheet, ten to a page, and carries out the customer's choice only
 * after the sheet has gone. A press on a card stores a callback in `next` and starts closing;
 * `leave` runs it when the sheet reports that it is hidden. Closing by the cross, the backdrop or
 * the back button stores nothing, so nothing follows.
 */
import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { BottomSheet } from '@/ui/BottomSheet';
import { PaginationView } from '@/ui/PaginationView';
import { ScrollView, type ScrollViewRef } from '@/ui/ScrollView';
import { SheetHeader } from '@/ui/SheetHeader';
import { useSheet } from '@/ui/useSheet';
import type { ReturnCandidate } from '../ReturnsPackage';
import { AbleForReturnListItem } from './AbleForReturnListItem';

const LIMIT = 10;

export interface AbleForReturnModalHandle {
  openModal: (items: ReturnCandidate[]) => void;
}

interface Props {
  ref: Ref<AbleForReturnModalHandle>;
  /** Called when the sheet is gone. */
  addItem: (item: ReturnCandidate) => void;
}

/** Lets the customer choose another item to return. */
export function AbleForReturnModal({ ref, addItem }: Props) {
  const { height } = useWindowDimensions();
  const { isVisible, content: items = [], open, close } = useSheet<ReturnCandidate[]>();
  const [page, setPage] = useState(1);
  const list = useRef<ScrollViewRef>(null);
  /** Called once the sheet has closed. */
  const next = useRef<() => void>(undefined);

  // The page outlives a closed sheet, so each opening resets it. Otherwise a list of 5 items
  // opened after page 2 of a longer one would show an empty slice.
  useImperativeHandle(ref, () => ({
    openModal(found) {
      setPage(1);
      open(found);
    },
  }));
  const closeModal = (goOn: () => void) => {
    // Ignore presses while the sheet is closing: an earlier press may have set `next`.
    if (isVisible) next.current = goOn;
    close();
  };
  const leave = () => {
    const goOn = next.current;
    // Cleared before the call, so that a later dismissal without a choice doesn't repeat the
    // earlier action.
    next.current = undefined;
    goOn?.();
  };
  return (
    <BottomSheet
      isVisible={isVisible}
      accessibilityLabel="Add items"
      onBackdropPress={close}
      onBackButtonPress={close}
      onHide={leave}
      leaveMs={400}
    >
      <View style={{ height: height - 40 }}>
        <SheetHeader
          title={{ startText: 'Add items' }}
          cross={20}
          onClose={close}
          style={styles.header}
        />
        <ScrollView ref={list} contentContainerStyle={styles.list}>
          {items.slice((page - 1) * LIMIT, page * LIMIT).map((item) => (
            <AbleForReturnListItem
              key={item.salesItemId}
              part={item}
              addItem={() => closeModal(() => addItem(item))}
              closeModal={closeModal}
            />
          ))}
          <PaginationView
            size={items.length}
            limit={LIMIT}
            page={page}
            onChangePage={(chosen) => {
              // Pages count from 1: with 23 items, page 3 shows the indexes 20 to 22. The list
              // stays mounted, so it has to be scrolled back to the top for the new page.
              setPage(chosen);
              list.current?.scrollTo({ y: 0 });
            }}
          />
        </ScrollView>
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  header: { justifyContent: 'space-between', padding: 20, paddingBottom: 10 },
  list: { gap: 15, paddingHorizontal: 20, paddingTop: 5, paddingBottom: 20 },
});
