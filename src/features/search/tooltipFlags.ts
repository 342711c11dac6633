import { deviceStorage } from '@/platform/deviceStorage';

const toStorageKey = (key: string) => `@category_detector_tooltip_shown:${key}`;

/** Whether this device has shown a tooltip that explains something once. */
export const getTooltipShownStatus = (key: string): boolean =>
  deviceStorage.getString(toStorageKey(key)) === 'true';

export const setTooltipShownStatus = (key: string, shown: boolean) =>
  deviceStorage.set(toStorageKey(key), String(shown));

/** Lets a tooltip be shown once more. */
export const resetTooltipShownStatus = (key: string) => deviceStorage.remove(toStorageKey(key));

/** The home page's walkthrough in its order, each step with the key of its tooltip. */
const HOME_TOOLTIPS = {
  'search-container': 'home-search-container',
  'search-by-vehicle': 'home-search-by-vehicle-button',
  'search-by-photo': 'home-category-detector-button',
  'search-by-plate': 'home-search-by-plate-button',
  'search-by-category': 'home-search-by-category',
};

export type HomeTooltipStep = keyof typeof HOME_TOOLTIPS;

export const isStepShown = (step: HomeTooltipStep) => getTooltipShownStatus(HOME_TOOLTIPS[step]);

export const markStepAsShown = (step: HomeTooltipStep) =>
  setTooltipShownStatus(HOME_TOOLTIPS[step], true);

export const skipAllHomeTooltips = () =>
  Object.values(HOME_TOOLTIPS).forEach((key) => setTooltipShownStatus(key, true));
