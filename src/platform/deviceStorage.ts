import { createMMKV } from 'react-native-mmkv';
import { crashLog } from './crashLog';

const storage = createMMKV();

/** Strings that stay on the device, whoever is signed in. */
export const deviceStorage = {
  getString: (key: string): string | undefined => storage.getString(key),

  /** For data that the app can do without: if the phone's storage is full, that is only reported. */
  set(key: string, value: string): void {
    try {
      deviceStorage.save(key, value);
    } catch (error) {
      if (error instanceof Error) void crashLog.recordError(error, 'deviceStorage');
    }
  },

  /** For data that the customer would miss: throws if the phone's storage is full. */
  save(key: string, value: string): void {
    storage.set(key, value);
  },

  remove: (key: string): void => void storage.remove(key),
  getAllKeys: (): string[] => storage.getAllKeys(),
  clearAll: (): void => storage.clearAll(),
};
