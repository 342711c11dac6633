import { render } from '@testing-library/react-native';
import { CameraView as NativeCameraView } from 'expo-camera';
import { ImageManipulator } from 'expo-image-manipulator';
import { createRef } from 'react';
import { Alert } from 'react-native';
import { nativeFunction } from '../../test/nativeModules';
import { CameraView, type CameraHandle } from './CameraView';
import { imagePicker, type CropperConfig } from './imagePicker';
import { systemAlert } from './systemAlert';

const CONFIG: CropperConfig = { mediaType: 'photo', width: 800, height: 800, cropping: true };

/** Mocks the package that resizes pictures: every photo has this size. Returns the mock of `resize`. */
function showPictureOf(width: number, height: number) {
  const resize = jest.fn();
  const picture = { width, height, saveAsync: async () => ({ uri: 'file:///smaller.jpg' }) };
  const context = {
    resize: (size: object) => (resize(size), context),
    renderAsync: async () => picture,
  };
  Object.assign(ImageManipulator, { manipulate: () => context });
  return resize;
}

test('a photo of the gallery comes uncut', async () => {
  await imagePicker.pick(CONFIG);
  const openPicker = nativeFunction('RNCImageCropPicker', 'openPicker');
  expect(openPicker).toHaveBeenCalledWith({ ...CONFIG, cropping: false });
});

test.each([
  [1500, 1125, undefined, 'file:///photo.jpg'],
  [4000, 3000, { width: 2000 }, 'file:///smaller.jpg'],
  [3000, 4000, { height: 2000 }, 'file:///smaller.jpg'],
])('the cropper is given a photo of %d x %d at a size that it can handle', async (...args) => {
  const [width, height, size, path] = args;
  const resize = showPictureOf(width, height);
  await imagePicker.crop('file:///photo.jpg', CONFIG);
  expect(resize.mock.calls).toEqual(size ? [[size]] : []);
  const openCropper = nativeFunction('RNCImageCropPicker', 'openCropper');
  expect(openCropper).toHaveBeenLastCalledWith({ ...CONFIG, path });
});

test('the camera returns the URI of the photo', async () => {
  const camera = createRef<CameraHandle>();
  const takePicture = jest.spyOn(NativeCameraView.prototype, 'takePictureAsync');
  takePicture.mockResolvedValue({ uri: 'file:///photo.jpg', width: 1, height: 1, format: 'jpg' });
  render(<CameraView ref={camera} onReady={jest.fn()} onMissing={jest.fn()} />);
  expect(await camera.current?.takePhoto()).toBe('file:///photo.jpg');
});

test('a system alert shows its title and message', () => {
  const alert = jest.spyOn(Alert, 'alert').mockReturnValue();
  systemAlert.show('Error', 'Failed to take photo');
  expect(alert).toHaveBeenCalledWith('Error', 'Failed to take photo');
});
