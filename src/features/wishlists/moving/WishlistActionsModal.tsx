import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { afterSheet } from '@/ui/afterSheet';
import { colors } from '@/ui/colors';
import { ConfirmModal } from '@/ui/ConfirmModal';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';
import { useSheet } from '@/ui/useSheet';

export interface WishlistActionsModalHandle {
  /** For the parts with these ids. */
  openModal: (partIds: number[]) => void;
}

const ACTIONS = { move: 'Move', copy: 'Copy', delete: 'Delete' };
type Action = keyof typeof ACTIONS;

interface Props {
  ref?: Ref<WishlistActionsModalHandle>;
  /** Told of the choice when the sheet has gone. */
  onSelectAction: (action: Action, partIds: number[]) => void;
}

/** Asks the customer what is to be done with the parts that she has ticked. */
export function WishlistActionsModal({ ref, onSelectAction }: Props) {
  const sheet = useSheet<number[]>();
  const { content: partIds = [] } = sheet;
  useImperativeHandle(ref, () => ({ openModal: sheet.open }));
  const choose = (action: Action) => {
    sheet.close();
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
