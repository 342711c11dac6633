/*
 * Offers three actions for a set of parts and reports the one tapped, without carrying it out. The
 * part ids come in through the ref's openModal, are kept as the sheet's content and go back to the
 * parent with the action. The parent may open another sheet in response, so the callback waits for
 * this one.
 */
import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { afterSheet } from '@/ui/afterSheet';
import { colors } from '@/ui/colors';
import { ConfirmModal } from '@/ui/ConfirmModal';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';
import { useSheet } from '@/ui/useSheet';

export interface WishlistActionsModalHandle {
  openModal: (partIds: number[]) => void;
}

/**
 * Action is derived from these keys, but the rows and their order come from the array in the JSX,
 * so a new action has to be added in both places.
 */
const ACTIONS = { move: 'Move', copy: 'Copy', delete: 'Delete' };
type Action = keyof typeof ACTIONS;

interface Props {
  ref?: Ref<WishlistActionsModalHandle>;
  /** Called with the choice once the sheet has closed. */
  onSelectAction: (action: Action, partIds: number[]) => void;
}

/** Asks whether to move, copy or delete the selected parts. */
export function WishlistActionsModal({ ref, onSelectAction }: Props) {
  const sheet = useSheet<number[]>();
  const { content: partIds = [] } = sheet;
  useImperativeHandle(ref, () => ({ openModal: sheet.open }));
  const choose = (action: Action) => {
    sheet.close();
    // The callback runs through afterSheet and not at once, because the parent answers by opening
    // the next sheet. The ids are those of the render that was tapped, so closing does not lose
    // them.
    afterSheet(() => onSelectAction(action, partIds));
  };
  return (
    <ConfirmModal sheet={sheet} title="Actions" swipeDirection={false}>
      {(['move', 'copy', 'delete'] as const).map((action) => (
        <PressableView key={action} style={styles.row} onPress={() => choose(action)}>
          <Text style={styles.name}>{ACTIONS[action]}</Text>
        </PressableView>
      ))}
    </ConfirmModal>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 12, borderTopWidth: 1, borderTopColor: colors.GREY_LIGHT },
  name: { fontSize: 16, color: colors.PRIMARY },
});
