import { Pressable, StyleSheet } from 'react-native';
import { AlertMessageModal } from '@/ui/AlertMessageModal';
import { FadingModal } from '@/ui/FadingModal';
import { NumberPlateDetector } from './NumberPlateDetector';
import { useNumberPlateDetector } from './useNumberPlateDetector';

interface Props {
  visible: boolean;
  onClose: () => void;
  onResult: (plate: string) => void;
}

/** The window in which a photo of a number plate is chosen. It keeps the photo while it is closed. */
export function NumberPlateDetectorModal({ visible, onClose, onResult }: Props) {
  const detector = useNumberPlateDetector(onResult);
  return (
    <FadingModal visible={visible} onRequestClose={onClose}>
      <Pressable aria-hidden tabIndex={-1} style={StyleSheet.absoluteFill} onPress={onClose} />
      <NumberPlateDetector {...detector} onClose={onClose} />
      <AlertMessageModal />
    </FadingModal>
  );
}
