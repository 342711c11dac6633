import type { ReturnMediaFile } from '@/api/records/returns';
import { MEDIA_URL } from '@/config/constants';
import { createUuid } from '@/platform/createUuid';
import { files } from '@/platform/files';
import type { MediaFile } from '@/platform/mediaPicker';
import { withTimeout } from '@/platform/withTimeout';
import { CUSTOMER_RETURNS_BUCKET_NAME } from '../returnConstants';
import type { ReturnPhoto } from './ReturnPhoto';
import type { PhotoType } from './returnsConfig';

const DOWNLOAD_TIMEOUT_MS = 10_000;

const getPhotoUrl = (path: string) =>
  [
    MEDIA_URL.storage,
    CUSTOMER_RETURNS_BUCKET_NAME,
    ...path.split('/').map(encodeURIComponent),
  ].join('/');

/**
 * Downloads a photo, to compare its size with those of new photos. Returns undefined if that fails: the photo
 * can still be shown by its URL.
 */
async function fetchCopy(url: string, filename: string): Promise<MediaFile | undefined> {
  try {
    const file = await files.download(url, filename);
    return { ...file, ...(await files.getPixelSize(file.path)), mime: 'image/webp', filename };
  } catch {
    return undefined;
  }
}

/**
 * Downloads the stored photos, except those of a kind that is no longer required. Without `types`, keeps all.
 */
export const restorePhotos = (
  stored: ReturnMediaFile[],
  types?: PhotoType[],
): Promise<ReturnPhoto[]> =>
  Promise.all(
    stored
      .filter((metadata) => !types || types.some(({ type }) => type === metadata.type))
      .map(async (metadata) => {
        const { type, path } = metadata;
        const src = getPhotoUrl(path);
        const copy = fetchCopy(src, path.split('/').at(-1) ?? path);
        const file = await withTimeout(copy, DOWNLOAD_TIMEOUT_MS, undefined);
        return { id: createUuid(), type, src, file, metadata };
      }),
  );
