import { useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { BottomSheet } from './BottomSheet';
import { ButtonSolid } from './ButtonSolid';
import { SHEET_PADDING, SheetBody } from './SheetBody';
import { SheetHeader } from './SheetHeader';
import { titleLabel } from './titleLabel';

const OPENING_DELAY_MS = 100;

type Action<Item> = (item: Item | undefined) => void;

export interface ConfirmModalHandle<Item = unknown> {
  /** Shows the sheet 100 ms later; its confirm button then runs the action. */
  open: (action?: Action<Item>) => void;
  close: () => void;
  /** What the confirm button does. */
  confirm: () => void;
  visible: boolean;
}

interface Props<Item> {
  ref?: Ref<ConfirmModalHandle<Item>>;
  /** From `useSheet`, in place of a `ref`: for a sheet that opens each time for something else. */
  sheet?: { isVisible: boolean; close: () => void };
  title?: string;
  titleEnd?: string;
  titleStyle?: StyleProp<TextStyle>;
  hideCloseIcon?: boolean;
  /** Shows a cancel button, and no cross. */
  cancelButton?: boolean;
  cancelButtonText?: string;
  /** The title of the confirm button. Without a title there is no button. */
  buttonTitle?: string;
  /** Runs first on confirming; the action given to `open` runs only when it returns something truthy. */
  onConfirm?: () => unknown;
  /** Handed to the action. */
  item?: Item;
  onOpen?: () => void;
  /** Called when the customer closes the sheet, or the caller by `ref`, but not when it hides by itself. */
  onClose?: () => void;
  /** Called when the sheet has hidden because a notification's screen or a prompt opens. */
  onForceClose?: () => void;
  /** Disables the buttons. A sheet that was opened by its `ref` hides when it turns from true to false. */
  loading?: boolean;
  disabled?: boolean;
  /** Keeps the sheet up on a press beside it, on the back button and on a swipe. */
  blockCloseAction?: boolean;
  /** False turns off closing by a swipe down. */
  swipeDirection?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  hideModalContentWhileAnimating?: boolean;
  children?: ReactNode;
}

/** The app's standard dialog: a sheet with a heading, any body and up to two buttons. */
export function ConfirmModal<Item = unknown>({
  ref,
  sheet,
  title,
  titleEnd,
  titleStyle,
  hideCloseIcon = false,
  cancelButton = false,
  cancelButtonText = 'CANCEL',
  buttonTitle,
  onConfirm,
  item,
  onOpen,
  onClose,
  onForceClose,
  loading = false,
  disabled = false,
  blockCloseAction = false,
  swipeDirection = true,
  containerStyle,
  hideModalContentWhileAnimating,
  children,
}: Props<Item>) {
  const [isOpen, setIsOpen] = useState(false);
  const isVisible = sheet?.isVisible ?? isOpen;
  const [hasBody, setHasBody] = useState(false);
  const action = useRef<Action<Item>>(undefined);

  const hide = () => (sheet ? sheet.close() : setIsOpen(false));
  const open = (newAction?: Action<Item>) => {
    setTimeout(() => {
      action.current = newAction;
      setIsOpen(true);
    }, OPENING_DELAY_MS);
  };
  const close = () => {
    hide();
    setHasBody(false);
    onClose?.();
  };
  const forceClose = () => {
    hide();
    onForceClose?.();
  };
  const confirm = () => {
    const isConfirmed = onConfirm ? onConfirm() : true;
    if (isConfirmed) action.current?.(item);
  };
  useImperativeHandle(ref, () => ({ open, close, confirm, visible: isVisible }));

  const [wasLoading, setWasLoading] = useState(loading);
  if (loading !== wasLoading) {
    setWasLoading(loading);
    if (wasLoading) setIsOpen(false);
  }

  const closeByGesture = blockCloseAction ? undefined : close;
  const hasHeading = Boolean(title || titleEnd);
  const heading = { startText: title, endText: titleEnd, textStyle: [styles.title, titleStyle] };
  const hasCross = !cancelButton && !hideCloseIcon;
  return (
    <BottomSheet
      isVisible={isVisible}
      accessibilityLabel={titleLabel(title, titleEnd) || buttonTitle}
      onBackdropPress={closeByGesture}
      onBackButtonPress={closeByGesture}
      onForceClose={forceClose}
      onSwipeDown={swipeDirection ? closeByGesture : undefined}
      onWillShow={() => setHasBody(true)}
      onShow={onOpen}
      enterMs={500}
      leaveMs={400}
      backdropOpacity={0.2}
      hideModalContentWhileAnimating={hideModalContentWhileAnimating}
      style={[containerStyle, styles.container]}
    >
      <View style={styles.frame}>
        {(hasHeading || hasCross) && (
          <SheetHeader
            title={hasHeading ? heading : undefined}
            cross={hasCross ? 21 : undefined}
            onClose={close}
            style={styles.header}
          />
        )}
        {hasBody && <SheetBody>{children}</SheetBody>}
        {(cancelButton || buttonTitle) && (
          <View style={styles.buttons}>
            {cancelButton && (
              <View style={styles.button}>
                <ButtonSolid
                  fullWidth
                  title={cancelButtonText}
                  textStyle={styles.buttonText}
                  disabled={disabled || loading}
                  onPress={close}
                />
              </View>
            )}
            {buttonTitle && (
              <View style={styles.button}>
                <ButtonSolid
                  fullWidth
                  title={buttonTitle}
                  textStyle={styles.buttonText}
                  disabled={disabled || loading}
                  loading={loading}
                  onPress={confirm}
                />
              </View>
            )}
          </View>
        )}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  container: { backgroundColor: '#fff', borderTopLeftRadius: 10, borderTopRightRadius: 10 },
  frame: { flexShrink: 1, minHeight: 110, padding: SHEET_PADDING },
  header: { marginBottom: 15 },
  title: { fontSize: 20 },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 15, marginTop: 15 },
  button: { flex: 1 },
  buttonText: { fontSize: 16 },
});
