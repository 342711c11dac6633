import { useRef, useState, type ComponentRef } from 'react';
import {
  useWindowDimensions,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import type { KeyboardAwareScrollView } from '@/platform/KeyboardAwareScrollView';

/** All that the page consists of, from top to bottom. */
const SECTIONS = [
  'pictures',
  'header',
  'name',
  'aftermarket',
  'oem',
  'specification',
  'related',
  'compatibility',
  'sellers',
] as const;

export type Section = (typeof SECTIONS)[number];

/** The space that is left above a section. The header, which stays at the top, lies over it. */
const MARGIN = 40;
const MARGINS: Partial<Record<Section, number>> = { specification: 50, sellers: 0 };
/** A section counts as reached this many pixels before it becomes visible. */
const AHEAD = 50;
/** An animated scroll may end a fraction of a pixel beside its target. */
const TOLERANCE = 1;

/** Scrolls to the page's sections, and tracks which of them have been reached. */
export function usePageScroll() {
  const { height } = useWindowDimensions();
  const view = useRef<ComponentRef<typeof KeyboardAwareScrollView>>(null);
  const heights = useRef<Partial<Record<Section, number>>>({});
  const offset = useRef(0);
  const viewHeight = useRef(0);
  const contentHeight = useRef(0);
  /**
   * The section that the page was scrolled to last. While this is set, the page scrolls there again whenever
   * a section changes its height, as sections above the target may still be loading.
   */
  const target = useRef<{ section: Section; y: number }>(undefined);
  const [reached, setReached] = useState<Section[]>([]);
  const [isPastHeader, setIsPastHeader] = useState(false);
  const [isAtSellers, setIsAtSellers] = useState(false);

  /** Adds up the heights above: in a browser, `onLayout` isn't called for a section that only moves. */
  const topOf = (section: Section) =>
    SECTIONS.slice(0, SECTIONS.indexOf(section)).reduce(
      (sum, above) => sum + (heights.current[above] ?? 0),
      0,
    );
  const isLaidOut = (section: Section) => heights.current[section] !== undefined;

  const update = () => {
    const end = offset.current + viewHeight.current + AHEAD;
    const near = SECTIONS.filter((section) => isLaidOut(section) && topOf(section) <= end);
    setReached((before) => {
      const added = near.filter((section) => !before.includes(section));
      return added.length > 0 ? [...before, ...added] : before;
    });
    setIsPastHeader(offset.current > topOf('header'));
    setIsAtSellers(isLaidOut('sellers') && offset.current > topOf('sellers') - 0.75 * height);
  };

  const scrollTo = (section: Section) => {
    const y = Math.max(topOf(section) - (MARGINS[section] ?? MARGIN), 0);
    target.current = { section, y };
    if (isLaidOut(section)) view.current?.scrollTo({ y, animated: true });
  };
  const measure = (section: Section) => (event: LayoutChangeEvent) => {
    heights.current[section] = event.nativeEvent.layout.height;
    update();
    if (target.current) scrollTo(target.current.section);
  };
  const scrollToTop = () => {
    target.current = undefined;
    view.current?.scrollTo({ y: 0, animated: false });
  };
  return {
    reached,
    isPastHeader,
    isAtSellers,
    measure,
    scrollTo,
    scrollToTop,
    scrollProps: {
      ref: view,
      scrollEventThrottle: 21,
      onTouchStart: () => {
        target.current = undefined;
      },
      onLayout: (event: LayoutChangeEvent) => {
        viewHeight.current = event.nativeEvent.layout.height;
        update();
      },
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        const { contentOffset, contentSize } = nativeEvent;
        const { y } = contentOffset;
        // When content above changes its height, a browser adjusts the offset (scroll anchoring). Don't take
        // that for scrolling by the customer.
        const isMoved = contentSize.height !== contentHeight.current;
        contentHeight.current = contentSize.height;
        const isLeaving = (goal: number) =>
          Math.abs(y - goal) > Math.abs(offset.current - goal) + TOLERANCE;
        // The customer scrolls away with a wheel or the keyboard: stop returning to the target.
        if (target.current && !isMoved && isLeaving(target.current.y)) target.current = undefined;
        offset.current = y;
        update();
      },
    },
  };
}
