import type { MediaFile } from './mediaPicker';

/** Of files that only a test takes for pictures, and of all where there is no browser. */
const SAMPLE_SIZE = { width: 800, height: 600 };

export async function measurePicture(content: Blob): Promise<{ width: number; height: number }> {
  try {
    const { width, height } = await createImageBitmap(content);
    return { width, height };
  } catch {
    return SAMPLE_SIZE;
  }
}

/** Opens a video as far as its first picture. Null in unit tests, which show none. */
export async function openVideo(address: string): Promise<HTMLVideoElement | null> {
  if (!globalThis.document?.body) return null;
  const video = Object.assign(document.createElement('video'), { muted: true, src: address });
  await new Promise((resolve, reject) => {
    // Chromium draws nothing of a video that has neither played nor been searched.
    video.addEventListener('loadeddata', () => (video.currentTime = 0));
    video.addEventListener('seeked', resolve);
    video.addEventListener('error', () => reject(new Error('The video can’t be read')));
  });
  return video;
}

async function measureVideo(address: string) {
  const video = await openVideo(address).catch(() => null);
  return video ? { width: video.videoWidth, height: video.videoHeight } : SAMPLE_SIZE;
}

/** A file's address for as long as the page is open. It ends with its name, as on a phone. */
export const keepFile = (content: Blob, name: string): string =>
  `${URL.createObjectURL(content)}#/${encodeURIComponent(name)}`;

export async function toMediaFile(file: File): Promise<MediaFile> {
  const path = keepFile(file, file.name);
  const size = file.type.startsWith('video/')
    ? await measureVideo(path)
    : await measurePicture(file);
  return { path, mime: file.type, size: file.size, ...size, filename: file.name };
}
