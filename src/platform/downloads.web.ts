import type { Downloads } from './downloads';
import { recorder } from './recorder.web';
import { standInState } from './standIns.web';

/** A page can't look into the browser's folder: it remembers what it has put there. */
const sizes = new Map<string, number>();

export const downloads: Downloads = {
  sizeOf: async (name) => sizes.get(name) ?? 0,
  async save({ name, bytes, mimeType, notice }) {
    if (!standInState.hasRoomForDownloads) throw new Error('No space left on device');
    recorder.record('downloads', 'save', name, bytes, mimeType, notice);
    sizes.set(name, bytes.byteLength);
    if (!globalThis.document?.body) return;
    const link = document.createElement('a');
    link.href = URL.createObjectURL(new Blob([bytes], { type: mimeType }));
    link.download = name;
    link.click();
  },
};
