import type { Page } from '@playwright/test';

/** Draws a finger over the screen, from one height to another. */
export async function drag(page: Page, from: number, to: number, x = 200) {
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: y === undefined ? [] : [{ x, y }],
    });
  await touch('touchStart', from);
  for (let step = 1; step <= 10; step++) {
    await touch('touchMove', from + ((to - from) * step) / 10);
    await page.waitForTimeout(16);
  }
  // A finger that rests before it lifts doesn't throw the content on.
  await page.waitForTimeout(100);
  await touch('touchMove', to);
  await touch('touchEnd');
}
