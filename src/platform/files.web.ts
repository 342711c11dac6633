import type { Files } from './files';
import { keepFile, measurePicture } from './mediaFiles.web';

async function load(url: string): Promise<Blob> {
  const response = await fetch(url);
  if (!response.ok) throw new Error(`The download was answered with ${response.status}`);
  return response.blob();
}

export const files: Files = {
  async download(url, name) {
    const content = await load(url);
    return { path: keepFile(content, name), size: content.size };
  },
  getSize: async (path) => (await load(path)).size,
  getPixelSize: async (url) => measurePicture(await load(url)),
};
