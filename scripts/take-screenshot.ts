// npm run screenshot: takes the picture of the README again.
import { chromium } from '@playwright/test';
import { BackendControl } from '../backend/BackendControl';
import { landmarks } from '../backend/seeds/landmarks';
import { startBackend } from '../backend/startBackend';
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
  await startSignedIn(page, new BackendControl(backend.url));
  const kit = `/vehicles/maker-1/line-1/car-${landmarks.modifications.swift}/oem_kit/`;
  await page.goto(`${backend.url}/?${new URLSearchParams({ link: backend.url + kit })}`);
  await page.getByRole('button', { name: 'ADD TO CART' }).first().waitFor();
  await page.waitForLoadState('networkidle');
  await page.screenshot({ path: 'docs/screenshot.png' });
  await browser.close();
  await backend.stop();
}

void takeScreenshot();
