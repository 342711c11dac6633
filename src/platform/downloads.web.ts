import type { Downloads } from './downloads';
import { recorder } from './recorder.web';
import { outside } from './standIns.web';

/** A page can't look into the browser's folder: it remembers what it has put there. */
const names = new Set<string>();

export const downloads: Downloads = {
  exists: async (name) => names.has(name),
  async save({ name, bytes, mimeType, notice }) {
    if (!outside.hasRoomForDownloads) throw new Error('No space left on device');
    recorder.record('downloads', 'save', name, bytes, mimeType, notice);
    names.add(name);
    if (!globalThis.document?.body) return;
    const link = document.createElement('a');
    link.href = URL.createObjectURL(new Blob([bytes], { type: mimeType }));
    link.download = name;
    link.click();
  },
};
