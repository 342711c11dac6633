import { useEffect, useEffectEvent } from 'react';
import { Modal, type ModalProps } from 'react-native';

export interface SheetModalProps extends Pick<
  ModalProps,
  'accessibilityLabel' | 'onRequestClose' | 'children'
> {
  isOpen: boolean;
  /** Called once the window has gone, after `isOpen` has turned false. */
  onClosed: () => void;
  /** The sheet is part of another sheet. */
  isNested: boolean;
}

/** The window of a sheet. */
export function SheetModal({ isOpen, onClosed, isNested: _isNested, ...modal }: SheetModalProps) {
  const reportClosed = useEffectEvent(onClosed);
  useEffect(() => {
    if (!isOpen) reportClosed();
  }, [isOpen]);
  return isOpen && <Modal transparent statusBarTranslucent navigationBarTranslucent {...modal} />;
}
