import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import ImageCropPicker from 'react-native-image-crop-picker';
import { explainPhotoRefusal } from './explainPhotoRefusal';
import { trackPicker } from './pickerWindow';

/** How photos are cut and saved. */
export type CropperConfig = Omit<Parameters<typeof ImageCropPicker.openCropper>[0], 'path'>;

export interface Photo {
  /** The URI of the file. */
  path: string;
  width: number;
  height: number;
  /** In bytes. */
  size: number;
}

/** `pick` and `crop` reject with "User cancelled …" if the customer closes the gallery or the cropper. */
export interface ImagePicker {
  /** A photo of the gallery, uncut. */
  pick(config: CropperConfig): Promise<Photo>;
  crop(path: string, config: CropperConfig): Promise<Photo>;
}

const LARGEST_SIDE = 2000;

/** The cropper is slow with the large photos that cameras take. */
async function shrink(path: string): Promise<string> {
  const photo = await ImageManipulator.manipulate(path).renderAsync();
  const { width, height } = photo;
  if (Math.max(width, height) <= LARGEST_SIDE) return path;
  const size = width > height ? { width: LARGEST_SIDE } : { height: LARGEST_SIDE };
  const smaller = await ImageManipulator.manipulate(photo).resize(size).renderAsync();
  return (await smaller.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 })).uri;
}

export const imagePicker: ImagePicker = {
  pick: (config) =>
    trackPicker(explainPhotoRefusal(ImageCropPicker.openPicker({ ...config, cropping: false }))),
  crop: async (path, config) =>
    trackPicker(
      explainPhotoRefusal(ImageCropPicker.openCropper({ ...config, path: await shrink(path) })),
    ),
};
