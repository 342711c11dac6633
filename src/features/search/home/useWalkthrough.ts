import { createRef, useState } from 'react';
import type { View } from 'react-native';
import { useIsShownFor } from '@/ui/useIsShownFor';
import {
  isStepShown,
  markStepAsShown,
  skipAllHomeTooltips,
  type HomeTooltipStep,
} from '../tooltipFlags';

/** The customer sees the page before it is explained. */
const PAUSE_MS = 1000;

const STEPS: HomeTooltipStep[] = [
  'search-container',
  'search-by-vehicle',
  'search-by-photo',
  'search-by-plate',
  'search-by-category',
];

/** The first step from a place on that this device hasn't shown yet. */
const findStep = (place = 0) => STEPS.slice(place).find((step) => !isStepShown(step));

/** The views that the steps explain. */
const createAnchors = () => ({
  'search-container': createRef<View>(),
  'search-by-vehicle': createRef<View>(),
  'search-by-photo': createRef<View>(),
  'search-by-plate': createRef<View>(),
  'search-by-category': createRef<View>(),
});

interface Options {
  isInFront: boolean;
  /** There is something to explain in the last step. */
  hasCategories: boolean;
}

/** Leads a new customer through the ways to search, once. She may leave and go on another time. */
export function useWalkthrough({ isInFront, hasCategories }: Options) {
  const [anchors] = useState(createAnchors);
  const [next, setNext] = useState(() => findStep());
  const isSettled = useIsShownFor(PAUSE_MS, isInFront);
  const canExplain = isSettled && (next !== 'search-by-category' || hasCategories);
  return {
    anchors,
    /** What is being explained. */
    step: canExplain ? next : undefined,
    goOn(step: HomeTooltipStep) {
      markStepAsShown(step);
      setNext(findStep(STEPS.indexOf(step) + 1));
    },
    skipAll() {
      skipAllHomeTooltips();
      setNext(undefined);
    },
  };
}

export type Walkthrough = ReturnType<typeof useWalkthrough>;
