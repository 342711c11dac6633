/*
 * Shows part numbers, joined by commas, in a sheet that its owner opens through a ref. `openModal`
 * hands the numbers to the sheet, whose content is then rendered, so they needn't be passed as
 * props.
 */
import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/ui/colors';
import { ConfirmModal } from '@/ui/ConfirmModal';
import { Text } from '@/ui/Text';
import { useSheet } from '@/ui/useSheet';

export interface AlternativePartNumberModalHandle {
  openModal: (numbers?: string[]) => void;
}

/** The sheet with a part's other numbers. One serves for all rows of a list. */
export function AlternativePartNumberModal({
  ref,
}: {
  ref: Ref<AlternativePartNumberModalHandle>;
}) {
  const sheet = useSheet<string[] | undefined>();
  // Without a dependency list the handle is renewed after every render, so it never keeps an
  // outdated `open`.
  useImperativeHandle(ref, () => ({ openModal: sheet.open }));
  return (
    <ConfirmModal sheet={sheet} title="Alternative" titleEnd="P/N" swipeDirection={false}>
      <Text selectable style={styles.numbers}>
        {sheet.content?.join(', ')}
      </Text>
    </ConfirmModal>
  );
}

const styles = StyleSheet.create({
  numbers: { fontSize: 16, lineHeight: 22, color: colors.PRIMARY },
});
