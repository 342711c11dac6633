/*
 * Shows the list's name in a row with what suits its ownership: an edit button for the customer's
 * own list, a note for a system list, or a badge and a save link for a shared one. Editing and
 * saving are left to the parent; only the explanation behind the badge is opened and closed here.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Wishlist } from '@/api/records/cart';
import { colors } from '@/ui/colors';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/ConfirmModal';
import { fonts } from '@/ui/fonts';
import { Icons } from '@/ui/Icons';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { SystemListInfo } from '../parts/SystemListInfo';

interface Props {
  wishlistSingle: Wishlist;
  /** Whether the list is somebody else's, once that is known. */
  isShared: boolean | undefined;
  /**
   * Adds a small spinner before the name, which stays visible meanwhile.
   */
  isLoading: boolean;
  onEdit: () => void;
  onSave: () => void;
}

/** The list's name, and what can be done with the list itself. */
export function WishlistHeading({ wishlistSingle, isShared, isLoading, onEdit, onSave }: Props) {
  // The modal is mounted only for a shared list, together with the badge that opens it; otherwise
  // the ref is null.
  const info = useRef<ConfirmModalHandle>(null);
  const { name, isSystem } = wishlistSingle;
  // The comparison with `false` matters: while `isShared` is undefined, `!isShared` would already
  // offer editing of a list that may be somebody else's. The name can be pressed under the same
  // condition as the edit icon.
  const canEdit = isShared === false && !isSystem;
  return (
    <View style={styles.row}>
      {isLoading && <LoadingSpinner size="small" />}
      <Text role="heading" onPress={canEdit ? onEdit : undefined} style={styles.name}>
        {name}
      </Text>
      {isSystem && !isShared && <SystemListInfo />}
      {canEdit && (
        <Pressable role="button" aria-label="Edit wishlist" hitSlop={10} onPress={onEdit}>
          <Icons name="edit" fill={colors.MAIN_ACTION} />
        </Pressable>
      )}
      {isShared && (
        <>
          <Pressable role="button" hitSlop={10} onPress={() => info.current?.open()}>
            <Text style={styles.badge}>SHARED</Text>
          </Pressable>
          <Pressable role="button" hitSlop={10} onPress={onSave}>
            <Text style={styles.save}>SAVE</Text>
          </Pressable>
          <ConfirmModal
            ref={info}
            hideCloseIcon
            buttonTitle="OK"
            onConfirm={() => info.current?.close()}
          >
            <Text style={styles.info}>
              This wishlist was shared with you. You can save it in your profile for future use or
              add these parts to your cart at once
            </Text>
          </ConfirmModal>
        </>
      )}
    </View>
  );
}

/**
 * The name may shrink, so a long one wraps instead of pushing the buttons out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { flexShrink: 1, fontSize: 20, fontFamily: fonts.bold, color: colors.PRIMARY },
  badge: {
    paddingVertical: 3,
    paddingHorizontal: 6,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 11,
    fontFamily: fonts.bold,
    color: '#fff',
    backgroundColor: colors.PRODUCT_UNAVAILABLE,
  },
  save: {
    fontSize: 14,
    fontFamily: fonts.medium,
    color: colors.PRIMARY,
    textDecorationLine: 'underline',
  },
  info: { fontSize: 16, lineHeight: 24, color: colors.PRIMARY },
});
