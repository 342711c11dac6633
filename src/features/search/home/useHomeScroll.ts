import { useEffect, useState, type RefObject } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import type { ScreenProps } from '@/navigation/routes';
import type { HomeTooltipStep } from '../tooltipFlags';

/** A page that has just come into view first comes to rest. */
const DELAY_MS = 800;
/** The room that a tooltip needs above the categories. */
const TOOLTIP_HEIGHT = 110;

interface Options extends ScreenProps<'Home'> {
  page: RefObject<ScrollView | null>;
  isInFront: boolean;
  /** The sections, which exist only while the page is in front, are drawn. */
  hasSections: boolean;
  /** What the page explains. */
  step: HomeTooltipStep | undefined;
}

/** Brings into view what the customer is to see, and keeps her place while another page is in front. */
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
  const [heightLeft, setHeightLeft] = useState(0);
  if (!isInFront && heightLeft !== height) setHeightLeft(height);
  return {
    /** As high as the page was when she left it: its sections come back one after the other. */
    minHeight: heightLeft,
    measureContent({ nativeEvent }: LayoutChangeEvent) {
      if (isInFront && hasSections) setHeight(nativeEvent.layout.height);
    },
    placeCategories: ({ nativeEvent }: LayoutChangeEvent) => setCategoriesY(nativeEvent.layout.y),
  };
}
