import type { ReactNode } from 'react';
import { Modal } from 'react-native';

interface Props {
  isVisible: boolean;
  onRequestClose: () => void;
  children: ReactNode;
}

/** The window of the camera, which slides in. */
export const CameraWindow = ({ isVisible, ...modal }: Props) => (
  <Modal
    visible={isVisible}
    animationType="slide"
    statusBarTranslucent
    navigationBarTranslucent
    accessibilityLabel="Camera"
    {...modal}
  />
);
