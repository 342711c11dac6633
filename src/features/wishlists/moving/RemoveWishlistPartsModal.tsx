/*
 * Asks for confirmation in a sheet and then removes parts from one list on the server. The parent
 * passes part ids through the ref's openModal; they become the sheet's content, which the
 * question, the request and the success callback read. After the request the sheet closes whatever
 * the outcome, and the parent learns through one of two callbacks whether to drop the ids or to
 * refetch the list.
 */
import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { mayHaveChanged } from '@/api/BaseQueryError';
import type { Wishlist } from '@/api/records/cart';
import { showError } from '@/api/showErrorBody';
import { useRemoveWishlistPartsMutation } from '@/api/wishlistsApi';
import { showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { colors } from '@/ui/colors';
import { ConfirmModal } from '@/ui/ConfirmModal';
import { Text } from '@/ui/Text';
import { useSheet } from '@/ui/useSheet';

export interface RemoveWishlistPartsModalHandle {
  openModal: (partIds: number[]) => void;
}

interface Props {
  ref?: Ref<RemoveWishlistPartsModalHandle>;
  wishlistSingle: Wishlist;
  /** Called with the ids of the removed parts. */
  updatePartsAfterDelete: (partIds: number[]) => void;
  /** Called after a failed request that may have changed the list all the same: refetch the list. */
  onMayHaveChanged: () => void;
}

/** Takes parts off a list once the customer has confirmed it. */
export function RemoveWishlistPartsModal({
  ref,
  wishlistSingle,
  updatePartsAfterDelete,
  onMayHaveChanged,
}: Props) {
  const dispatch = useAppDispatch();
  const sheet = useSheet<number[]>();
  const { content: partIds = [] } = sheet;
  const [removeWishlistParts, { isLoading }] = useRemoveWishlistPartsMutation();
  // Picks the wording in two places: one id gives "the selected item" and "Part was", three ids
  // give "3 items" and "Parts were".
  const areMany = partIds.length > 1;

  useImperativeHandle(ref, () => ({ openModal: sheet.open }));
  const confirm = async () => {
    // The mutation resolves with an error instead of throwing, so no try block is needed and the
    // result has to be checked.
    const { error } = await removeWishlistParts({ identifier: wishlistSingle.id, partIds });
    sheet.close();
    if (error) {
      dispatch(showError(error));
      // A failed request can still have reached the server, so the ids are not reported as
      // removed; the parent is asked to refetch instead.
      if (mayHaveChanged(error)) onMayHaveChanged();
      return;
    }
    // partIds belongs to the render in which confirm was created, so it still holds the removed
    // ids after the sheet has closed.
    updatePartsAfterDelete(partIds);
    const message = `${areMany ? 'Parts were' : 'Part was'} successfully removed`;
    dispatch(showTimeoutAlert({ type: 'success', message }));
  };
  return (
    <ConfirmModal
      sheet={sheet}
      title="Delete"
      buttonTitle="DELETE"
      loading={isLoading}
      swipeDirection={false}
      onConfirm={() => void confirm()}
    >
      <Text style={styles.text}>
        {`You are going to remove ${areMany ? `${partIds.length} items` : 'the selected item'} from this wishlist. Are you sure?`}
      </Text>
    </ConfirmModal>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 16, lineHeight: 24, color: colors.PRIMARY },
});
