import { defineConfig } from '@playwright/test';
import { ensureChromium } from './scripts/chromium.mjs';

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  forbidOnly: !!process.env.CI,
  timeout: 45_000,
  workers: process.env.CI ? 4 : undefined,
  reporter: 'list',
  outputDir: 'test-results',
  use: {
    viewport: { width: 412, height: 870 },
    hasTouch: true,
    screenshot: 'only-on-failure',
    trace: 'retain-on-failure',
    launchOptions: { executablePath: ensureChromium() },
  },
});
