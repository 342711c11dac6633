/*
 * Fills the page with a short animation, a message and a button that leads to the Home screen. It
 * takes no props and keeps no state. The picture consists of two drawings of equal size on top of
 * each other: a still sheet of paper and, in a layer of its own, the glass, so that only the glass
 * has to move.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { Circle, Path, Svg } from 'react-native-svg';
import { navigate } from '@/api/navigationService';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { Text } from '@/ui/Text';

/** Shown if the shop no longer has the part, or if a link contains no part id. */
export const PartNotFound = () => (
  <View style={styles.view}>
    <SearchAnimation />
    <Text style={styles.title}>Requested link is not available!</Text>
    <Text style={styles.text}>Please use search to find what you are looking for</Text>
    <ButtonSolid title="Search" onPress={() => navigate('Home')} />
  </View>
);

/** A magnifying glass that looks around once and finds nothing. */
const SearchAnimation = () => (
  <View aria-hidden style={styles.picture}>
    <Svg width={200} height={200} viewBox="0 0 200 200" style={StyleSheet.absoluteFill}>
      <Path
        d="M40 30H130L160 60V170H40Z"
        fill="#fff"
        stroke={colors.MENU_ICON}
        strokeWidth={5}
        strokeLinejoin="round"
      />
      <Path
        d="M130 30V60H160M62 80H138M62 102H138M62 124H112"
        fill="none"
        stroke={colors.MENU_ICON}
        strokeWidth={5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
    <Animated.View style={[StyleSheet.absoluteFill, motion.glass]}>
      <Svg width={200} height={200} viewBox="0 0 200 200">
        <Circle cx={112} cy={112} r={32} fill="#fff" fillOpacity={0.8} />
        <Circle cx={112} cy={112} r={32} fill="none" stroke={colors.PRIMARY} strokeWidth={8} />
        <Path d="M136 136L164 164" stroke={colors.PRIMARY} strokeWidth={12} strokeLinecap="round" />
      </Svg>
    </Animated.View>
  </View>
);

/**
 * `picture` needs its fixed size: both layers inside are positioned absolutely and add no height,
 * so without it the texts would slide up under the drawing. It matches the 200 by 200 of the
 * drawings.
 */
const styles = StyleSheet.create({
  view: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 15, padding: 24 },
  picture: { width: 200, height: 200 },
  title: { fontSize: 18, color: colors.PRIMARY, textAlign: 'center' },
  text: { fontSize: 15, color: colors.PRIMARY, textAlign: 'center' },
});

/**
 * The keyframes move the glass in four legs of 0.6 seconds each. Since 200 units are drawn on 200
 * points, the offsets can be read in the drawing's units: the lens starts at (112, 112) and passes
 * (62, 72), (122, 62) and (72, 122). The last frame equals the first, so the glass comes to rest
 * where it started, and with no iteration count set it runs once.
 */
const motion = css.create({
  glass: {
    animationName: {
      '0%': { transform: [{ translateX: 0 }, { translateY: 0 }] },
      '25%': { transform: [{ translateX: -50 }, { translateY: -40 }] },
      '50%': { transform: [{ translateX: 10 }, { translateY: -50 }] },
      '75%': { transform: [{ translateX: -40 }, { translateY: 10 }] },
      '100%': { transform: [{ translateX: 0 }, { translateY: 0 }] },
    },
    animationDuration: '2.4s',
    animationTimingFunction: 'ease-in-out',
  },
});
