import { offerSettings } from '@/platform/offerSettings';
import { permissions } from '@/platform/permissions';
import { position } from '@/platform/position';

/**
 * Whether the app may read the device's position now. Requests the permission if necessary. If only the
 * system's settings can allow it, an alert offers to open them, and the promise resolves without waiting.
 */
export async function checkLocationPermission(): Promise<boolean> {
  try {
    if (!(await position.isServiceEnabled())) {
      const message = 'Please, enable Location Service in Settings and try again.';
      void offerSettings('Location Disabled', message, position.openSettings);
      return false;
    }
    if ((await permissions.check('location')) === 'granted') return true;
    const status = await permissions.request('location');
    if (status === 'blocked') {
      const message = 'Please, grant location permission and try again.';
      void offerSettings('Location Permission Blocked', message);
    }
    return status === 'granted';
  } catch {
    return false;
  }
}
