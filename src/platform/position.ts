import { Accuracy, getCurrentPositionAsync, hasServicesEnabledAsync } from 'expo-location';
import { Linking, Platform } from 'react-native';
import type { GeoPoint } from '@/api/records/customer';
import { withTimeout } from './withTimeout';

/** The device's position. Request the permission "location" first. */
export interface Position {
  /** Whether the device's location service is switched on. */
  isServiceEnabled(): Promise<boolean>;
  /** At low accuracy. Rejects if the device doesn't find its position in time. */
  getCurrent(timeoutMs: number): Promise<GeoPoint>;
  /** The system's page on which the location service is switched on. */
  openSettings(): Promise<void>;
}

export const position: Position = {
  isServiceEnabled: () => hasServicesEnabledAsync(),
  async getCurrent(timeoutMs) {
    const request = getCurrentPositionAsync({ accuracy: Accuracy.Low });
    const found = await withTimeout(request, timeoutMs, null);
    if (!found) throw new Error('No position in time');
    return { latitude: found.coords.latitude, longitude: found.coords.longitude };
  },
  // On iOS an app can open only its own page of the settings.
  openSettings: () =>
    Platform.OS === 'android'
      ? Linking.sendIntent('android.settings.LOCATION_SOURCE_SETTINGS')
      : Linking.openSettings(),
};
