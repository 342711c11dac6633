// npm run screenshot: retakes the README's picture, docs/screenshot.png.
import { chromium } from '@playwright/test';
import { BackendControl } from '../backend/BackendControl';
import { startBackend } from '../backend/startBackend';
import { hidePrompts } from '../e2e/journey';
import { startSignedIn } from '../e2e/startSignedIn';
import { ensureChromium } from './chromium.mjs';

async function takeScreenshot() {
  const backend = await startBackend({ webRoot: 'dist/web' });
  const browser = await chromium.launch({ executablePath: ensureChromium() });
  const page = await browser.newPage({
    viewport: { width: 380, height: 760 },
    deviceScaleFactor: 2,
    reducedMotion: 'reduce',
  });
  await hidePrompts(page);
  await startSignedIn(page, new BackendControl(backend.url));
  await page.goto(backend.url);
  await page.getByRole('heading', { name: 'Search by Category' }).waitFor();
  await page.waitForLoadState('networkidle');
  await page.screenshot({ path: 'docs/screenshot.png' });
  await browser.close();
  await backend.stop();
}

void takeScreenshot();
