/*
 * Shows the detector's card in a fading window and the camera in a window beside it, both driven
 * by the same detector object.
 */
import { StyleSheet } from 'react-native';
import { AlertMessageModal } from '@/ui/AlertMessageModal';
import { FadingModal } from '@/ui/FadingModal';
import { CameraModal } from '@/ui/photo/CameraModal';
import { Pressable } from '@/ui/Pressable';
import { useForceClose } from '@/ui/useForceClose';
import { NumberPlateDetector } from './NumberPlateDetector';
import type { useNumberPlateDetector } from './useNumberPlateDetector';

interface Props {
  detector: ReturnType<typeof useNumberPlateDetector>;
  visible: boolean;
  onClose: () => void;
}

/** The window in which a photo of a number plate is chosen. */
export function NumberPlateDetectorModal({ detector, visible, onClose }: Props) {
  // Whether the camera is visible is kept in the detector, not in this window. If only the dialog
  // closed, the camera could reappear as soon as the dialog is opened again.
  useForceClose(() => {
    detector.closeCamera();
    onClose();
  });
  // The backdrop comes before the card and so lies beneath it: only presses outside the card close
  // the window.
  return (
    <>
      <FadingModal visible={visible} onRequestClose={onClose}>
        <Pressable aria-hidden tabIndex={-1} style={StyleSheet.absoluteFill} onPress={onClose} />
        <NumberPlateDetector {...detector} onClose={onClose} />
        <AlertMessageModal />
      </FadingModal>
      {visible && (
        <CameraModal
          isVisible={detector.isCameraVisible}
          onClose={detector.closeCamera}
          onCapture={(path) => void detector.onCapturePhoto(path)}
          featureName="NumberPlateDetector"
        />
      )}
    </>
  );
}
