import { CUSTOMER_RETURNS_BUCKET_NAME } from '../returnConstants';
import { deleteFilesInStorage } from './deleteFilesInStorage';
import type { ReturnPhoto } from './ReturnPhoto';

/** Deletes photos from the cloud storage. */
export const deleteReturnPhotos = (photos: ReturnPhoto[]) =>
  deleteFilesInStorage(
    CUSTOMER_RETURNS_BUCKET_NAME,
    photos.flatMap(({ metadata }) => metadata?.path ?? []),
  );
