/*
 * Deletes return photos from their bucket by path; the promise fulfils even if some deletions
 * fail.
 */
import type { ReturnMediaFile } from '@/api/records/returns';
import { CUSTOMER_RETURNS_BUCKET_NAME } from '../returnConstants';
import { deleteFilesInStorage } from './deleteFilesInStorage';

export const deleteReturnPhotos = (photos: ReturnMediaFile[]) =>
  deleteFilesInStorage(
    CUSTOMER_RETURNS_BUCKET_NAME,
    photos.map(({ path }) => path),
  );
