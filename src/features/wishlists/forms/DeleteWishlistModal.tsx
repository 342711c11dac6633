/*
 * Asks for confirmation in a sheet, then deletes the wishlist through the API. The parent opens it
 * through the ref with a list, which the sheet keeps as its content; the confirm handler and the
 * displayed name both read it from there. Success ends in onComplete, a failure in an error alert.
 */
import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import type { Wishlist } from '@/api/records/cart';
import { showError } from '@/api/showErrorBody';
import { useDeleteWishlistMutation } from '@/api/wishlistsApi';
import { useAppDispatch } from '@/store/hooks';
import { colors } from '@/ui/colors';
import { ConfirmModal } from '@/ui/ConfirmModal';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';
import { useSheet } from '@/ui/useSheet';

export interface DeleteWishlistModalHandle {
  openModal: (list: Wishlist) => void;
}

interface Props {
  ref?: Ref<DeleteWishlistModalHandle>;
  onComplete: () => void;
}

/** Deletes a wishlist once the customer has confirmed it. */
export function DeleteWishlistModal({ ref, onComplete }: Props) {
  const dispatch = useAppDispatch();
  const sheet = useSheet<Wishlist>();
  const list = sheet.content;
  const [deleteWishlist, { isLoading }] = useDeleteWishlistMutation();

  // Without a dependency array the handle is rebuilt on each render, so it holds the current
  // sheet.open.
  useImperativeHandle(ref, () => ({ openModal: sheet.open }));
  const confirm = async () => {
    if (!list) return;
    const { error } = await deleteWishlist(list.id);
    // Closes after a failure too, so another try has to start with openModal.
    sheet.close();
    if (error) dispatch(showError(error));
    else onComplete();
  };
  return (
    <ConfirmModal
      sheet={sheet}
      title="Delete"
      titleEnd="Wishlist"
      buttonTitle="DELETE"
      loading={isLoading}
      swipeDirection={false}
      onConfirm={() => void confirm()}
    >
      <Text style={styles.name}>{list?.name}</Text>
      <Text style={styles.question}>Are you sure you want to delete this wishlist?</Text>
    </ConfirmModal>
  );
}

const styles = StyleSheet.create({
  name: { marginBottom: 10, fontSize: 16, fontFamily: fonts.bold, color: colors.PRIMARY },
  question: { fontSize: 16, lineHeight: 24, color: colors.PRIMARY },
});
