import { createRef, useState } from 'react';
import type { View } from 'react-native';
import { useIsShownFor } from '@/ui/useIsShownFor';
import {
  isStepShown,
  markStepAsShown,
  skipAllHomeTooltips,
  type HomeTooltipStep,
} from '../tooltipFlags';

/** How long the page is visible before the first tooltip appears. */
const PAUSE_MS = 1000;

const STEPS: HomeTooltipStep[] = [
  'search-container',
  'search-by-vehicle',
  'search-by-photo',
  'search-by-plate',
  'search-by-category',
];

/** The first step that this device hasn't shown yet. The search starts at `index`. */
const findStep = (index = 0) => STEPS.slice(index).find((step) => !isStepShown(step));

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
  /** The categories, which the last step explains, have loaded. */
  hasCategories: boolean;
}

/** The tooltips that explain the ways to search, each shown once on a device, even after an interruption. */
export function useWalkthrough({ isInFront, hasCategories }: Options) {
  const [anchors] = useState(createAnchors);
  const [next, setNext] = useState(() => findStep());
  const isSettled = useIsShownFor(PAUSE_MS, isInFront);
  const canExplain = isSettled && (next !== 'search-by-category' || hasCategories);
  return {
    anchors,
    /** The step whose tooltip is visible. */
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
