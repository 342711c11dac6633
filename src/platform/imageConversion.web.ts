import type { ImageConversion } from './imageConversion';
import { toMediaFile } from './mediaFiles.web';

const WEBP = { type: 'image/webp', quality: 0.9 };

async function convert(content: Blob): Promise<Blob> {
  if (!globalThis.OffscreenCanvas) return new Blob([content], WEBP);
  const picture = await createImageBitmap(content);
  const canvas = new OffscreenCanvas(picture.width, picture.height);
  canvas.getContext('2d')?.drawImage(picture, 0, 0);
  return canvas.convertToBlob(WEBP);
}

export const imageConversion: ImageConversion = {
  async toWebp(path) {
    const content = await convert(await (await fetch(path)).blob());
    const name = decodeURIComponent(path.split('/').at(-1) ?? '').replace(/\.\w+$/, '');
    return toMediaFile(new File([content], `${name}.webp`, WEBP));
  },
};
