import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import type { MediaFile } from './mediaPicker';

export interface ImageConversion {
  /** The photo as WEBP at quality 90, as wide and as high as before. */
  toWebp(path: string): Promise<MediaFile>;
}

export const imageConversion: ImageConversion = {
  async toWebp(path) {
    const picture = await ImageManipulator.manipulate(path).renderAsync();
    const saved = await picture.saveAsync({ format: SaveFormat.WEBP, compress: 0.9 });
    const { size, name } = new File(saved.uri);
    const { width, height } = saved;
    return { path: saved.uri, mime: 'image/webp', size, width, height, filename: name };
  },
};
