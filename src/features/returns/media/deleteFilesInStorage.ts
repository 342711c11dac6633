import { cloudStorage } from '@/platform/cloudStorage';

/** Deletes files that nothing names any more. One that can't be deleted does no harm where it is. */
export const deleteFilesInStorage = (bucket: string, paths: string[]) =>
  Promise.allSettled(paths.map((path) => cloudStorage.delete({ bucket, path })));
