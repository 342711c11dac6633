import { createMMKV } from 'react-native-mmkv';
import type { SecureStorage } from './secureStorage';

/** A browser has no encrypted storage: the secrets are stored like the app's other data. */
const storage = createMMKV({ id: 'secure' });

export const secureStorage: SecureStorage = {
  read: async (key) => storage.getString(key) ?? null,
  write: async (key, value) => storage.set(key, value),
  async remove(key) {
    storage.remove(key);
  },
};
