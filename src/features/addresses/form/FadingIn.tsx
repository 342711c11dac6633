/*
 * Fades its children in over 500 ms; the 'backwards' fill keeps them transparent during the 50 ms
 * delay, so they don't flash first.
 */
import type { ReactNode } from 'react';
import Animated, { css } from 'react-native-reanimated';

export const FadingIn = ({ children }: { children: ReactNode }) => (
  <Animated.View style={motion.appear}>{children}</Animated.View>
);

const motion = css.create({
  appear: {
    animationName: { from: { opacity: 0 } },
    animationDuration: '500ms',
    animationDelay: '50ms',
    animationFillMode: 'backwards',
  },
});
