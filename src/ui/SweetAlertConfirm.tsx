/*
 * Shows a question with two equally wide buttons in a fading modal and passes each press straight
 * to the caller. It holds no state: `visible` alone decides whether it is shown, and a handler
 * that leaves `visible` true leaves the dialog open.
 */
import { StyleSheet, View } from 'react-native';
import { ButtonSolid } from './ButtonSolid';
import { colors } from './colors';
import { FadingModal } from './FadingModal';
import { fonts } from './fonts';
import { Text } from './Text';

interface Props {
  visible: boolean;
  /**
   * Without it there is no title line, and the message becomes the dialog's accessible name.
   */
  header?: string;
  message: string;
  /** The left button and the back button. */
  onCancel: () => void;
  /**
   * Called by the right button only.
   */
  onConfirm: () => void;
  leftButtonText?: string;
  rightButtonText?: string;
}

/** A confirmation dialog in the middle of the screen. It never hides by itself: both handlers have to. */
export function SweetAlertConfirm({
  visible,
  header,
  message,
  onCancel,
  onConfirm,
  leftButtonText = 'CANCEL',
  rightButtonText = 'OK',
}: Props) {
  // The modal's close request shares `onCancel` with the left button, so that handler must be fit
  // to run without a press on the button.
  return (
    <FadingModal visible={visible} onRequestClose={onCancel}>
      <View role="alertdialog" aria-label={header ?? message} style={styles.box}>
        {header && <Text style={styles.header}>{header}</Text>}
        <Text style={styles.message}>{message}</Text>
        <View style={styles.buttons}>
          <View style={styles.button}>
            <ButtonSolid fullWidth title={leftButtonText} onPress={onCancel} />
          </View>
          <View style={styles.button}>
            <ButtonSolid fullWidth title={rightButtonText} onPress={onConfirm} />
          </View>
        </View>
      </View>
    </FadingModal>
  );
}

/**
 * Both button wrappers have `flex: 1`, which splits the row evenly however long the two captions
 * are.
 */
const styles = StyleSheet.create({
  box: {
    marginHorizontal: 20,
    paddingHorizontal: 20,
    paddingVertical: 10,
    overflow: 'hidden',
    backgroundColor: '#fff',
    borderRadius: 4,
  },
  header: {
    padding: 10,
    fontSize: 16,
    fontFamily: fonts.bold,
    color: colors.PRIMARY,
    textAlign: 'center',
  },
  message: { marginVertical: 20, color: colors.PRIMARY, textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 15, marginBottom: 10 },
  button: { flex: 1 },
});
