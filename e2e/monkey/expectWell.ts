import { expect, type Page } from '@playwright/test';
import { lookAtScreen } from './lookAtScreen';

/** What a customer could complain of. */
async function findTroubles(page: Page): Promise<string[]> {
  const { controls, hasContent, isWaiting } = await lookAtScreen(page);
  return [
    controls.length === 0 && 'nothing can be tapped',
    !hasContent && 'the page is blank',
    isWaiting && 'it waits for nothing',
  ].filter((trouble) => trouble !== false);
}

/** Whatever the backend does, there is something to see. */
export const expectContent = (page: Page) =>
  expect.poll(async () => (await lookAtScreen(page)).hasContent).toBe(true);

/** While the backend answers, the screen soon has something for her. */
export const expectWell = (page: Page) =>
  expect.poll(() => findTroubles(page), { timeout: 60_000 }).toEqual([]);
