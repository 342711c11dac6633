import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { FadeIn } from 'react-native-reanimated';
import { Overlay } from '@/platform/Overlay';
import type { FadingModal as Modal } from './FadingModal';

/** An overlay, as iOS never shows a modal that opens while a sheet is open, nor any modal after that. */
export const FadingModal = ({
  visible,
  backdropOpacity = 0.5,
  onRequestClose,
  children,
}: ComponentProps<typeof Modal>) =>
  visible && (
    <Overlay
      entering={FadeIn}
      onRequestClose={onRequestClose}
      style={[styles.backdrop, { backgroundColor: `rgba(0, 0, 0, ${backdropOpacity})` }]}
    >
      {children}
    </Overlay>
  );

const styles = StyleSheet.create({ backdrop: { flex: 1, justifyContent: 'center' } });
