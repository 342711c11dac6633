import { createMMKV } from 'react-native-mmkv';
import { crashLog } from './crashLog';

const storage = createMMKV();

/** Single texts that stay on the device, whoever is signed in. */
export const deviceStorage = {
  getString: (key: string): string | undefined => storage.getString(key),

  /** Notes what the app can do without: a phone that is too full for it is reported, and no more. */
  set(key: string, value: string): void {
    try {
      deviceStorage.save(key, value);
    } catch (error) {
      if (error instanceof Error) void crashLog.recordError(error, 'deviceStorage');
    }
  },

  /** Stores what the customer would miss. It throws when the phone is too full. */
  save(key: string, value: string): void {
    storage.set(key, value);
  },

  remove: (key: string): void => void storage.remove(key),
  getAllKeys: (): string[] => storage.getAllKeys(),
  clearAll: (): void => storage.clearAll(),
};
