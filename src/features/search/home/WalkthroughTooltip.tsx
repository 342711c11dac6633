/*
 * Turns the walkthrough's current step into a tooltip for that step's anchor, or into nothing if
 * there is no step. The step serves as the key, so a new step mounts a new tooltip instead of
 * reusing the last one with its state.
 */
import { AnchoredTooltip } from '../AnchoredTooltip';
import type { HomeTooltipStep } from '../tooltipFlags';
import type { Walkthrough } from './useWalkthrough';

/**
 * Typed by step, so a step without a text doesn't compile.
 */
const TEXTS: Record<HomeTooltipStep, string> = {
  'search-container':
    'Find parts by direct search. Examples: "95850M79M00" or "filter for swift vxi 2019"',
  'search-by-vehicle':
    'Find parts by CAR selecting make, model, year and variant manually from catalog',
  'search-by-photo': 'Find parts by PHOTO. Just upload or click a picture of part you need',
  'search-by-plate': 'Find parts by NUMBER PLATE of your car',
  'search-by-category': 'Find parts by CATEGORY in catalog',
};

/**
 * The number plate and category steps aren't listed and so get no onSkip.
 */
const SKIPPABLE: HomeTooltipStep[] = ['search-container', 'search-by-vehicle', 'search-by-photo'];

/** The tooltip for the current step of the home page's walkthrough. */
export function WalkthroughTooltip({ step, anchors, goOn, skipAll }: Walkthrough) {
  if (!step) return null;
  return (
    <AnchoredTooltip
      key={step}
      anchor={anchors[step]}
      placement={step === 'search-container' ? 'below' : 'above'}
      text={TEXTS[step]}
      action={step === 'search-by-category' ? 'OK' : 'Next'}
      onAction={() => goOn(step)}
      onSkip={SKIPPABLE.includes(step) ? skipAll : undefined}
    />
  );
}
