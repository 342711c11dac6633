import type { MediaFile } from './mediaPicker';

/** The size of files that can't be decoded: fake pictures of tests, and all files in unit tests. */
const SAMPLE_SIZE = { width: 800, height: 600 };

export async function measurePicture(content: Blob): Promise<{ width: number; height: number }> {
  try {
    const { width, height } = await createImageBitmap(content);
    return { width, height };
  } catch {
    return SAMPLE_SIZE;
  }
}

/** Loads a video up to its first frame. Null in unit tests, which have no page. */
export async function openVideo(url: string): Promise<HTMLVideoElement | null> {
  if (!globalThis.document?.body) return null;
  const video = Object.assign(document.createElement('video'), { muted: true, src: url });
  await new Promise((resolve, reject) => {
    // Chromium copies a frame to a canvas only after the video has played or jumped to a time.
    video.addEventListener('loadeddata', () => (video.currentTime = 0));
    video.addEventListener('seeked', resolve);
    video.addEventListener('error', () => reject(new Error('The video can’t be read')));
  });
  return video;
}

async function measureVideo(url: string) {
  const video = await openVideo(url).catch(() => null);
  return video ? { width: video.videoWidth, height: video.videoHeight } : SAMPLE_SIZE;
}

/** A URL for the file, valid until the page is closed. It ends with the file's name, as on a phone. */
export const keepFile = (content: Blob, name: string): string =>
  `${URL.createObjectURL(content)}#/${encodeURIComponent(name)}`;

export async function toMediaFile(file: File): Promise<MediaFile> {
  const path = keepFile(file, file.name);
  const size = file.type.startsWith('video/')
    ? await measureVideo(path)
    : await measurePicture(file);
  return { path, mime: file.type, size: file.size, ...size, filename: file.name };
}
