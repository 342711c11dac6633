import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { LoadingSpinner } from '@/ui/LoadingSpinner';

interface Props {
  /** The content is being refetched. */
  isRunning: boolean;
  /** The size of the spinner. */
  size?: 'small' | 'large';
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Keeps content visible during a refetch, under a spinner that blocks presses. */
export const RefetchOverlay = ({ isRunning, size = 'small', style, children }: Props) => (
  <View aria-busy={isRunning} style={style}>
    {children}
    {isRunning && (
      <View style={styles.cover}>
        <LoadingSpinner size={size} />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.8)',
  },
});
