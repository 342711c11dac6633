import type { MediaFile } from '@/platform/mediaPicker';

const MEGABYTE = 1024 * 1024;
/** Bytes that a file of each kind has to stay below. */
const SIZE_LIMITS: Record<string, number> = { image: 20 * MEGABYTE, video: 200 * MEGABYTE };

export const MAX_ATTACHMENTS = 10;

/** A photo or video for a ticket. */
export interface Attachment extends MediaFile {
  /** The file's name in the storage, unique within the form. */
  storedName: string;
}

const isTooLarge = ({ mime, size }: MediaFile) =>
  size >= (SIZE_LIMITS[mime.split('/')[0] ?? ''] ?? Infinity);

/** Returns the picked files that are within the limits, and which limits the others exceed. */
export function checkPicked(picked: MediaFile[], alreadyAttached: number) {
  const hasRoom = (index: number) => alreadyAttached + index < MAX_ATTACHMENTS;
  return {
    accepted: picked.filter((file, index) => hasRoom(index) && !isTooLarge(file)),
    isTooMany: picked.some((_file, index) => !hasRoom(index)),
    isTooLarge: picked.some(isTooLarge),
  };
}

/** Adds a number to a name that is taken: photos from two albums may have the same name. */
function makeDistinct(name: string, taken: ReadonlySet<string>): string {
  if (!taken.has(name)) return name;
  const [, stem = name, extension = ''] = /^(.+?)(\.[^.]*)?$/.exec(name) ?? [];
  let number = 2;
  while (taken.has(`${stem}-${number}${extension}`)) number += 1;
  return `${stem}-${number}${extension}`;
}

/** Sets the `storedName` of new files. `taken` are the names that the form has given before. */
export function nameAttachments(
  files: MediaFile[],
  { taken, ticketKey, from }: { taken: ReadonlySet<string>; ticketKey: string; from: number },
): Attachment[] {
  const names = new Set(taken);
  return files.map((file, index) => {
    const ownName = file.filename || file.path.split('/').at(-1);
    const extension = file.mime.split('/').at(-1);
    const storedName = makeDistinct(ownName || `${ticketKey}_${from + index}.${extension}`, names);
    names.add(storedName);
    return { ...file, storedName };
  });
}
