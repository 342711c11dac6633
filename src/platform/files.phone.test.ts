import { Alert, Linking, Platform } from 'react-native';
import { nativeFunction } from '../../test/nativeModules';
import { cloudStorage } from './cloudStorage';
import { downloads } from './downloads';
import { imagePicker } from './imagePicker';
import { mediaPicker } from './mediaPicker';

const mockRemove = jest.fn();
jest.mock('expo-file-system', () => ({
  Paths: { cache: 'file:///cache' },
  File: class {
    uri: string;
    write = jest.fn();
    delete = mockRemove;
    constructor(...parts: string[]) {
      this.uri = parts.join('/');
    }
  },
}));

const DOWNLOADS = '/storage/emulated/0/Download';

describe('downloads', () => {
  const native = (name: string) => nativeFunction('ReactNativeBlobUtil', name);
  const LABEL = { name: 'label.pdf', bytes: new ArrayBuffer(3), mimeType: 'application/pdf' };
  const notice = { title: 'label.pdf', description: 'Self ship label' };

  beforeEach(() => {
    mockRemove.mockClear();
    native('cp').mockImplementation((_from, _to, done) => done(null, true));
  });

  test('are saved to the shared folder and listed with a notification', async () => {
    await downloads.save({ ...LABEL, notice });
    const path = `${DOWNLOADS}/label.pdf`;
    const source = expect.stringMatching(/^\/cache\//);
    expect(native('cp')).toHaveBeenLastCalledWith(source, path, expect.any(Function));
    const listing = { ...notice, path, mime: 'application/pdf', showNotification: true };
    expect(native('addCompleteDownload')).toHaveBeenCalledWith(listing);
    expect(mockRemove).toHaveBeenCalled();
  });

  test('are saved beside a file of the same name that belongs to another app', async () => {
    native('cp').mockImplementation((_from, _to, done) => done('EACCES'));
    await downloads.save(LABEL);
    expect(native('copyToMediaStore')).toHaveBeenCalledWith(
      { name: 'label.pdf', parentFolder: '', mimeType: 'application/pdf' },
      'Download',
      expect.stringMatching(/^\/cache\//),
    );
  });

  test('reject if the file can’t be stored anywhere', async () => {
    native('cp').mockImplementation((_from, _to, done) => done('ENOSPC'));
    native('copyToMediaStore').mockRejectedValueOnce(new Error('No space'));
    await expect(downloads.save(LABEL)).rejects.toThrow('No space');
    expect(mockRemove).toHaveBeenCalled();
  });

  test('reject on Android 9, whose media store never reports a failure', async () => {
    jest.spyOn(Platform, 'Version', 'get').mockReturnValue(28);
    nativeFunction('RNPermissions', 'requestMultiple').mockResolvedValue({});
    native('cp').mockImplementation((_from, _to, done) => done('ENOSPC'));
    native('copyToMediaStore').mockReturnValueOnce(new Promise(() => undefined));
    await expect(downloads.save(LABEL)).rejects.toThrow('ENOSPC');
    jest.restoreAllMocks();
  });
});

test('Cloud Storage uploads and deletes a file', async () => {
  const putFile = nativeFunction('NativeRNFBTurboStorage', 'putFile');
  const timeCreated = '2026-03-05T10:00:00.000Z';
  const metadata = { name: 'a.webp', fullPath: 'u1/a.webp', timeCreated };
  putFile.mockResolvedValue({ metadata, state: 'success', bytesTransferred: 7, totalBytes: 7 });
  const place = { bucket: 'returns', path: 'u1/a.webp' };
  expect(await cloudStorage.upload({ path: 'file:///a.webp' }, place)).toEqual({
    name: 'a.webp',
    path: 'u1/a.webp',
    createdAt: Date.parse(timeCreated),
  });
  const setRetryTime = nativeFunction('NativeRNFBTurboStorage', 'setMaxUploadRetryTime');
  expect(setRetryTime).toHaveBeenCalledWith('[DEFAULT]', 60_000);
  await cloudStorage.delete(place);
  const remove = nativeFunction('NativeRNFBTurboStorage', 'deleteObject');
  expect(remove).toHaveBeenCalledWith('[DEFAULT]', 'gs://returns/u1/a.webp');
});

describe('the gallery', () => {
  const openPicker = nativeFunction('RNCImageCropPicker', 'openPicker');
  const closed = Object.assign(new Error('Closed'), { code: 'E_PICKER_CANCELLED' });
  const broken = Object.assign(new Error('No access'), { code: 'E_NO_LIBRARY_PERMISSION' });

  test('gives several files as they are', async () => {
    const video = { mime: 'video/mp4', size: 9, width: 640, height: 480, filename: 'a.mp4' };
    openPicker.mockResolvedValueOnce([{ ...video, path: '/tmp/a.mp4', duration: 1 }]);
    const files = await mediaPicker.pickSeveral(3, 'Processing files');
    expect(files).toEqual([{ ...video, path: 'file:///tmp/a.mp4' }]);
    expect(openPicker).toHaveBeenLastCalledWith(
      expect.objectContaining({
        ...{ mediaType: 'any', multiple: true, maxFiles: 3, loadingLabelText: 'Processing files' },
        ...{ cropping: false, compressVideoPreset: 'Passthrough' },
      }),
    );
  });

  test('resolves to null when it is closed, and rejects when it fails', async () => {
    openPicker.mockRejectedValueOnce(closed).mockRejectedValueOnce(broken);
    expect(await mediaPicker.pickPhoto()).toBeNull();
    await expect(mediaPicker.pickPhoto()).rejects.toBe(broken);
  });

  test.each([
    ['offers the settings on an iPhone', 'ios', false, 2],
    ['offers the settings once Android no longer asks', 'android', false, 2],
    ['offers nothing while Android would ask again', 'android', true, 0],
  ] as const)('rejects without access to photos, and %s', async (_case, os, asksAgain, times) => {
    jest.replaceProperty(Platform, 'OS', os);
    openPicker.mockRejectedValueOnce(broken).mockRejectedValueOnce(broken);
    nativeFunction('RNPermissions', 'shouldShowRequestRationale').mockResolvedValue(asksAgain);
    nativeFunction('RNPermissions', 'request').mockResolvedValue('blocked');
    nativeFunction('RNPermissions', 'check').mockResolvedValue('denied');
    const openSettings = jest.mocked(Linking.openSettings).mockClear();
    jest.spyOn(Alert, 'alert').mockImplementation((_title, _message, buttons) => {
      buttons?.find(({ text }) => text === 'OPEN SETTINGS')?.onPress?.();
    });
    await expect(mediaPicker.pickPhoto()).rejects.toBe(broken);
    await expect(imagePicker.pick({ mediaType: 'photo' })).rejects.toBe(broken);
    await new Promise(setImmediate);
    expect(openSettings).toHaveBeenCalledTimes(times);
    jest.restoreAllMocks();
  });
});
