import { useState, type ReactNode } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { CLOSE_ANIMATION } from '@/platform/closeAnimation';

interface Props {
  visible: boolean;
  /** The phone's back button, or Escape in a browser. */
  onRequestClose?: () => void;
  backdropOpacity?: number;
  children: ReactNode;
}

/** A window over the whole screen that fades in and out, with its content in the middle. */
export function FadingModal({ visible, onRequestClose, backdropOpacity = 0.5, children }: Props) {
  const [wasVisible, setWasVisible] = useState(false);
  const [openings, setOpenings] = useState(0);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) setOpenings(openings + 1);
  }
  if (openings === 0) return null;
  return (
    <Modal
      // In a browser, modals stack in the order in which they are mounted: remount this one on each opening.
      key={openings}
      visible={visible}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={visible ? 'fade' : CLOSE_ANIMATION}
      onRequestClose={onRequestClose}
    >
      <View
        // Takes the focus when the window opens, so that no button or link in it does.
        tabIndex={-1}
        style={[styles.backdrop, { backgroundColor: `rgba(0, 0, 0, ${backdropOpacity})` }]}
      >
        {children}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'center', outlineWidth: 0 },
});
