import {
  Accuracy,
  getCurrentPositionAsync,
  getLastKnownPositionAsync,
  hasServicesEnabledAsync,
} from 'expo-location';
import { Linking, Platform } from 'react-native';
import type { GeoPoint } from '@/api/records/customer';
import { withTimeout } from './withTimeout';

/** The device's position. Request the permission "location" first. */
export interface Position {
  /** Whether the device's location service is switched on. */
  isServiceEnabled(): Promise<boolean>;
  /**
   * At low accuracy, and up to a minute old. Rejects if the device doesn't find its position in time: it
   * often needs several seconds.
   */
  getCurrent(timeoutMs: number): Promise<GeoPoint>;
  /** The system's page on which the location service is switched on. */
  openSettings(): Promise<void>;
}

/** Use the last known position if it is at most a minute old, and accurate to 200 metres. */
const RECENT = { maxAge: 60_000, requiredAccuracy: 200 };

const findPosition = async () =>
  (await getLastKnownPositionAsync(RECENT)) ?? getCurrentPositionAsync({ accuracy: Accuracy.Low });

export const position: Position = {
  isServiceEnabled: () => hasServicesEnabledAsync(),
  async getCurrent(timeoutMs) {
    const found = await withTimeout(findPosition(), timeoutMs, null);
    if (!found) throw new Error('No position in time');
    return { latitude: found.coords.latitude, longitude: found.coords.longitude };
  },
  // On iOS an app can open only its own page of the settings.
  openSettings: () =>
    Platform.OS === 'android'
      ? Linking.sendIntent('android.settings.LOCATION_SOURCE_SETTINGS')
      : Linking.openSettings(),
};
