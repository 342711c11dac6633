import { useState } from 'react';
import { Messages } from '@/config/Messages';
import { imagePicker, type CropperConfig, type Photo } from '@/platform/imagePicker';
import { permissions } from '@/platform/permissions';
import { showErrorText } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';

export const DEFAULT_CROPPER_CONFIG: CropperConfig = {
  mediaType: 'photo',
  width: 800,
  height: 800,
  cropping: true,
  includeBase64: false,
  cropperToolbarTitle: 'Select the best view',
  forceJpg: true,
  freeStyleCropEnabled: false,
  enableRotationGesture: true,
  avoidEmptySpaceAroundImage: false,
  compressImageQuality: 0.8,
  compressImageMaxWidth: 1500,
  compressImageMaxHeight: 1500,
  writeTempFile: true,
  loadingLabelText: 'Processing...',
  // An iPhone never shows a modal that opens while the gallery or the cropper is still closing.
  waitAnimationEnd: true,
};

const BYTES_PER_MB = 1024 * 1024;
const MAX_BYTES = 10 * BYTES_PER_MB;

type PhotoSource = 'gallery' | 'camera';

/** A photo's properties, for display. */
export interface PhotoInfo {
  sizeMb: string;
  date: string;
  width: number;
  height: number;
}

interface Options {
  onImageSelected: (photo: Photo, source: PhotoSource, info: PhotoInfo) => Promise<void> | void;
  /** Also called when the customer closes the gallery or the cropper: see `isCancellation`. */
  onError: (error: unknown) => void;
  cropperConfig?: CropperConfig;
}

/** Whether the error only says that the customer has closed the gallery or the cropper. */
export const isCancellation = (error: unknown): boolean =>
  error instanceof Error && error.message.includes('User cancelled');

/** Gets a photo from the gallery or the camera, and lets the customer crop it. */
export function useImagePicker({
  onImageSelected,
  onError,
  cropperConfig = DEFAULT_CROPPER_CONFIG,
}: Options) {
  const dispatch = useAppDispatch();
  const [isCameraVisible, setIsCameraVisible] = useState(false);
  const closeCamera = () => setIsCameraVisible(false);

  const handOn = async (photo: Photo, source: PhotoSource) => {
    if (photo.size > MAX_BYTES) {
      dispatch(showErrorText(Messages.uploadPhotoLimit));
      return;
    }
    await onImageSelected(photo, source, {
      sizeMb: (photo.size / BYTES_PER_MB).toFixed(2),
      date: new Date().toLocaleString(),
      width: photo.width,
      height: photo.height,
    });
  };

  const onUploadPhoto = async () => {
    try {
      const { path } = await imagePicker.pick(cropperConfig);
      await handOn(await imagePicker.crop(path, cropperConfig), 'gallery');
    } catch (error) {
      onError(error);
    }
  };

  const openCamera = async () => {
    if ((await permissions.check('camera')) !== 'granted') {
      dispatch(showErrorText(Messages.cameraPermissionDenied));
    }
    setIsCameraVisible(true);
  };

  const onCapturePhoto = async (path: string) => {
    try {
      const photo = await imagePicker.crop(path, cropperConfig);
      closeCamera();
      await handOn(photo, 'camera');
    } catch (error) {
      onError(error);
      closeCamera();
    }
  };

  return { onUploadPhoto, isCameraVisible, openCamera, closeCamera, onCapturePhoto };
}
