/*
 * Wraps a carousel of slides and draws a row of dots under it. The carousel reports the slide it
 * settles on, and that index, kept as state here, picks the highlighted dot. A single item turns
 * off looping, autoplay and scrolling.
 */
import { useState, type ReactElement } from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { Carousel } from 'react-native-reanimated-carousel';
import { colors } from '@/ui/colors';
import { keepVerticalScroll } from '@/ui/keepVerticalScroll';

const STAY_MS = 5000;

interface Props<Item> {
  items: Item[];
  height: number;
  renderItem: (item: Item, index: number) => ReactElement;
  /** Loops through the slides automatically; false pauses them. If absent, the last slide is the end. */
  isPlaying?: boolean;
  /**
   * Applied after the default style of the dots and so able to override it, for instance to lay
   * them over the slides. The dots let touches through, so they wouldn't block a swipe there.
   */
  dotsStyle?: StyleProp<ViewStyle>;
}

/** A carousel of items as wide as the window, with a dot for each. */
export function Slides<Item>({ items, height, renderItem, isPlaying, dotsStyle }: Props<Item>) {
  const { width } = useWindowDimensions();
  // With reduced motion set on the device the slides don't advance by themselves, though they can
  // still be swiped.
  const isStill = useReducedMotion();
  const [current, setCurrent] = useState(0);
  return (
    <View>
      <Carousel
        data={items}
        style={{ width, height }}
        loop={isPlaying !== undefined && items.length > 1}
        autoplay={isPlaying && items.length > 1 && !isStill}
        autoplayInterval={STAY_MS}
        scrollEnabled={items.length > 1}
        onConfigurePanGesture={keepVerticalScroll}
        onSnapToItem={setCurrent}
        renderItem={({ item, index }) => renderItem(item, index)}
      />
      <View aria-hidden style={[styles.dots, dotsStyle]}>
        {items.map((_, index) => (
          <View key={index} style={[styles.dot, index === current && styles.activeDot]} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 6, pointerEvents: 'none' },
  dot: {
    width: 8,
    height: 8,
    borderRadius: 4,
    opacity: 0.6,
    backgroundColor: colors.MENU_ICON,
    transform: [{ scale: 0.8 }],
  },
  activeDot: { opacity: 1, backgroundColor: colors.MAIN_ACTION, transform: [{ scale: 1 }] },
});
