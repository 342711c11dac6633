/*
 * Lets the customer pick another of their wishlists in a sheet and moves or copies parts there.
 * openModal stores the parts and the possible targets as the sheet's content; the buttons then
 * call run, which validates the selection, sends the requests and reports the outcome. A move also
 * takes the parts off the current list, while a copy only adds them to the target. The sheet
 * closes after success and stays open after a failure, so that the customer can try again.
 */
import { useImperativeHandle, useState, type Ref } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import type { RequestError } from '@/api/BaseQueryError';
import type { Wishlist } from '@/api/records/cart';
import { refetchQuery } from '@/api/refetchQuery';
import { showError } from '@/api/showErrorBody';
import { wishlistsApi } from '@/api/wishlistsApi';
import { showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectWishlistState } from '@/store/wishlistSlice';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { ConfirmModal } from '@/ui/ConfirmModal';
import { Select } from '@/ui/Select';
import { Text } from '@/ui/Text';
import { useSheet } from '@/ui/useSheet';
import { addThenRemove } from '../parts/addThenRemove';

type Action = 'move' | 'copy';

interface Choice {
  /** The action that the customer has already chosen. Without it, the sheet offers both. */
  type?: Action;
  /**
   * All of them go to the same target. Their count also decides between singular and plural in the
   * texts.
   */
  partIds: number[];
}

export interface MoveCopyWishlistModalHandle {
  openModal: (choice: Choice) => void;
}

interface Props {
  ref?: Ref<MoveCopyWishlistModalHandle>;
  /**
   * The list that a move takes the parts from. It isn't offered as a target.
   */
  wishlistSingle: Wishlist;
  /** The list is somebody else's: parts can't be taken off it. */
  isShared: boolean;
  /** Called with the ids of the parts that were moved away. */
  updatePartsAfterDelete: (partIds: number[]) => void;
  /** Called after a failed request that may have changed the list all the same: refetch the list. */
  onMayHaveChanged: () => void;
}

/**
 * Keeps handleSubmit from running the action while no wishlist is selected.
 */
const RULES = { required: true };

/** Moves or copies parts to another wishlist. */
export function MoveCopyWishlistModal({
  ref,
  wishlistSingle,
  isShared,
  updatePartsAfterDelete,
  onMayHaveChanged,
}: Props) {
  const dispatch = useAppDispatch();
  const { wishlist } = useAppSelector(selectWishlistState);
  // The targets are fixed on opening: if the lists in the store change later, the options on
  // display stay the same.
  const sheet = useSheet<Choice & { targets: Wishlist[] }>();
  // The component also renders while the sheet has no content; the empty arrays keep the texts and
  // the select working then.
  const { type, partIds = [], targets = [] } = sheet.content ?? {};
  // The action under way. Its button shows the progress, while the select and the buttons are
  // disabled so that a second request can't start.
  const [running, setRunning] = useState<Action>();
  const { control, reset, handleSubmit } = useForm<{ identifier: Wishlist | null }>({
    defaultValues: { identifier: null },
  });

  useImperativeHandle(ref, () => ({
    openModal(choice) {
      // Drops the target picked at an earlier opening, which may be missing from the new targets.
      reset();
      // With a system list 1 and ordinary lists 2 and 3, opening the sheet from list 2 offers only
      // list 3.
      const isTarget = ({ id, isSystem }: Wishlist) => id !== wishlistSingle.id && !isSystem;
      sheet.open({ ...choice, targets: wishlist.filter(isTarget) });
    },
  }));

  const run = (action: Action) =>
    void handleSubmit(async ({ identifier: target }) => {
      // RULES already demands a value, but the form's type allows null; this check narrows it.
      if (!target) return;
      setRunning(action);
      const added = { identifier: target.id, partIds };
      // The annotation gives both branches one shape. A copy yields no hasChanged, so its failure
      // doesn't call onMayHaveChanged: copying leaves the current list as it is.
      const { error, hasChanged }: { error?: RequestError; hasChanged?: boolean } =
        action === 'move'
          ? await dispatch(addThenRemove(added, { identifier: wishlistSingle.id, partIds }))
          : await dispatch(
              wishlistsApi.endpoints.addWishlistParts.initiate(added, { track: false }),
            );
      setRunning(undefined);
      if (error) {
        dispatch(showError(error));
        if (hasChanged) onMayHaveChanged();
        return;
      }
      const done = action === 'move' ? 'moved' : 'copied';
      const message = `${partIds.length > 1 ? 'Products were' : 'Product was'} successfully ${done}`;
      dispatch(showTimeoutAlert({ type: 'success', message }));
      // After a move the parent takes the parts off its list. A copy changes only the target, so
      // the lists are loaded again instead.
      if (action === 'move') updatePartsAfterDelete(partIds);
      else void dispatch(refetchQuery(wishlistsApi.endpoints.getWishlists, { partsLimit: 0 }));
      sheet.close();
    })();

  // Without a type, the customer's own list gets both buttons and a shared one only COPY. With a
  // type, an own list shows that action beside CANCEL.
  const canMove = !isShared && type !== 'copy';
  const canCopy = type !== 'move';
  const aim = type ?? (isShared ? 'Copy' : 'Move or Copy');
  return (
    <ConfirmModal
      sheet={sheet}
      title={canMove ? 'Move' : 'Copy'}
      titleEnd="To"
      swipeDirection={false}
    >
      <Text style={styles.text}>
        {`Please select a wishlist to ${aim} the selected part${partIds.length > 1 ? 's' : ''}`}
      </Text>
      <Select
        control={control}
        name="identifier"
        placeholder="Select a wishlist"
        rules={RULES}
        data={targets}
        disabled={running !== undefined}
        onValueChange={() => undefined}
      />
      <View style={styles.buttons}>
        {type && !isShared && (
          <ButtonOutlined
            title="CANCEL"
            disabled={running !== undefined}
            onPress={sheet.close}
            style={styles.button}
          />
        )}
        {canCopy && (
          <ButtonSolid
            title="COPY"
            disabled={running !== undefined}
            loading={running === 'copy'}
            onPress={() => run('copy')}
            style={styles.button}
          />
        )}
        {canMove && (
          <ButtonSolid
            title="MOVE"
            disabled={running !== undefined}
            loading={running === 'move'}
            onPress={() => run('move')}
            style={styles.button}
          />
        )}
      </View>
    </ConfirmModal>
  );
}

/**
 * flex: 1 splits the row evenly: a lone button spans it, and two get equal widths.
 */
const styles = StyleSheet.create({
  text: { marginBottom: 15, fontSize: 16, lineHeight: 24, color: colors.PRIMARY },
  buttons: { flexDirection: 'row', gap: 15 },
  button: { flex: 1 },
});
