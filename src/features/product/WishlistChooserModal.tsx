/*
 * Lets the customer pick one of several wishlists and reports its id. The parent opens the sheet
 * through a ref and does the adding itself; this component only marks the lists that hold the part
 * already and closes after a choice.
 */
import { useImperativeHandle, useRef, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import type { Wishlist } from '@/api/records/cart';
import type { WishlistIdentifier } from '@/store/productActions';
import { colors } from '@/ui/colors';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/ConfirmModal';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';

export interface WishlistChooserModalHandle {
  openModal: () => void;
}

interface Props {
  ref?: Ref<WishlistChooserModalHandle>;
  /** The lists to choose from. */
  wishlist: Wishlist[];
  /** The wishlists that hold the part already. */
  wishlistsWithPart: WishlistIdentifier[];
  /**
   * Called after the sheet has been told to close, also for a list that is marked as added.
   */
  onSelectAction: (id: number) => void;
}

/** The sheet to choose a wishlist for the part. */
export function WishlistChooserModal({ ref, wishlist, wishlistsWithPart, onSelectAction }: Props) {
  const sheet = useRef<ConfirmModalHandle>(null);
  // The parent can only open the sheet. Closing stays in here, in `choose`.
  useImperativeHandle(ref, () => ({ openModal: () => sheet.current?.open() }));

  // Identifiers may be ids or the word 'default', so all are compared as strings: ['default', 12]
  // becomes ['default', '12'].
  const holders = wishlistsWithPart.map(String);
  // The default list can be known under either name: a part that was just added through the heart
  // is recorded as 'default', not under the list's id. Checking the id alone would leave that list
  // unmarked.
  const holdsPart = ({ id, isDefault }: Wishlist) =>
    holders.includes(String(id)) || (isDefault && holders.includes('default'));
  const choose = (id: number) => {
    sheet.current?.close();
    onSelectAction(id);
  };
  return (
    <ConfirmModal ref={sheet} title="Add part to wishlist" swipeDirection={false}>
      {wishlist.map((list) => (
        <PressableView key={list.id} style={styles.row} onPress={() => choose(list.id)}>
          <Text style={styles.name}>{`${list.name}${holdsPart(list) ? ' (added)' : ''}`}</Text>
        </PressableView>
      ))}
    </ConfirmModal>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 12, borderTopWidth: 1, borderTopColor: colors.GREY_LIGHT },
  name: { fontSize: 16, color: colors.PRIMARY },
});
