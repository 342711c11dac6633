import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View, type ViewProps } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { colors } from './colors';

interface Props extends ViewProps {
  height?: number;
}

/** Stands in for content that is still loading: a grey block with a shade passing over it. */
export function LoadingPlaceholder({ height, style, ...props }: Props) {
  return (
    <View {...props} style={[styles.block, { height }, style]}>
      <Animated.View style={[StyleSheet.absoluteFill, motion.glimmer]}>
        <LinearGradient
          colors={[colors.GREY_LIGHT, colors.MENU_ICON, colors.GREY_LIGHT]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    width: '100%',
    borderRadius: 5,
    overflow: 'hidden',
    backgroundColor: colors.GREY_LIGHT,
  },
});

const motion = css.create({
  glimmer: {
    opacity: 0.35,
    animationName: {
      from: { transform: [{ translateX: '-100%' }] },
      to: { transform: [{ translateX: '100%' }] },
    },
    animationDuration: '1.2s',
    animationIterationCount: 'infinite',
  },
});
