import { test as base, type Page } from '@playwright/test';
import { BackendControl } from '../backend/BackendControl';
import { startBackend } from '../backend/startBackend';

interface Fixtures {
  /** The built pages that the backend serves: the app, unless a test says otherwise. */
  webRoot: string;
  /** A backend of the test's own, which serves the app as well. */
  backend: BackendControl;
  /** Marks the home page's tooltips as shown, so that they don't appear. */
  hasSeenHomeTooltips: boolean;
}

/** The home page's tooltips. The device stores under these names that they were shown. */
const HOME_TOOLTIPS = [
  'home-search-container',
  'home-search-by-vehicle-button',
  'home-category-detector-button',
  'home-search-by-plate-button',
  'home-search-by-category',
];

function storeAnswers(names: string[]) {
  // Write late: the tests' own init scripts do nothing unless localStorage is still empty.
  addEventListener('DOMContentLoaded', () => {
    names.forEach((name) =>
      localStorage.setItem(`mmkv.default\\@category_detector_tooltip_shown:${name}`, 'true'),
    );
    // Store "denied" for every permission, so that no prompt interrupts a test.
    ['notifications', 'camera', 'location', 'microphone'].forEach((permission) =>
      localStorage.setItem(`permissions\\${permission}`, 'false'),
    );
  });
}

/** Opens the home page without its tooltips. Call it before `goto`. */
export const hidePrompts = (page: Page) => page.addInitScript(storeAnswers, HOME_TOOLTIPS);

/**
 * A toast that is still moving. It lets taps through, but a tap is lost if the toast stops during it:
 * Playwright waits until the toast has stopped.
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
  hasSeenHomeTooltips: [true, { option: true }],
  page: async ({ page, hasSeenHomeTooltips }, use) => {
    if (hasSeenHomeTooltips) await hidePrompts(page);
    await page.addLocatorHandler(movingToast(page), async () => {});
    await use(page);
    // A `page.route` handler may still be running when the test ends.
    await page.unrouteAll({ behavior: 'ignoreErrors' });
  },
  baseURL: async ({ backend }, use) => use(backend.url),
});

export { expect } from '@playwright/test';
