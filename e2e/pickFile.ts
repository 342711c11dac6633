import type { Page } from '@playwright/test';
import { button } from './controls';
import { expect } from './journey';

export interface PickedFile {
  name: string;
  mimeType: string;
  buffer: Buffer;
}

/** Picks a file for a button that asks for one. */
export async function pickFile(page: Page, name: string, file: PickedFile) {
  // For a second after a press a button takes no other one.
  await expect(async () => {
    const [chooser] = await Promise.all([
      page.waitForEvent('filechooser', { timeout: 2000 }),
      button(page, name).tap(),
    ]);
    await chooser.setFiles(file);
  }).toPass();
}
