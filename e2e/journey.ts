import { test as base, type Page } from '@playwright/test';
import { BackendControl } from '../backend/BackendControl';
import { startBackend } from '../backend/startBackend';

interface Fixtures {
  /** The built pages that the backend serves: the app, unless a test says otherwise. */
  webRoot: string;
  /** A backend of the test's own, which serves the app as well. */
  backend: BackendControl;
  /** The home page has explained itself on an earlier day, unless a test says otherwise. */
  knowsHome: boolean;
}

/** The page's tooltips, by the names under which the device remembers them. */
const HOME_TOOLTIPS = [
  'home-search-container',
  'home-search-by-vehicle-button',
  'home-category-detector-button',
  'home-search-by-plate-button',
  'home-search-by-category',
];

function rememberAnswers(names: string[]) {
  // Not before: the tests' own scripts look whether anything is saved yet.
  addEventListener('DOMContentLoaded', () => {
    names.forEach((name) =>
      localStorage.setItem(`mmkv.default\\@category_detector_tooltip_shown:${name}`, 'true'),
    );
    // Nobody asks her in the middle of something else.
    ['notifications', 'camera', 'location', 'microphone'].forEach((permission) =>
      localStorage.setItem(`permissions\\${permission}`, 'false'),
    );
  });
}

/** Lets the home page start as on a later day. Call it before `goto`. */
export const hideHomeTooltips = (page: Page) => page.addInitScript(rememberAnswers, HOME_TOOLTIPS);

/**
 * A toast on its way, which lets taps through. One during which it comes to rest would be lost, so
 * journeys wait for that.
 */
export const movingToast = (page: Page) =>
  page.locator('[role=alert][style*="pointer-events: none"]', { hasText: /./ }).first();

/** A test of the app as a customer uses it: in a browser, against a fresh backend. */
export const journey = base.extend<Fixtures>({
  webRoot: ['dist/web', { option: true }],
  backend: async ({ webRoot }, use) => {
    const backend = await startBackend({ webRoot });
    await use(new BackendControl(backend.url));
    await backend.stop();
  },
  knowsHome: [true, { option: true }],
  page: async ({ page, knowsHome }, use) => {
    if (knowsHome) await hideHomeTooltips(page);
    await page.addLocatorHandler(movingToast(page), async () => {});
    await use(page);
    // A journey may end while one of its own answers is still on the way.
    await page.unrouteAll({ behavior: 'ignoreErrors' });
  },
  baseURL: async ({ backend }, use) => use(backend.url),
});

export { expect } from '@playwright/test';
