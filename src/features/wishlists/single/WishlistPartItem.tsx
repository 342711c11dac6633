import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { mayHaveChanged } from '@/api/BaseQueryError';
import type { Wishlist } from '@/api/records/cart';
import { showError } from '@/api/showErrorBody';
import { useRemoveWishlistPartsMutation } from '@/api/wishlistsApi';
import { showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { CarWishlistItem } from '../parts/CarWishlistItem';

interface Props extends Omit<ComponentProps<typeof CarWishlistItem>, 'children'> {
  wishlistSingle: Wishlist;
  /** Whether the list is somebody else's, as far as that is known. */
  shared: boolean | undefined;
  /** There is a list that the part can go to. */
  isMoveCopyButton: boolean;
  moveCopy: () => void;
  /** The parts have just changed places: a press may be meant for another one. */
  isMoving: boolean;
  updatePartsAfterDelete: (partIds: number[]) => void;
  /** Called after a failed request that may have changed the list all the same: refetch the list. */
  onMayHaveChanged: () => void;
}

/** One part of the list as a card. */
export function WishlistPartItem({
  wishlistSingle,
  shared,
  isMoveCopyButton,
  moveCopy,
  isMoving,
  updatePartsAfterDelete,
  onMayHaveChanged,
  ...card
}: Props) {
  const dispatch = useAppDispatch();
  const [removeWishlistParts, { isLoading }] = useRemoveWishlistPartsMutation();
  const { id, name } = card.part;
  const action = shared ? 'Copy' : 'Move';

  const remove = async () => {
    const partIds = [id];
    const { error } = await removeWishlistParts({ identifier: wishlistSingle.id, partIds });
    if (error) {
      dispatch(showError(error));
      if (mayHaveChanged(error)) onMayHaveChanged();
      return;
    }
    updatePartsAfterDelete(partIds);
    const message = 'Part was successfully removed';
    dispatch(showTimeoutAlert({ type: 'success', message }));
  };
  return (
    <CarWishlistItem {...card}>
      <View style={styles.row}>
        {isMoveCopyButton && (
          <ButtonSolid
            title={action.toUpperCase()}
            aria-label={`${action} ${name}`}
            disabled={isLoading}
            onPress={moveCopy}
            textStyle={styles.text}
            style={styles.button}
          />
        )}
        {shared === false && (
          <ButtonSolid
            title="DELETE"
            aria-label={`Delete ${name}`}
            disabled={isMoving}
            loading={isLoading}
            onPress={() => void remove()}
            textStyle={styles.text}
            style={styles.button}
          />
        )}
      </View>
    </CarWishlistItem>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-evenly' },
  button: { paddingVertical: 5, backgroundColor: '#fff' },
  text: { fontSize: 12, color: colors.PRIMARY },
});
