import { applicationId, getAndroidId, nativeApplicationVersion } from 'expo-application';
import { randomUUID } from 'expo-crypto';
import { brand, isDevice, modelName, osName, osVersion, platformApiLevel } from 'expo-device';
import { AFTER_FIRST_UNLOCK, getItem, setItem } from 'expo-secure-store';
import { Platform } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

const UNIQUE_ID_KEY = 'deviceUniqueId';
const PLAIN_STATUS_BAR = 24;

/** Android gives each device an id for this app; elsewhere one of our own is kept in the keychain. */
function readUniqueId(): string {
  if (Platform.OS === 'android') return getAndroidId();
  const kept = getItem(UNIQUE_ID_KEY);
  if (kept) return kept;
  const made = randomUUID();
  // A push notification may start the app while the iPhone is locked. By default, the keychain can't be
  // read then.
  setItem(UNIQUE_ID_KEY, made, { keychainAccessible: AFTER_FIRST_UNLOCK });
  return made;
}

export interface DeviceInfo {
  /** Stays the same from launch to launch. */
  uniqueId: string;
  /** The version name that the store shows, as "4.10.0". */
  appVersion: string;
  packageName: string;
  brand: string;
  model: string;
  systemName: string;
  systemVersion: string;
  /** Null on a system that isn't Android. */
  androidApiLevel: number | null;
  isEmulator: boolean;
  /** Guessed from the height of the status bar. */
  hasNotch: boolean;
}

export const deviceInfo: DeviceInfo = {
  uniqueId: readUniqueId(),
  appVersion: nativeApplicationVersion ?? '',
  packageName: applicationId ?? '',
  brand: brand ?? '',
  model: modelName ?? '',
  systemName: osName ?? '',
  systemVersion: osVersion ?? '',
  androidApiLevel: platformApiLevel,
  isEmulator: !isDevice,
  hasNotch: (initialWindowMetrics?.insets.top ?? 0) > PLAIN_STATUS_BAR,
};
