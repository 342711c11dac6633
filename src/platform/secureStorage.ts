import { AFTER_FIRST_UNLOCK, deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

/** Stores secrets encrypted. Keys may contain letters, digits, ".", "-" and "_". */
export interface SecureStorage {
  read(key: string): Promise<string | null>;
  write(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}

export const secureStorage: SecureStorage = {
  read: (key) => getItemAsync(key),
  // iOS may run the app while the iPhone is locked. By default, the keychain can't be read then.
  write: (key, value) => setItemAsync(key, value, { keychainAccessible: AFTER_FIRST_UNLOCK }),
  remove: (key) => deleteItemAsync(key),
};
