import { test as base } from '@playwright/test';
import { BackendControl } from '../backend/BackendControl';
import { startBackend } from '../backend/startBackend';

interface Fixtures {
  /** The built pages that the backend serves: the app, unless a test says otherwise. */
  webRoot: string;
  /** A backend of the test's own, which serves the app as well. */
  backend: BackendControl;
}

/** A test of the app as a customer uses it: in a browser, against a fresh backend. */
export const journey = base.extend<Fixtures>({
  webRoot: ['dist/web', { option: true }],
  backend: async ({ webRoot }, use) => {
    const backend = await startBackend({ webRoot });
    await use(new BackendControl(backend.url));
    await backend.stop();
  },
  baseURL: async ({ backend }, use) => use(backend.url),
});

export { expect } from '@playwright/test';
