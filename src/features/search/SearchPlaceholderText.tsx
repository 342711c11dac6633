/*
 * Stacks the search examples on top of each other in one frame and runs the same endless animation
 * on them, each starting one turn after the one before. One cycle lasts as long as the turns of
 * the whole list, so an example is back at its start just when the last one has finished.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { colors } from '@/ui/colors';
import { Text } from '@/ui/Text';
import { SEARCH_EXAMPLES } from './searchExamples';

/**
 * One turn, and also the offset between neighbours: the third example starts after 2 × 1800 = 3600
 * ms.
 */
const STAY_MS = 1800;

/** An animated placeholder, which shows one search example after the other. */
export const SearchPlaceholderText = () => (
  <View style={styles.frame}>
    {SEARCH_EXAMPLES.map(({ value }, index) => (
      <Animated.View
        key={value}
        style={[
          StyleSheet.absoluteFill,
          styles.example,
          motion.passBy,
          { animationDelay: index * STAY_MS },
        ]}
      >
        <Text numberOfLines={1} style={styles.text}>{`"${value}"`}</Text>
      </Animated.View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  frame: { flex: 1, alignSelf: 'stretch' },
  example: { justifyContent: 'center' },
  text: { fontSize: 14, color: colors.MENU_ICON },
});

/**
 * An example rises from 20 points below to its place and leaves upwards. Zero opacity at both ends
 * hides the jump back, and with the backwards fill it also hides examples still waiting for their
 * first turn.
 */
const below = { opacity: 0, transform: [{ translateY: 20 }] };
const shown = { opacity: 1, transform: [{ translateY: 0 }] };
const above = { opacity: 0, transform: [{ translateY: -20 }] };

// Each example has a fifth of the time: it comes in 150 ms and leaves in 300 ms.
const motion = css.create({
  passBy: {
    animationName: { '0%': below, '1.7%': shown, '16.7%': shown, '20%': above, '100%': above },
    animationDuration: SEARCH_EXAMPLES.length * STAY_MS,
    animationIterationCount: 'infinite',
    animationFillMode: 'backwards',
  },
});
