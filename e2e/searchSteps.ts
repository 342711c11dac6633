import type { Page } from '@playwright/test';
import { startAsGuest } from './startAsGuest';

/** Starts the app for a guest who then picks one of the menu's ways to search. */
export async function startSearch(page: Page, way: 'Text' | 'Photo') {
  const permissions = { camera: 'granted', microphone: 'granted' } as const;
  await startAsGuest(page, { settings: { permissions } });
  await page.goto('/');
  await searchBy(page, way);
}

export async function searchBy(page: Page, way: 'Text' | 'Photo') {
  await page.getByRole('button', { name: 'Menu' }).tap();
  await page.getByRole('button', { name: 'Search by', exact: true }).tap();
  // The home page has a tile of the same name.
  await page.getByRole('button', { name: way, exact: true }).last().tap();
}
