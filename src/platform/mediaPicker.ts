import ImageCropPicker, { type ImageOrVideo, type Options } from 'react-native-image-crop-picker';
import { getErrorCode } from './AuthError';
import { explainPhotoRefusal } from './explainPhotoRefusal';
import { trackPicker } from './pickerWindow';

/** A photo or video of this device. */
export interface MediaFile {
  /** The URI of the file. */
  path: string;
  mime: string;
  /** In bytes. */
  size: number;
  width: number;
  height: number;
  filename?: string;
}

/**
 * Null when the customer closes the gallery or the camera; any other failure rejects with a `code`. A single
 * photo is compressed, and at most 3000 pixels wide and high. Videos and the files of `pickSeveral` aren't.
 */
export interface MediaPicker {
  pickPhoto(): Promise<MediaFile | null>;
  /** Requires the permission "camera". */
  takePhoto(): Promise<MediaFile | null>;
  /** On iOS, the label shows while the system copies the file. */
  pickVideo(loadingLabel: string): Promise<MediaFile | null>;
  /** Photos and videos together, at most `most` of them. */
  pickSeveral(most: number, loadingLabel: string): Promise<MediaFile[] | null>;
}

/**
 * iOS encodes a single photo anew, and so does Android with HEIC photos. At full quality the new file is much
 * larger than the original, often too large to attach.
 */
const PHOTO: Options = {
  mediaType: 'photo',
  cropping: false,
  compressImageQuality: 0.8,
  compressImageMaxWidth: 3000,
  compressImageMaxHeight: 3000,
};
const ORIGINAL: Options = {
  cropping: false,
  compressImageQuality: 1,
  compressVideoPreset: 'Passthrough',
  waitAnimationEnd: true,
};

/** iOS returns plain paths, but not every function accepts a path instead of a "file://" URL. */
const describe = ({ path, mime, size, width, height, filename }: ImageOrVideo): MediaFile => ({
  path: path.startsWith('/') ? `file://${path}` : path,
  mime,
  size,
  width,
  height,
  filename,
});

async function unlessCancelled<Picked>(picked: Promise<Picked>): Promise<Picked | null> {
  try {
    return await trackPicker(explainPhotoRefusal(picked));
  } catch (error) {
    if (getErrorCode(error) === 'E_PICKER_CANCELLED') return null;
    throw error;
  }
}

const pickOne = async (picked: Promise<ImageOrVideo>) => {
  const file = await unlessCancelled(picked);
  return file && describe(file);
};

export const mediaPicker: MediaPicker = {
  pickPhoto: () => pickOne(ImageCropPicker.openPicker(PHOTO)),
  takePhoto: () => pickOne(ImageCropPicker.openCamera(PHOTO)),
  pickVideo: (loadingLabelText) =>
    pickOne(ImageCropPicker.openPicker({ ...ORIGINAL, mediaType: 'video', loadingLabelText })),
  async pickSeveral(maxFiles, loadingLabelText) {
    const files = await unlessCancelled(
      ImageCropPicker.openPicker({
        ...ORIGINAL,
        mediaType: 'any',
        multiple: true,
        maxFiles,
        loadingLabelText,
      }),
    );
    return files && files.map(describe);
  },
};
