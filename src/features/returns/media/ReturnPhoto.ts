import type { ReturnMediaFile } from '@/api/records/returns';
import type { MediaFile } from '@/platform/mediaPicker';
import { showErrorText } from '@/store/alertSlice';
import type { PhotoType } from './returnsConfig';

/** A photo in the return request sheet. */
export interface ReturnPhoto {
  id: string;
  /** The kind of photo that it was picked for. */
  type: string;
  /** The URI of the picture to show. */
  src: string;
  /** The file on this device. Undefined for a stored photo that couldn't be downloaded. */
  file?: MediaFile;
  /** Undefined until the photo is uploaded. */
  metadata?: ReturnMediaFile;
}

export const getStored = (photos: ReturnPhoto[]): ReturnMediaFile[] =>
  photos.flatMap(({ metadata }) => metadata ?? []);

export const getPhotosOf = ({ type }: PhotoType, photos: ReturnPhoto[]) =>
  photos.filter((photo) => photo.type === type);

export const PHOTOS_MISSING = showErrorText('Please upload all required photos');

export const lacksPhotos = (types: PhotoType[], photos: ReturnPhoto[]): boolean =>
  types.some((type) => getPhotosOf(type, photos).length === 0);

export const hasTooManyPhotos = (types: PhotoType[], photos: ReturnPhoto[]): boolean =>
  types.some((type) => getPhotosOf(type, photos).length > type.count);

/** Whether a photo is attached already. Two photos with the same file size count as the same. */
export const isAttached = (file: MediaFile, photos: ReturnPhoto[]) =>
  photos.some((photo) => photo.file?.size === file.size);

/** Whether two photos have the same file size, width and height. */
export function hasDuplicatedPhotos(photos: ReturnPhoto[]): boolean {
  const files = photos.flatMap(({ file }) => file ?? []);
  const sizes = files.map(({ size, width, height }) => [size, width, height].join());
  return new Set(sizes).size < sizes.length;
}
