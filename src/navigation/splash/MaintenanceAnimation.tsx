import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { Circle, G, Path, Rect, Svg } from 'react-native-svg';
import { colors } from '@/ui/colors';

const SIZE = 200;
const FRAMES = 240;
const LOOP = { duration: 4000, easing: Easing.linear };
const TEETH = [0, 45, 90, 135, 180, 225, 270, 315];

/** A gear that moves on by three steps while a wrench swings, over and over. */
export function MaintenanceAnimation() {
  const frame = useSharedValue(0);
  useEffect(() => {
    frame.set(withRepeat(withTiming(FRAMES, LOOP), -1));
  }, [frame]);

  const gear = useAnimatedStyle(() => {
    const angle = interpolate(
      frame.get(),
      [30, 57, 72, 99, 114, 141],
      [0, 30, 30, 60, 60, 90],
      'clamp',
    );
    return { transform: [{ rotate: `${angle}deg` }] };
  });
  const wrench = useAnimatedStyle(() => {
    const angle = interpolate(
      frame.get(),
      [30, 53, 75, 98, 121, 143, 166],
      [0, 45, 0, 45, 0, 45, 0],
      'clamp',
    );
    return { transform: [{ rotate: `${angle}deg` }] };
  });

  return (
    <View aria-hidden style={styles.box}>
      <Animated.View style={[styles.layer, gear]}>
        <Svg width={SIZE} height={SIZE} viewBox="-200 -200 400 400">
          <Circle r={82} fill="none" stroke="#fff" strokeWidth={44} />
          {TEETH.map((angle) => (
            <Rect
              key={angle}
              x={-21}
              y={-142}
              width={42}
              height={48}
              rx={8}
              fill="#fff"
              transform={`rotate(${angle})`}
            />
          ))}
        </Svg>
      </Animated.View>
      <Animated.View style={[styles.layer, wrench]}>
        <Svg width={SIZE} height={SIZE} viewBox="-200 -200 400 400">
          <G transform="rotate(-45)">
            <Path
              d="M-16 -20V120A16 16 0 0 0 16 120V-20A46 46 0 0 0 20 -101V-58L0 -46L-20 -58V-101A46 46 0 0 0 -16 -20Z"
              fill={colors.MAIN_ACTION}
              stroke={colors.PRIMARY}
              strokeWidth={10}
              strokeLinejoin="round"
            />
          </G>
        </Svg>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: SIZE, height: SIZE },
  layer: { ...StyleSheet.absoluteFill },
});
