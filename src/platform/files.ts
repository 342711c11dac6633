import { Directory, File, Paths } from 'expo-file-system';
import { Image } from 'react-native';

export interface LocalFile {
  path: string;
  /** In bytes. */
  size: number;
}

/** Temporary files, in the cache folder, which the system may empty. */
export interface Files {
  /** Replaces an earlier file of that name. The name must not contain "/". */
  download(url: string, name: string): Promise<LocalFile>;
  /** In bytes; 0 when there is no such file. */
  getSize(path: string): Promise<number>;
  /** The size of a picture on this device or on the web. */
  getPixelSize(url: string): Promise<{ width: number; height: number }>;
}

export const files: Files = {
  async download(url, name) {
    const folder = new Directory(Paths.cache, 'downloads');
    folder.create({ intermediates: true, idempotent: true });
    const file = await File.downloadFileAsync(url, new File(folder, name), { idempotent: true });
    return { path: file.uri, size: file.size };
  },
  getSize: async (path) => new File(path).size,
  getPixelSize: (url) => Image.getSize(url),
};
