import type { Page } from '@playwright/test';
import { button } from './controls';

/** Opens one of the side menu's entries. */
export async function openFromMenu(page: Page, entry: 'Addresses' | 'Company/GST') {
  await page.goto('/');
  await button(page, 'Menu').tap();
  await button(page, entry).tap();
}

/** Types into the fields that have these texts while they are empty. */
export async function fillIn(page: Page, values: Record<string, string>) {
  for (const [placeholder, value] of Object.entries(values)) {
    await page.getByPlaceholder(placeholder, { exact: true }).fill(value);
  }
}

export const ASHA = { 'First Name': 'Asha', 'Last Name': 'Nair', Mobile: '9847012345' };
