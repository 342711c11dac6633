/*
 * Switches the simulated connection off and on, and checks when the notice appears and how often
 * the loss is reported. A short loss is played on a stopped clock, a lasting one on the running
 * clock.
 */
import type { Page } from '@playwright/test';
import { expect, journey } from './journey';
import { startSignedIn } from './startSignedIn';
import { stopClock } from './stopClock';

const connect = (page: Page, connection: 'online' | 'offline') =>
  page.evaluate((info) => globalThis.standIns?.setConnection(info), connection);

const countReports = (page: Page) =>
  page.evaluate(() => {
    const events = globalThis.standIns?.recorder.calls('analytics', 'logEvent') ?? [];
    // Each recorded call is a list of its arguments, and the first one is the event's name.
    return events.filter(([name]) => name === 'offline').length;
  });

journey('a notice covers every page until the connection is back', async ({ page, backend }) => {
  await startSignedIn(page, backend);
  await page.goto('/');
  await expect(page.getByRole('button', { name: 'Menu' })).toBeVisible();
  const note = page.getByText('No internet connection!');

  await stopClock(page);
  await connect(page, 'offline');
  await page.clock.runFor(500);
  await connect(page, 'online');
  // The loss lasted 500 ms. Another 1000 ms would bring up a notice whose timer was still running
  // after the reconnection.
  await page.clock.runFor(1000);
  await expect(note).toBeHidden();
  expect(await countReports(page)).toBe(0);
  await page.clock.resume();

  await connect(page, 'offline');
  await expect(note).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByText('Checking network...')).toBeVisible();
  // One report, not two: the short loss before must not be counted later either.
  expect(await countReports(page)).toBe(1);

  await connect(page, 'online');
  await expect(note).toBeHidden();
});
