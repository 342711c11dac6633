import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { BottomSheet } from '@/ui/BottomSheet';
import { colors } from '@/ui/colors';
import { Text } from '@/ui/Text';

const BEAT_MS = 300;
const LEVELS = [1, 10];

const EDGE = { heights: [15, 30], shades: [colors.BUTTON_BLUE, colors.BUTTON_BLUE_ACTIVE] };
const SIDE = { heights: [30, 50], shades: [colors.BUTTON_BLUE, colors.BUTTON_BLUE_ACTIVE] };
const MIDDLE = { heights: [40, 100], shades: [colors.PRIMARY_LIGHT, colors.ALERT_INFO] };
const BARS = [EDGE, SIDE, MIDDLE, SIDE, EDGE];

interface BarProps {
  /** The height and the colour at the lowest and at the highest level. */
  heights: number[];
  shades: string[];
  level: SharedValue<number>;
}

function Bar({ heights, shades, level }: BarProps) {
  const look = useAnimatedStyle(() => ({
    height: interpolate(level.get(), LEVELS, heights),
    backgroundColor: interpolateColor(level.get(), LEVELS, shades),
  }));
  return <Animated.View style={[styles.bar, look]} />;
}

function LevelBars() {
  const level = useSharedValue(1);
  useEffect(() => {
    const timer = setInterval(() => {
      const next = 1 + Math.floor(Math.random() * 10);
      level.set(withTiming(next, { duration: BEAT_MS, easing: Easing.inOut(Easing.quad) }));
    }, BEAT_MS);
    return () => clearInterval(timer);
  }, [level]);
  return (
    <View aria-hidden style={styles.bars}>
      {BARS.map((bar, index) => (
        <Bar key={index} {...bar} level={level} />
      ))}
    </View>
  );
}

interface Props {
  isVisible: boolean;
  /** Called when the customer dismisses the sheet. */
  onCancel: () => void;
  onHide: () => void;
}

/** Shows that the device listens. */
export function ListeningSheet({ isVisible, onCancel, onHide }: Props) {
  return (
    <BottomSheet
      isVisible={isVisible}
      accessibilityLabel="Voice search"
      onBackdropPress={onCancel}
      onBackButtonPress={onCancel}
      onSwipeDown={onCancel}
      onHide={onHide}
      enterMs={400}
      leaveMs={400}
      backdropOpacity={0.3}
      hideModalContentWhileAnimating
    >
      <View style={styles.panel}>
        <LevelBars />
        <Text role="status" style={styles.text}>
          Listening...
        </Text>
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  panel: { height: 200, alignItems: 'center', justifyContent: 'center', gap: 12 },
  bars: { flexDirection: 'row', alignItems: 'center', gap: 6, height: 100 },
  bar: { width: 10, borderRadius: 5 },
  text: { fontSize: 16, color: colors.PRIMARY },
});
