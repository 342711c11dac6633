import { defineConfig } from '@playwright/test';
import { ensureChromium } from './scripts/chromium.mjs';

export default defineConfig({
  testDir: 'e2e',
  // The longest journeys start first, so that none of them is left over at the end.
  projects: [
    { name: 'long', testMatch: 'monkey.spec.ts' },
    { name: 'short', testIgnore: 'monkey.spec.ts' },
  ],
  fullyParallel: true,
  forbidOnly: !!process.env.CI,
  // A journey that works ends long before, even where other programs keep every core busy.
  timeout: 180_000,
  expect: { timeout: 30_000 },
  // Journeys mostly wait.
  workers: '80%',
  reporter: 'list',
  outputDir: 'test-results',
  use: {
    viewport: { width: 412, height: 870 },
    hasTouch: true,
    actionTimeout: 30_000,
    screenshot: 'only-on-failure',
    // The picture of a failure is taken anyway; a film of everything costs a third of the browser's work.
    trace: { mode: 'retain-on-failure', screenshots: false },
    launchOptions: { executablePath: ensureChromium() },
  },
});
