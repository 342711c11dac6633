import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { afterSheet } from '@/ui/afterSheet';
import { colors } from '@/ui/colors';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/ConfirmModal';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';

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
  const sheet = useRef<ConfirmModalHandle>(null);
  const [partIds, setPartIds] = useState<number[]>([]);
  useImperativeHandle(ref, () => ({
    openModal(next) {
      setPartIds(next);
      sheet.current?.open();
    },
  }));
  const choose = (action: Action) => {
    sheet.current?.close();
    afterSheet(() => onSelectAction(action, partIds));
  };
  return (
    <ConfirmModal ref={sheet} title="Actions" swipeDirection={false}>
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
