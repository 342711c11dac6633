import { cloudStorage } from '@/platform/cloudStorage';

/** Deletes files that aren't used any more. Failures are ignored: a file that stays does no harm. */
export const deleteFilesInStorage = (bucket: string, paths: string[]) =>
  Promise.allSettled(paths.map((path) => cloudStorage.delete({ bucket, path })));
