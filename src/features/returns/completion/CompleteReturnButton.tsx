/*
 * Asks for confirmation before it lets the parent send the prepared returns. The button opens the
 * dialog, and confirming closes it and hands `onComplete` to `afterSheet`. The parent owns the
 * progress through `isCompleting`, which feeds the button, the dialog and the waiting message
 * alike.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { afterSheet } from '@/ui/afterSheet';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/ConfirmModal';
import { Text } from '@/ui/Text';
import { WaitNotice } from '../request/WaitNotice';

interface Props {
  isCompleting: boolean;
  disabled: boolean;
  /**
   * Called only after a confirmation, never by the button itself.
   */
  onComplete: () => void;
}

/** The button that sends the prepared returns after a confirmation. A modal blocks the screen meanwhile. */
export function CompleteReturnButton({ isCompleting, disabled, onComplete }: Props) {
  const sheet = useRef<ConfirmModalHandle>(null);
  const confirm = () => {
    sheet.current?.close();
    // The dialog is told to close first, since the waiting message opens as soon as the parent
    // sets `isCompleting`.
    afterSheet(onComplete, () => true);
  };
  return (
    <>
      <ButtonSolid
        fullWidth
        title="COMPLETE RETURN"
        backgroundColor={colors.PRIMARY}
        loading={isCompleting}
        disabled={disabled}
        onPress={() => sheet.current?.open()}
        style={styles.button}
      />
      <ConfirmModal
        ref={sheet}
        cancelButton
        title="Return"
        cancelButtonText="Cancel"
        buttonTitle="Confirm"
        loading={isCompleting}
        onConfirm={confirm}
      >
        <Text style={styles.text}>
          Please confirm that you want to create a return with the selected item(s).
        </Text>
      </ConfirmModal>
      <WaitNotice loading={isCompleting} message="Processing..." />
    </>
  );
}

const styles = StyleSheet.create({
  button: { flex: 1 },
  text: { fontSize: 14, lineHeight: 21, color: colors.PRIMARY },
});
