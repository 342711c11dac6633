import {
  ensureInitialized,
  fetchAndActivate,
  getBoolean,
  getNumber,
  getRemoteConfig,
  getString,
} from '@react-native-firebase/remote-config';

/** Values that the marketplace changes without a new release (Firebase Remote Config). */
export interface RemoteConfig {
  /** Waits until the values kept from earlier runs can be read; asks no server. */
  ensureInitialized(): Promise<void>;
  /** Fetches new values, at most once in the minimum interval, and activates them. */
  fetchAndActivate(): Promise<void>;
  setMinimumFetchInterval(milliseconds: number): void;
  /** An empty string if there is no value. */
  getString(key: string): string;
  getBoolean(key: string): boolean;
  getNumber(key: string): number;
}

const config = getRemoteConfig();

export const remoteConfig: RemoteConfig = {
  ensureInitialized: () => ensureInitialized(config),
  async fetchAndActivate() {
    await fetchAndActivate(config);
  },
  setMinimumFetchInterval(milliseconds) {
    config.settings = { ...config.settings, minimumFetchIntervalMillis: milliseconds };
  },
  getString: (key) => getString(config, key),
  getBoolean: (key) => getBoolean(config, key),
  getNumber: (key) => getNumber(config, key),
};
