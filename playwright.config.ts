import { defineConfig } from '@playwright/test';
import { ensureChromium } from './scripts/chromium.mjs';

export default defineConfig({
  testDir: 'e2e',
  // The longest tests start first: started last, one of them would run alone at the end.
  projects: [
    { name: 'long', testMatch: 'monkey.spec.ts' },
    { name: 'short', testIgnore: 'monkey.spec.ts' },
  ],
  fullyParallel: true,
  forbidOnly: !!process.env.CI,
  // Much longer than any test takes, even on a busy machine.
  timeout: 180_000,
  expect: { timeout: 30_000 },
  // Tests mostly wait for the page, so most cores can run one each.
  workers: '80%',
  reporter: 'list',
  outputDir: 'test-results',
  use: {
    viewport: { width: 412, height: 870 },
    hasTouch: true,
    actionTimeout: 30_000,
    screenshot: 'only-on-failure',
    // `screenshot` covers failures already. Screenshots of every step cost a third of the run time.
    trace: { mode: 'retain-on-failure', screenshots: false },
    launchOptions: { executablePath: ensureChromium() },
  },
});
