import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { SlideInDown } from 'react-native-reanimated';
import { Overlay } from '@/platform/Overlay';
import type { CameraWindow as Modal } from './CameraWindow';

/** An overlay, as iOS shows no modal above the dialog or the sheet that opens the camera. */
export const CameraWindow = ({ isVisible, ...overlay }: ComponentProps<typeof Modal>) =>
  isVisible && <Overlay entering={SlideInDown} style={StyleSheet.absoluteFill} {...overlay} />;
