import { expect, type Page } from '@playwright/test';
import type { BackendControl } from '../../backend/BackendControl';
import { disturb } from './disturb';
import { expectContent, expectUsable } from './expectUsable';
import { Monkey } from './Monkey';
import { reachEverything } from './reachEverything';

const TAPS_AT_ONCE = 15;

/** The console errors of failed requests, and of responses that `transformResponse` can't read. */
const EXPECTED_ERRORS = /^Failed to load resource|transformResponse/;

/** Collects uncaught errors, and console errors such as those of a failed render. */
function collectErrors(page: Page): string[] {
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
  page.on('console', (message) => {
    if (message.type() === 'error' && !EXPECTED_ERRORS.test(message.text())) {
      errors.push(message.text());
    }
  });
  return errors;
}

/**
 * Uses the app at random while the backend misbehaves. After every `TAPS_AT_ONCE` actions the backend
 * recovers, and the app has to recover with it.
 */
export async function wander(page: Page, backend: BackendControl, seed: number, taps: number) {
  const monkey = new Monkey(page, seed);
  const errors = collectErrors(page);
  let placed = 0;
  // Links to other apps would open a new tab on top of this page.
  await page.addInitScript(() => (globalThis.open = () => null));
  try {
    await page.goto('/');
    await expectUsable(page);
    for (let tap = 0; tap < taps; tap += TAPS_AT_ONCE) {
      await disturb(backend, monkey);
      for (let time = 0; time < TAPS_AT_ONCE; time++) await monkey.act();
      await expectContent(page);
      await backend.behave();
      await expectUsable(page);
      expect(errors).toEqual([]);
      placed += (await backend.requests('/checkout/place-order')).length;
      expect(placed).toBeLessThanOrEqual(monkey.ordersConfirmed);
    }
    await reachEverything(page);
    expect(errors).toEqual([]);
  } catch (error) {
    const steps = monkey.trail.slice(-30).join('\n  ');
    throw new Error(
      `"npm run monkey ${seed}", after ${monkey.trail.length} steps:\n  ${steps}\n${error}`,
    );
  }
}
