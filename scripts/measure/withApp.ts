import { chromium, type Page } from '@playwright/test';
import { BackendControl } from '../../backend/BackendControl';
import { startBackend } from '../../backend/startBackend';
import { hidePrompts } from '../../e2e/journey';
import { ensureChromium } from '../chromium.mjs';

/** Starts the built app with a backend and a browser of its own, and ends both after `measure`. */
export async function withApp<Result>(
  measure: (page: Page, backend: BackendControl) => Promise<Result>,
): Promise<Result> {
  const backend = await startBackend({ webRoot: 'dist/web', parts: 20_000 });
  const browser = await chromium.launch({ executablePath: ensureChromium() });
  try {
    const page = await browser.newPage({
      baseURL: backend.url,
      viewport: { width: 412, height: 870 },
      hasTouch: true,
    });
    // tsx compiles functions with a call of this helper, which doesn't exist in the page.
    await page.addInitScript('globalThis.__name = (named) => named');
    await hidePrompts(page);
    return await measure(page, new BackendControl(backend.url));
  } finally {
    await browser.close();
    await backend.stop();
  }
}
