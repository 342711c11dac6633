/*
 * Draws a horizontal strip of tabs, one for each group of units, with a tab for all of them in
 * front if there are several groups. The parent owns the selection: a press only reports the tab's
 * key. Layout and content widths decide whether arrows are needed, and scroll events then decide
 * which arrow is enabled and which edge fades out.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useRef, useState } from 'react';
import { StyleSheet, View, type NativeScrollEvent } from 'react-native';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Icons, type IconName } from '@/ui/Icons';
import { Pressable } from '@/ui/Pressable';
import { ScrollView, type ScrollViewRef } from '@/ui/ScrollView';
import { Text } from '@/ui/Text';
import { countUnits, getName, isKnownState, type SalesItemsGroup } from './salesStates';

/**
 * Not a state of a unit, but it reaches the parent through the same callback as the states, so the
 * parent has to handle it too.
 */
export const VIEW_ALL = 'view_all';

/** How far a press on an arrow scrolls, in points. */
const SCROLL_STEP = 150;

interface Props {
  salesItemsGroup: SalesItemsGroup[];
  /**
   * If this is undefined or matches no tab, no tab is highlighted.
   */
  selected?: string;
  setSelectedSalesTab: (key: string) => void;
}

/** A strip with a tab for each state that units of an ordered part are in. */
export function OrderSalesTab({ salesItemsGroup, selected, setSelectedSalesTab }: Props) {
  const strip = useRef<ScrollViewRef>(null);
  // A ref and not state, because only a press on an arrow reads it: scrolling needs no render for
  // it.
  const offset = useRef(0);
  // Stays 0 until the first layout. The overflow check requires a width above 0, since the content
  // may be measured first.
  const [width, setWidth] = useState(0);
  const [contentWidth, setContentWidth] = useState(0);
  const [isAtStart, setIsAtStart] = useState(true);
  // False until a scroll event says otherwise, so the forward arrow works as soon as it appears.
  const [isAtEnd, setIsAtEnd] = useState(false);
  // Set during the render, so React renders again at once; without the !isWide condition this
  // would loop.
  const [isWide, setIsWide] = useState(false);
  // Once the arrows are shown, keep them: they narrow the strip, so its width no longer tells whether they
  // are needed.
  if (width > 0 && contentWidth > width && !isWide) setIsWide(true);

  const tabs = salesItemsGroup.map((group) => ({
    key: group.key,
    name: getName(group.key),
    qty: countUnits([group]),
  }));
  // With a single group, a tab for all would only repeat it. The array is fresh from map, so
  // unshift doesn't touch the prop.
  if (tabs.length > 1) {
    tabs.unshift({ key: VIEW_ALL, name: 'View All', qty: countUnits(salesItemsGroup) });
  }

  const handleScroll = ({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) => {
    offset.current = contentOffset.x;
    // The offset can be negative while iOS bounces at the start, hence <= and not ===.
    setIsAtStart(contentOffset.x <= 0);
    // Offsets can be fractional. At 259.6 in a window of 240 with content of 500, the sum would be
    // 499.6 and the end never reached; rounded, it is 500.
    const end = Math.round(contentOffset.x) + layoutMeasurement.width;
    setIsAtEnd(end >= Math.round(contentSize.width));
  };
  // Counts from the last reported offset. Going back 150 from 100 would give -50, so the target is
  // limited to 0.
  const scrollBy = (distance: number) =>
    strip.current?.scrollTo({ x: Math.max(0, offset.current + distance), animated: true });

  return (
    <View style={styles.strip}>
      {isWide && <Arrow isBack isOn={!isAtStart} onPress={() => scrollBy(-SCROLL_STEP)} />}
      <View style={styles.window}>
        <ScrollView
          ref={strip}
          horizontal
          role="tablist"
          showsHorizontalScrollIndicator={false}
          onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
          onContentSizeChange={setContentWidth}
          onScroll={({ nativeEvent }) => handleScroll(nativeEvent)}
          scrollEventThrottle={50}
          contentContainerStyle={[styles.tabs, !isWide && styles.inset]}
        >
          {tabs.map(({ key, name, qty }) => {
            // Shown by color, by the missing underline, and to screen readers by aria-selected.
            const isSelected = key === selected;
            const color = isSelected ? '#59d8fd' : '#12477a';
            return (
              <Pressable
                key={key}
                role="tab"
                aria-selected={isSelected}
                onPress={() => setSelectedSalesTab(key)}
                style={styles.tab}
              >
                <SalesIcon state={key} color={color} />
                <Text style={[styles.name, { color }, !isSelected && styles.underlined]}>
                  {`${name}: ${qty}`}
                </Text>
              </Pressable>
            );
          })}
        </ScrollView>
        {isWide && !isAtStart && <Fade isBack />}
        {isWide && !isAtEnd && <Fade />}
      </View>
      {isWide && <Arrow isOn={!isAtEnd} onPress={() => scrollBy(SCROLL_STEP)} />}
    </View>
  );
}

/**
 * The key for all tabs must be tested first, as it is no state. An unknown state gets no icon, but
 * its tab still shows the name and quantity.
 */
const getIcon = (state: string): IconName | undefined => {
  if (state === VIEW_ALL) return 'sales_view_all';
  return isKnownState(state) ? `sales_${state}` : undefined;
};

/** One of the icons is drawn with lines, the others are filled. */
const SalesIcon = ({ state, color }: { state: string; color: string }) =>
  state === 'ready_for_pickup' ? (
    <Icons name={getIcon(state)} fill="none" stroke={color} />
  ) : (
    <Icons name={getIcon(state)} fill={color} />
  );

interface ArrowProps {
  isBack?: boolean;
  /** The strip can scroll in the arrow's direction. */
  isOn: boolean;
  onPress: () => void;
}

/**
 * Both directions use the same icon, mirrored for going back. A disabled arrow turns grey but
 * keeps its place, so the tabs don't shift when an end is reached.
 */
const Arrow = ({ isBack = false, isOn, onPress }: ArrowProps) => (
  <Pressable
    role="button"
    aria-label={isBack ? 'Previous statuses' : 'Next statuses'}
    disabled={!isOn}
    onPress={onPress}
    style={[styles.arrow, isBack && styles.mirrored]}
  >
    <Icons name="angle-right" fill={isOn ? colors.PRIMARY : colors.BUTTON_GREY} />
  </Pressable>
);

/** Fades out an edge of the strip beyond which there are more tabs. */
const Fade = ({ isBack = false }: { isBack?: boolean }) => (
  <LinearGradient
    colors={['rgba(237, 250, 254, 0)', '#edfafe']}
    start={{ x: 0, y: 0 }}
    end={{ x: 1, y: 0 }}
    style={[styles.fade, isBack ? [styles.atStart, styles.mirrored] : styles.atEnd]}
  />
);

/**
 * The strip's background must equal the opaque end of the gradient in Fade, or the fade shows as a
 * stripe. The fade lies over the tabs and ignores touches, so that a tab beneath it can still be
 * pressed.
 */
const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 5,
    backgroundColor: '#edfafe',
  },
  window: { flex: 1 },
  tabs: { gap: 18, paddingVertical: 10 },
  inset: { paddingHorizontal: 10 },
  tab: { alignItems: 'center', gap: 4 },
  name: {
    fontSize: 12,
    fontFamily: fonts.bold,
    textAlign: 'center',
    textTransform: 'capitalize',
  },
  underlined: { textDecorationLine: 'underline' },
  arrow: { width: 30, alignItems: 'center' },
  mirrored: { transform: [{ scaleX: -1 }] },
  fade: { position: 'absolute', top: 0, bottom: 0, width: 20, pointerEvents: 'none' },
  atStart: { left: 0 },
  atEnd: { right: 0 },
});
