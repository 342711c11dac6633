/*
 * Draws a flag whose foot marks the centre of the parent, with a ring that pulses around that
 * point. While the map is dragged the icon changes and the ring is hidden. Touches pass through to
 * the map.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  css,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { colors } from '@/ui/colors';
import { Icons } from '@/ui/Icons';

/** The lower end of the flagpole within the icon. */
const FOOT = { x: 11, y: 37 };
/**
 * `FOOT` is measured at this size: if one changes, the other must be scaled with it.
 */
const FLAG_SIZE = 60;
const PULSE_SIZE = 45;

/** A flag fixed at the centre of its parent, while the map moves beneath it. */
export function CentreFlag({ isDragged }: { isDragged: boolean }) {
  const visibility = useSharedValue(1);
  useEffect(() => {
    // The ring vanishes at once when a drag starts, and fades back in over 300 ms when it ends.
    visibility.set(isDragged ? 0 : withTiming(1, { duration: 300 }));
  }, [isDragged, visibility]);
  // The fade sits on a view around the ring, because the pulse already animates the ring's own
  // opacity.
  const fade = useAnimatedStyle(() => ({ opacity: visibility.get() }));
  return (
    <View pointerEvents="none" style={styles.centre}>
      <Animated.View style={[styles.pulse, fade]}>
        <Animated.View style={[styles.ring, motion.pulse]} />
      </Animated.View>
      <Icons
        name={isDragged ? 'marker-drag' : 'marker'}
        width={FLAG_SIZE}
        height={FLAG_SIZE}
        style={styles.flag}
      />
    </View>
  );
}

/**
 * `centre` is a point without size, as its children are all positioned absolutely. Negative
 * offsets move them around it: the ring by half its size, 22.5, and the flag by 37 up and 11 left.
 */
const styles = StyleSheet.create({
  centre: { position: 'absolute', top: '50%', left: '50%' },
  pulse: {
    position: 'absolute',
    top: -PULSE_SIZE / 2,
    left: -PULSE_SIZE / 2,
    width: PULSE_SIZE,
    height: PULSE_SIZE,
  },
  ring: { flex: 1, borderRadius: PULSE_SIZE / 2, backgroundColor: colors.MAIN_ACTION },
  flag: { position: 'absolute', top: -FOOT.y, left: -FOOT.x },
});

/**
 * The ring grows from 9 to 45 points while it fades out, then starts again.
 */
const motion = css.create({
  pulse: {
    animationName: {
      from: { opacity: 0.7, transform: [{ scale: 0.2 }] },
      to: { opacity: 0, transform: [{ scale: 1 }] },
    },
    animationDuration: '1.5s',
    animationIterationCount: 'infinite',
  },
});
