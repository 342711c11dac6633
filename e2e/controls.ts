import type { Locator, Page } from '@playwright/test';
import { ARROW_GUARD_MS } from '../src/config/waits';
import { expect } from './journey';

export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

/** The button in the bar at the foot of a part's page. The buttons of the offers move while they load. */
export const buyButton = (page: Page, name: 'ADD TO CART' | 'BUY NOW') =>
  page.getByRole('toolbar').last().getByRole('button', { name });

/** The toast with this text. An open sheet renders it again on top: take that one. */
export const toast = (page: Page, text: string | RegExp) =>
  page.getByRole('alert').filter({ hasText: text }).last();

/** Presses a button until it has an effect: a button ignores presses for a second after the last one. */
export const tapUntil = (control: Locator, effect: Locator) =>
  expect(async () => {
    if (!(await effect.isVisible())) await control.tap({ timeout: 1000 });
    await expect(effect).toBeVisible({ timeout: 1000 });
  }).toPass();

/** Waits until the back arrow accepts another press, and presses it. */
export async function goBackAgain(page: Page) {
  await page.waitForTimeout(ARROW_GUARD_MS);
  await button(page, 'Back').tap();
}

/** Opens a field's list, and selects an option. */
export async function choose(page: Page, field: string, option: string | RegExp) {
  await page.getByRole('combobox', { name: field }).tap();
  const options = page.getByRole('dialog').last().getByRole('radio');
  await options.filter({ hasText: option }).first().tap();
  await expect(options.filter({ hasText: option })).toHaveCount(0);
}

/** The names of all screens that the app has reported as opened. */
export const screensSeen = (page: Page) =>
  page.evaluate(() => globalThis.standIns?.recorder.calls('cleverTap', 'recordScreenView').flat());
