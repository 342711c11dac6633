/*
 * Turns drags and accessibility actions on two thumbs into a range of prices. The owner holds the
 * range; the slider clamps it for display and converts prices to offsets with its measured width.
 * Each thumb gets limits that end at the other's price, turns a movement into a whole price within
 * them and reports it only if it differs. The thumb itself moves when the owner passes the new
 * range back.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { colors } from '@/ui/colors';
import type { PriceRange } from './priceRange';

interface Props {
  /** The prices at the two ends of the slider. */
  limits: PriceRange;
  /**
   * May lie outside `limits`: it is clamped for display, and a drag reports the clamped values.
   */
  range: PriceRange;
  onChange: (range: PriceRange) => void;
}

const clamp = (value: number, { min, max }: PriceRange) => Math.min(Math.max(value, min), max);

/** Chooses a range of prices with two thumbs, neither of which passes the other. */
export function PriceSlider({ limits, range, onChange }: Props) {
  // Zero until the first layout, which puts both thumbs at offset 0.
  const [width, setWidth] = useState(0);
  const shown = { min: clamp(range.min, limits), max: clamp(range.max, limits) };
  // With a width of 200 and limits of 100 to 900, a price of 300 is at 200 * 200 / 800 = 50. The
  // lower bound of 1 prevents a division by zero if both limits are equal.
  const toOffset = (price: number) =>
    (width * (price - limits.min)) / Math.max(1, limits.max - limits.min);
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.slider}>
      <View style={styles.rail} />
      <View
        style={[
          styles.chosen,
          { left: toOffset(shown.min), width: toOffset(shown.max) - toOffset(shown.min) },
        ]}
      />
      <Thumb
        label="Lowest price"
        price={shown.min}
        limits={{ min: limits.min, max: shown.max }}
        offset={toOffset(shown.min)}
        rupeesPerPoint={(limits.max - limits.min) / Math.max(1, width)}
        onChange={(min) => onChange({ ...shown, min })}
      />
      <Thumb
        label="Highest price"
        price={shown.max}
        limits={{ min: shown.min, max: limits.max }}
        offset={toOffset(shown.max)}
        // This thumb lies on top of the other one. At the right end it can't move: let the other one be dragged.
        ignoresTouches={toOffset(shown.min) > width - THUMB_SIZE}
        rupeesPerPoint={(limits.max - limits.min) / Math.max(1, width)}
        onChange={(max) => onChange({ ...shown, max })}
      />
    </View>
  );
}

interface ThumbProps {
  label: string;
  price: number;
  limits: PriceRange;
  offset: number;
  ignoresTouches?: boolean;
  /**
   * For 800 rupees on 200 points this is 4, so a drag of 10 points changes the price by 40.
   */
  rupeesPerPoint: number;
  onChange: (price: number) => void;
}

const STEPS = 50;

function Thumb({
  label,
  price,
  limits,
  offset,
  ignoresTouches,
  rupeesPerPoint,
  onChange,
}: ThumbProps) {
  // The price at the start of the drag. `translationX` counts from there too, so adding it to the
  // current price would count earlier movement again. A shared value keeps it through the renders
  // that the drag causes.
  const start = useSharedValue(price);
  // Limits in whole rupees can't be left by rounding after the clamp. Movements too small to
  // change the rounded price report nothing.
  const moveTo = (newPrice: number) => {
    const rounded = Math.round(clamp(newPrice, limits));
    if (rounded !== price) onChange(rounded);
  };
  // The callbacks call React code, so they have to run on the JS thread.
  const pan = Gesture.Pan()
    .runOnJS(true)
    .minDistance(0)
    .onBegin(() => start.set(price))
    .onUpdate(({ translationX }) => moveTo(start.get() + translationX * rupeesPerPoint));
  // A fiftieth of this thumb's own limits: 16 rupees for 100 to 900. For a span of 20 it would be
  // 0.4, which rounds back to the same price, hence at least 1.
  const step = Math.max(1, (limits.max - limits.min) / STEPS);
  return (
    <GestureDetector gesture={pan}>
      <View
        accessible
        role="slider"
        aria-label={label}
        aria-valuemin={limits.min}
        aria-valuemax={limits.max}
        aria-valuenow={price}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) =>
          moveTo(nativeEvent.actionName === 'increment' ? price + step : price - step)
        }
        hitSlop={12}
        style={[
          styles.thumb,
          { left: offset - THUMB_SIZE / 2, pointerEvents: ignoresTouches ? 'none' : 'auto' },
        ]}
      />
    </GestureDetector>
  );
}

/**
 * Half of it is the slider's side margin, so a thumb centred on either end of the rail stays
 * within the space around it.
 */
const THUMB_SIZE = 20;

const styles = StyleSheet.create({
  slider: { height: 40, marginHorizontal: THUMB_SIZE / 2, justifyContent: 'center' },
  rail: {
    height: 4,
    borderWidth: 0.5,
    borderColor: colors.INPUT_BORDER,
    borderRadius: 2,
    backgroundColor: colors.GREY_LIGHT,
  },
  chosen: { position: 'absolute', height: 2, backgroundColor: colors.MAIN_ACTION },
  thumb: {
    position: 'absolute',
    width: THUMB_SIZE,
    height: THUMB_SIZE,
    borderWidth: 2,
    borderColor: colors.MAIN_ACTION,
    borderRadius: THUMB_SIZE / 2,
    backgroundColor: '#fff',
  },
});
