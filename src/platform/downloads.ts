import { randomUUID } from 'expo-crypto';
import { File, Paths } from 'expo-file-system';
import { Platform } from 'react-native';
import BlobUtil from 'react-native-blob-util';
import { permissions } from './permissions';

export interface Download {
  /** Without "/". */
  name: string;
  bytes: ArrayBuffer;
  mimeType: string;
  /** On Android, lists the file among the system's downloads, with a notification. */
  notice?: { title: string; description: string };
}

/**
 * The folder in which customers look for downloaded files: Android's Downloads, on iOS the app's own
 * documents.
 */
export interface Downloads {
  /** How many bytes a file of that name has; 0 when there is none. */
  sizeOf(name: string): Promise<number>;
  /** Replaces a file of that name. On Android 10 and older, this requests the permission "storage" first. */
  save(download: Download): Promise<void>;
}

const ANDROID_10 = 29;
const ANDROID_11 = 30;
const { android, fs, MediaCollection } = BlobUtil;

const pathOf = (name: string) => `${fs.dirs.LegacyDownloadDir}/${name}`;
const documentOf = (name: string) => new File(Paths.document, name);

const sizeOnAndroid = (name: string) =>
  fs.stat(pathOf(name)).then(
    ({ size }) => size,
    () => 0,
  );

async function saveOnAndroid({ name, bytes, mimeType, notice }: Download): Promise<void> {
  if (Number(Platform.Version) < ANDROID_11) await permissions.request('storage');
  const copy = new File(Paths.cache, randomUUID());
  copy.write(new Uint8Array(bytes));
  const source = copy.uri.replace('file://', '');
  const path = pathOf(name);
  try {
    await fs.cp(source, path);
  } catch (error) {
    // Before Android 10 there is no media store for downloads. The package would write to the same folder
    // again, and if that fails, its promise never settles.
    if (Number(Platform.Version) < ANDROID_10) throw error;
    // A file of that name belongs to another app, or to an earlier installation of this one, and can't be
    // replaced. The system's media store saves the new file beside it.
    await MediaCollection.copyToMediaStore(
      { name, parentFolder: '', mimeType },
      'Download',
      source,
    );
    return;
  } finally {
    copy.delete();
  }
  if (!notice) return;
  const { title, description } = notice;
  const listing = { title, description, mime: mimeType, path, showNotification: true };
  await android.addCompleteDownload(listing);
}

export const downloads: Downloads =
  Platform.OS === 'ios'
    ? {
        sizeOf: async (name) => documentOf(name).size,
        save: async ({ name, bytes }) => documentOf(name).write(new Uint8Array(bytes)),
      }
    : { sizeOf: sizeOnAndroid, save: saveOnAndroid };
