import { expect, type Page } from '@playwright/test';
import { lookAtScreen } from './lookAtScreen';

/** What keeps a customer from using the screen. */
async function findTroubles(page: Page): Promise<string[]> {
  const { controls, hasContent, isWaiting } = await lookAtScreen(page);
  return [
    controls.length === 0 && 'nothing can be tapped',
    !hasContent && 'the page is blank',
    isWaiting && 'it is still loading',
  ].filter((trouble) => trouble !== false);
}

/** Waits for some content: the screen mustn't stay blank even while the backend misbehaves. */
export const expectContent = (page: Page) =>
  expect.poll(async () => (await lookAtScreen(page)).hasContent).toBe(true);

/** Waits until the screen is loaded and can be used. The backend must be free of faults. */
export const expectUsable = (page: Page) =>
  expect.poll(() => findTroubles(page), { timeout: 60_000 }).toEqual([]);
