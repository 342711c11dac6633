import type { Page } from '@playwright/test';

/** Fills the app's storage before its first start. `values` maps storage keys to their content. */
export const fillStorage = (page: Page, values: Record<string, unknown>) =>
  page.addInitScript((entries) => {
    // After a reload, keep what the app has saved.
    if (localStorage.length > 0) return;
    for (const [key, value] of Object.entries(entries)) {
      localStorage.setItem(key, JSON.stringify(value));
    }
  }, values);
