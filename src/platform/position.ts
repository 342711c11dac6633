import { Accuracy, getCurrentPositionAsync, hasServicesEnabledAsync } from 'expo-location';
import { Linking, Platform } from 'react-native';
import type { GeoPoint } from '@/api/records/customer';

/** The device's position. Request the permission "location" first. */
export interface Position {
  /** Whether the device's location service is switched on. */
  isServiceEnabled(): Promise<boolean>;
  /** At low accuracy. Rejects when the device doesn't find out in time. */
  getCurrent(timeoutMs: number): Promise<GeoPoint>;
  /** The system's page on which the location service is switched on. */
  openSettings(): Promise<void>;
}

export const position: Position = {
  isServiceEnabled: () => hasServicesEnabledAsync(),
  async getCurrent(timeoutMs) {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const timeout = new Promise<never>((_, reject) => {
      timer = setTimeout(() => reject(new Error('No position in time')), timeoutMs);
    });
    try {
      const found = await Promise.race([
        getCurrentPositionAsync({ accuracy: Accuracy.Low }),
        timeout,
      ]);
      return { latitude: found.coords.latitude, longitude: found.coords.longitude };
    } finally {
      clearTimeout(timer);
    }
  },
  // On iOS an app can open only its own page of the settings.
  openSettings: () =>
    Platform.OS === 'android'
      ? Linking.sendIntent('android.settings.LOCATION_SOURCE_SETTINGS')
      : Linking.openSettings(),
};
