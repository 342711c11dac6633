import { Directory, File, Paths } from 'expo-file-system';
import { Image } from 'react-native';

export interface LocalFile {
  path: string;
  /** In bytes. */
  size: number;
}

/** Files for the moment, in the folder that the system empties. */
export interface Files {
  /** Under a name without "/", in the place of an earlier file of that name. */
  download(url: string, name: string): Promise<LocalFile>;
  /** In bytes; 0 when there is no such file. */
  getSize(path: string): Promise<number>;
  /** Of a picture, here or on the web. */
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
