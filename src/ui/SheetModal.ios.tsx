import { useEffect, useEffectEvent, useState } from 'react';
import { Modal, StyleSheet } from 'react-native';
import { Overlay } from '@/platform/Overlay';
import { useIsPickerOpen } from '@/platform/pickerWindow';
import type { SheetModalProps } from './SheetModal';

/** iOS reports nothing for a modal that it has never shown, such as one on a screen beneath another. */
const LONGEST_CLOSING_MS = 1000;

/**
 * The window of a sheet. iOS shows one modal at a time, so a sheet within a sheet is an overlay. The outer
 * one stays a modal: an overlay would cover whatever iOS shows for a text field, such as its menu.
 */
export function SheetModal({ isOpen, onClosed, isNested, children }: SheetModalProps) {
  const isPickerOpen = useIsPickerOpen();
  const [isVisible, setIsVisible] = useState(false);
  // iOS neither opens nor closes a modal beneath the photo picker: wait until that is closed.
  if (isVisible !== isOpen && !isPickerOpen) setIsVisible(isOpen);

  const isClosing = !isOpen && !isVisible;
  const reportClosed = useEffectEvent(onClosed);
  useEffect(() => {
    if (!isClosing) return;
    const timer = setTimeout(() => reportClosed(), isNested ? 0 : LONGEST_CLOSING_MS);
    return () => clearTimeout(timer);
  }, [isClosing, isNested]);

  if (isNested) return isOpen && <Overlay style={StyleSheet.absoluteFill}>{children}</Overlay>;
  return (
    <Modal transparent visible={isVisible} onDismiss={onClosed}>
      {children}
    </Modal>
  );
}
