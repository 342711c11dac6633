import type { ReturnMediaFile } from '@/api/records/returns';
import { MEDIA_URL } from '@/config/constants';
import { createUuid } from '@/platform/createUuid';
import { files } from '@/platform/files';
import type { MediaFile } from '@/platform/mediaPicker';
import { withTimeout } from '@/platform/withTimeout';
import { CUSTOMER_RETURNS_BUCKET_NAME } from '../returnConstants';
import type { ReturnPhoto } from './ReturnPhoto';
import type { PhotoType } from './returnsConfig';

/** How long she waits for the copies. */
const PATIENCE_MS = 10_000;

const getPhotoUrl = (path: string) =>
  [
    MEDIA_URL.storage,
    CUSTOMER_RETURNS_BUCKET_NAME,
    ...path.split('/').map(encodeURIComponent),
  ].join('/');

/** Without its size a photo can't be told from a new one, but it can still be shown. */
async function fetchCopy(url: string, filename: string): Promise<MediaFile | undefined> {
  try {
    const file = await files.download(url, filename);
    return { ...file, ...(await files.getPixelSize(file.path)), mime: 'image/webp', filename };
  } catch {
    return undefined;
  }
}

/**
 * Fetches photos that are stored already, without those of a kind that isn't asked for any more. While
 * nobody can tell the kinds, all are kept.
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
        const file = await withTimeout(copy, PATIENCE_MS, undefined);
        return { id: createUuid(), type, src, file, metadata };
      }),
  );
