import type { Page } from '@playwright/test';
import { button } from './controls';
import { expect } from './journey';

/** Calls `press`, which starts a download. Closes the message about the saved file, and returns the file. */
export async function saveFile(page: Page, press: () => Promise<void>) {
  const [file] = await Promise.all([page.waitForEvent('download'), press()]);
  await expect(
    page.getByText(`File ${file.suggestedFilename()} saved to the Download dir`),
  ).toBeVisible();
  await button(page, 'OK').tap();
  return file;
}
