import type { Page } from '@playwright/test';
import { button } from './controls';

/** Starts the app, and opens an entry of the side menu. */
export async function startFromMenu(page: Page, entry: 'Addresses' | 'Company/GST') {
  await page.goto('/');
  await button(page, 'Menu').tap();
  await button(page, entry).tap();
}

/** Fills in fields. `values` maps their placeholders to the texts. */
export async function fillIn(page: Page, values: Record<string, string>) {
  for (const [placeholder, value] of Object.entries(values)) {
    await page.getByPlaceholder(placeholder, { exact: true }).fill(value);
  }
}

export const ASHA = { 'First Name': 'Asha', 'Last Name': 'Nair', Mobile: '9847012345' };
