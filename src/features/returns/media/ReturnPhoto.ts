import type { ReturnMediaFile } from '@/api/records/returns';
import type { MediaFile } from '@/platform/mediaPicker';
import { showErrorText } from '@/store/alertSlice';
import type { PhotoType } from './returnsConfig';

/** A photo in the return request sheet. */
export interface ReturnPhoto {
  id: string;
  /** The kind of photo that it was picked for. */
  type: string;
  /** The address of what is shown. */
  src: string;
  /** On this device. Of a stored photo there may be none, if it could not be fetched. */
  file?: MediaFile;
  /** Absent until it is stored. */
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

/** Photos that take equally many bytes are taken for the same. */
export const isAttached = (file: MediaFile, photos: ReturnPhoto[]) =>
  photos.some((photo) => photo.file?.size === file.size);

/** Whether two photos are equal in all that is known of them. */
export function hasDuplicatedPhotos(photos: ReturnPhoto[]): boolean {
  const known = photos.flatMap(({ file }) => file ?? []);
  const looks = known.map(({ size, width, height }) => [size, width, height].join());
  return new Set(looks).size < looks.length;
}
