import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { FullWindowOverlay } from 'react-native-screens';
import type { FadingModal as Modal } from './FadingModal';

/** A modal can't open here while a sheet is up: it would be lost, and each later one with it. */
export const FadingModal = ({
  visible,
  backdropOpacity = 0.5,
  children,
}: ComponentProps<typeof Modal>) =>
  visible && (
    <FullWindowOverlay>
      <Animated.View
        entering={FadeIn}
        style={[styles.backdrop, { backgroundColor: `rgba(0, 0, 0, ${backdropOpacity})` }]}
      >
        {children}
      </Animated.View>
    </FullWindowOverlay>
  );

const styles = StyleSheet.create({ backdrop: { flex: 1, justifyContent: 'center' } });
