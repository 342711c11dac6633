import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { Circle, Path, Svg } from 'react-native-svg';
import { colors } from '@/ui/colors';

const WIDTH = 240;
const HEIGHT = 180;
const VIEW_BOX = '-100 -100 200 150';

const ARCS = [
  'M-17 -17A24 24 0 0 1 17 -17',
  'M-34 -34A48 48 0 0 1 34 -34',
  'M-51 -51A72 72 0 0 1 51 -51',
];
const LOOP = { duration: 1800, easing: Easing.linear };

interface ArcProps {
  outline: string;
  index: number;
  /** Runs from 0 to 4, over and over. */
  beat: SharedValue<number>;
}

function Arc({ outline, index, beat }: ArcProps) {
  const light = useAnimatedStyle(() => ({
    opacity: interpolate(beat.get(), [index, index + 0.5, 3.5, 4], [0, 1, 1, 0], 'clamp'),
  }));
  return (
    <Animated.View style={[{ position: 'absolute' }, light]}>
      <Svg width={WIDTH} height={HEIGHT} viewBox={VIEW_BOX}>
        <Path
          d={outline}
          fill="none"
          stroke={colors.MAIN_ACTION}
          strokeWidth={11}
          strokeLinecap="round"
        />
      </Svg>
    </Animated.View>
  );
}

/** A signal icon whose arcs light up one after the other, as if it searched for a network. */
export function SignalAnimation() {
  const beat = useSharedValue(0);
  useEffect(() => {
    beat.set(withRepeat(withTiming(4, LOOP), -1));
  }, [beat]);

  return (
    <View aria-hidden style={{ width: WIDTH, height: HEIGHT }}>
      <Svg width={WIDTH} height={HEIGHT} viewBox={VIEW_BOX} style={{ position: 'absolute' }}>
        {ARCS.map((outline) => (
          <Path
            key={outline}
            d={outline}
            fill="none"
            stroke={colors.GREY_LIGHT}
            strokeWidth={11}
            strokeLinecap="round"
          />
        ))}
        <Circle r={9} cy={6} fill={colors.PRIMARY} />
      </Svg>
      {ARCS.map((outline, index) => (
        <Arc key={outline} outline={outline} index={index} beat={beat} />
      ))}
    </View>
  );
}
