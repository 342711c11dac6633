import { openDeepLink, parts } from '../../e2e/catalogueSteps';
import { button } from '../../e2e/controls';
import { startSignedIn } from '../../e2e/startSignedIn';
import type { Figure } from './Figure';
import { withApp } from './withApp';

/** The height of 1,000 rows, in pixels. */
const DISTANCE = 150_000;
/** In pixels per second, as fast as one fling after another. */
const SPEED = 5_000;
const FRAME_MS = 1000 / 60;

function watchFrames() {
  const frames: { time: number; isBlank: boolean }[] = [];
  const look = (time: number) => {
    const points = [250, 500, 780].map((y) => document.elementFromPoint(200, y));
    // Where a row is missing, the element at that point is the list itself, which contains many rows.
    const isBlank = points.some((element) => (element?.textContent?.split('P/N').length ?? 0) > 2);
    frames.push({ time, isBlank });
    requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
  return frames;
}

/** Scrolls through a long catalogue list, which loads page by page. */
export const measureScrolling = (): Promise<Figure[]> =>
  withApp(async (page, backend) => {
    await startSignedIn(page, backend);
    await page.goto('/');
    await button(page, 'Home').waitFor();
    await openDeepLink(page, backend, '/brands/39-city-auto-parts/');
    await parts(page).first().waitFor();
    const session = await page.context().newCDPSession(page);
    const frames = await page.evaluateHandle(watchFrames);
    const scroll = { x: 200, y: 600, yDistance: -DISTANCE, speed: SPEED } as const;
    await session.send('Input.synthesizeScrollGesture', { ...scroll, gestureSourceType: 'mouse' });
    const seen = await frames.jsonValue();

    const first = seen[0]?.time ?? 0;
    const due = Math.round(((seen.at(-1)?.time ?? 0) - first) / FRAME_MS) + 1;
    const blank = seen.filter(({ isBlank }) => isBlank).length;
    const common = { unit: '%', target: 1 };
    return [
      { name: 'Frames lost in 1,000 rows', value: (100 * (due - seen.length)) / due, ...common },
      { name: 'Frames with a blank row', value: (100 * blank) / due, ...common },
    ];
  });
