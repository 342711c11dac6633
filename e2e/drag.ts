import type { Page } from '@playwright/test';

interface Point {
  x: number;
  y: number;
}

const FRAME_MS = 16;

/** Moves at an even speed: the events' timestamps are one frame apart, however slow the machine is. */
async function moveFinger(page: Page, from: Point, to: Point) {
  const session = await page.context().newCDPSession(page);
  let time = Date.now();
  const touch = async (type: 'touchStart' | 'touchMove' | 'touchEnd', point?: Point) => {
    time += FRAME_MS;
    const touchPoints = point ? [point] : [];
    await session.send('Input.dispatchTouchEvent', { type, touchPoints, timestamp: time / 1000 });
    await page.evaluate(() => new Promise(requestAnimationFrame));
  };
  await touch('touchStart', from);
  for (let step = 1; step <= 10; step++) {
    const part = step / 10;
    await touch('touchMove', {
      x: from.x + (to.x - from.x) * part,
      y: from.y + (to.y - from.y) * part,
    });
  }
  // Rest before lifting the finger: otherwise the content would scroll on.
  time += 100;
  await touch('touchMove', to);
  await touch('touchEnd');
}

/** Draws a finger over the screen, from one height to another. */
export const drag = (page: Page, from: number, to: number, x = 200) =>
  moveFinger(page, { x, y: from }, { x, y: to });

/** Draws a finger to the left, as one does to see the next picture. */
export const swipe = (page: Page, y: number) => moveFinger(page, { x: 340, y }, { x: 70, y });
