import { useEffect, useState, type RefObject } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import type { ScreenProps } from '@/navigation/routes';
import type { HomeTooltipStep } from '../tooltipFlags';

/** Waits for the end of the screen's transition before scrolling. */
const DELAY_MS = 800;
/** The room that a tooltip needs above the categories. */
const TOOLTIP_HEIGHT = 110;

interface Options extends ScreenProps<'Home'> {
  page: RefObject<ScrollView | null>;
  isInFront: boolean;
  /** Whether the sections below the search are mounted. They are only while the page is focused. */
  hasSections: boolean;
  /** The current step of the walkthrough. */
  step: HomeTooltipStep | undefined;
}

/** Scrolls to the categories or to a walkthrough step, and keeps the scroll position while unfocused. */
export function useHomeScroll({ route, navigation, page, isInFront, hasSections, step }: Options) {
  const [categoriesY, setCategoriesY] = useState(0);

  useEffect(() => {
    if (!step) return;
    const y = step === 'search-by-category' ? categoriesY - TOOLTIP_HEIGHT : 0;
    page.current?.scrollTo({ y });
  }, [page, step, categoriesY]);

  const isWanted = route.params?.scrollToCategories && categoriesY > 0;
  useEffect(() => {
    if (!isWanted) return;
    const timer = setTimeout(() => {
      page.current?.scrollTo({ y: categoriesY });
      navigation.setParams({ scrollToCategories: undefined });
    }, DELAY_MS);
    return () => clearTimeout(timer);
  }, [page, isWanted, categoriesY, navigation]);

  const [height, setHeight] = useState(0);
  const [heightOnBlur, setHeightOnBlur] = useState(0);
  if (!isInFront && heightOnBlur !== height) setHeightOnBlur(height);
  return {
    /**
     * The page's height when it lost focus. Its sections are mounted again one after the other: without a
     * minimum height, the page would be too short for its scroll position.
     */
    minHeight: heightOnBlur,
    measureContent({ nativeEvent }: LayoutChangeEvent) {
      if (isInFront && hasSections) setHeight(nativeEvent.layout.height);
    },
    placeCategories: ({ nativeEvent }: LayoutChangeEvent) => setCategoriesY(nativeEvent.layout.y),
  };
}
