import type { Page } from '@playwright/test';
import { button } from './controls';
import { expect } from './journey';

export interface PickedFile {
  name: string;
  mimeType: string;
  buffer: Buffer;
}

/** Presses the button with this name, and picks the file in the dialog that it opens. */
export async function pickFile(page: Page, name: string, file: PickedFile) {
  // Retry: a button ignores presses for a second after the last one.
  await expect(async () => {
    const [chooser] = await Promise.all([
      page.waitForEvent('filechooser', { timeout: 2000 }),
      button(page, name).tap(),
    ]);
    await chooser.setFiles(file);
  }).toPass();
}
