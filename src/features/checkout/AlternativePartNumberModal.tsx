import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/ui/colors';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/ConfirmModal';
import { Text } from '@/ui/Text';

export interface AlternativePartNumberModalHandle {
  openModal: (numbers?: string[]) => void;
}

/** The sheet with a part's other numbers. One serves for all rows of a list. */
export function AlternativePartNumberModal({
  ref,
}: {
  ref: Ref<AlternativePartNumberModalHandle>;
}) {
  const sheet = useRef<ConfirmModalHandle>(null);
  const [text, setText] = useState('');
  useImperativeHandle(ref, () => ({
    openModal(numbers = []) {
      setText(numbers.join(', '));
      sheet.current?.open();
    },
  }));
  return (
    <ConfirmModal ref={sheet} title="Alternative" titleEnd="P/N" swipeDirection={false}>
      <Text selectable style={styles.numbers}>
        {text}
      </Text>
    </ConfirmModal>
  );
}

const styles = StyleSheet.create({
  numbers: { fontSize: 16, lineHeight: 22, color: colors.PRIMARY },
});
