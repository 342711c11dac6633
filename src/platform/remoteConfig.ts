import {
  fetchAndActivate,
  getBoolean,
  getNumber,
  getRemoteConfig,
  getString,
} from '@react-native-firebase/remote-config';

/** Values that the marketplace changes without a new release (Firebase Remote Config). */
export interface RemoteConfig {
  /** Fetches new values, at most once in the minimum interval, and activates them. */
  fetchAndActivate(): Promise<void>;
  /** On a phone, this also makes the values of earlier runs readable. */
  setMinimumFetchInterval(milliseconds: number): void;
  /** An empty string if there is no value. */
  getString(key: string): string;
  getBoolean(key: string): boolean;
  getNumber(key: string): number;
}

// Don't call the package's `ensureInitialized`: on Android it fetches, and blocks all native modules meanwhile.
const config = getRemoteConfig();

export const remoteConfig: RemoteConfig = {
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
