/*
 * Shows the category's HTML note from the store in a card that scrolls when the text is long. The
 * query decides whether the note applies, while the text comes from the category in the store.
 * Collapsing changes styles only: the card stays mounted, so the transition has a start and an end
 * to move between.
 */
import { StyleSheet } from 'react-native';
import Animated, { css, cubicBezier } from 'react-native-reanimated';
import type { SearchParameters } from '@/api/records/catalogue';
import { useAppSelector } from '@/store/hooks';
import { selectCategoryInfo } from '@/store/selectors';
import { colors } from '@/ui/colors';
import { HtmlText } from '@/ui/HtmlText';
import { Icons } from '@/ui/Icons';
import { ScrollView } from '@/ui/ScrollView';

interface Props {
  query: SearchParameters;
  isCollapsed?: boolean;
}

/** The shop's note about the current category for the current car. Renders nothing if there is none. */
export function VehicleNote({ query, isCollapsed = false }: Props) {
  const { categoryInfo } = useAppSelector(selectCategoryInfo);
  const html = categoryInfo?.description?.vehicle_header;
  // A model line or an exact modification is enough; a car maker alone is not.
  const hasCar = query['filter[modelLine]'] || query['filter[modification]'];
  if (!query['filter[category]'] || !hasCar || !html) return null;
  return (
    <Animated.View
      aria-hidden={isCollapsed}
      style={[styles.card, motion.collapse, isCollapsed ? styles.collapsed : styles.expanded]}
    >
      <Icons name="info" width={24} height={24} fill={colors.PRIMARY} />
      <ScrollView nestedScrollEnabled style={styles.text}>
        <HtmlText html={html} style={TEXT} />
      </ScrollView>
    </Animated.View>
  );
}

/** The maximum height of the note. */
export const NOTE_HEIGHT = 160;

const TEXT = { fontSize: 12, lineHeight: 17, color: colors.BLOCK_TEXT };

/**
 * The text may be 130 high and has margins of 12 above and below, so it needs 154 and fits into
 * `NOTE_HEIGHT`, 160.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginHorizontal: 10,
    paddingHorizontal: 12,
    borderRadius: 5,
    overflow: 'hidden',
    backgroundColor: colors.BLOCK_BACKGROUND,
  },
  expanded: { maxHeight: NOTE_HEIGHT, marginBottom: 6, opacity: 1 },
  collapsed: { maxHeight: 0, marginBottom: 0, opacity: 0 },
  text: { flexGrow: 0, flexShrink: 1, maxHeight: 130, marginVertical: 12 },
});

/**
 * The margin shrinks together with the height, so no gap is left under a collapsed card.
 */
const motion = css.create({
  collapse: {
    transitionProperty: ['maxHeight', 'marginBottom', 'opacity'],
    transitionDuration: 450,
    transitionTimingFunction: cubicBezier(0.16, 1, 0.3, 1),
  },
});
