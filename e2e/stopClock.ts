import type { Page } from '@playwright/test';
import { movingToast } from './journey';

/**
 * Stops the page's time, so that presses follow each other closely however busy the machine is.
 * `page.clock` then lets it pass.
 */
export async function stopClock(page: Page) {
  // While the clock is stopped a toast never stops moving, so Playwright would wait forever.
  await page.removeLocatorHandler(movingToast(page));
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
}
