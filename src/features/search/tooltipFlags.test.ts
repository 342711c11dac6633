import { deviceStorage } from '@/platform/deviceStorage';
import {
  getTooltipShownStatus,
  isStepShown,
  markStepAsShown,
  resetTooltipShownStatus,
  setTooltipShownStatus,
  skipAllHomeTooltips,
} from './tooltipFlags';

beforeEach(() => deviceStorage.clearAll());

test('only a tooltip that was shown counts as shown', () => {
  setTooltipShownStatus('one', true);
  setTooltipShownStatus('two', false);
  expect(['one', 'two', 'three'].map(getTooltipShownStatus)).toEqual([true, false, false]);
  resetTooltipShownStatus('one');
  expect(getTooltipShownStatus('one')).toBe(false);
});

test('a finished step sets its own flag, and skipping the walkthrough sets the flags of all steps', () => {
  markStepAsShown('search-by-photo');
  expect(deviceStorage.getAllKeys()).toEqual([
    '@category_detector_tooltip_shown:home-category-detector-button',
  ]);
  skipAllHomeTooltips();
  expect(isStepShown('search-by-category')).toBe(true);
  expect(deviceStorage.getAllKeys()).toHaveLength(5);
});
