import type { Page } from '@playwright/test';
import type { BackendControl } from '../backend/BackendControl';
import { button } from './controls';
import { expect } from './journey';
import { startSignedIn } from './startSignedIn';

/** The rows of the catalogue's list. */
export const parts = (page: Page) => page.getByRole('button', { name: /P\/N/ });

export const results = (page: Page, count: number) =>
  page.getByText(`${count} results found`, { exact: true });

/** Opens a deep link in the running app. `path` is that of a page of the website. */
export const openDeepLink = (page: Page, { url }: BackendControl, path: string) =>
  page.evaluate((link) => globalThis.standIns?.openLink(link), url + path);

/** Starts the app with a customer signed in, and opens a deep link. */
export async function openCatalogue(page: Page, backend: BackendControl, path: string) {
  await startSignedIn(page, backend);
  await page.goto('/');
  await expect(button(page, 'Home')).toBeVisible();
  await openDeepLink(page, backend, path);
}
