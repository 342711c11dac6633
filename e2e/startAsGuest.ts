import type { Page } from '@playwright/test';
import type { StandInSettings } from '../src/platform/standIns.web';
import { fillStorage } from './fillStorage';

interface Options {
  settings?: StandInSettings;
  /** What the app has saved on earlier visits, by storage key. */
  saved?: Record<string, unknown>;
}

/** Lets the app start for a guest who has seen the onboarding. Call it before `goto`. */
export async function startAsGuest(
  page: Page,
  { settings = { biometrics: 'missing' }, saved }: Options = {},
) {
  await page.addInitScript((standInSettings) => {
    globalThis.standInSettings = standInSettings;
  }, settings);
  await fillStorage(page, { 'root\\user': { onboarding: true }, ...saved });
}
