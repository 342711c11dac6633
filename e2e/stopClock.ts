import type { Page } from '@playwright/test';

/**
 * Stops the page's time, so that presses follow each other closely however busy the machine is.
 * `page.clock` then lets it pass.
 */
export async function stopClock(page: Page) {
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
}
