import { links } from '@/platform/links';
import { permissions } from '@/platform/permissions';
import { position } from '@/platform/position';
import { systemAlert } from '@/platform/systemAlert';

const OPEN_SETTINGS = 'OPEN SETTINGS';

async function offerSettings(title: string, message: string, openSettings: () => Promise<void>) {
  const answer = await systemAlert.ask(title, message, ['CANCEL', OPEN_SETTINGS]);
  if (answer === OPEN_SETTINGS) await openSettings();
}

const ignoreFailure = () => undefined;

/**
 * Whether the app may read the device's position now. Requests the permission if necessary. If only the
 * system's settings can allow it, an alert offers to open them, and the promise resolves without waiting.
 */
export async function checkLocationPermission(): Promise<boolean> {
  try {
    if (!(await position.isServiceEnabled())) {
      const message = 'Please, enable Location Service in Settings and try again.';
      offerSettings('Location Disabled', message, position.openSettings).catch(ignoreFailure);
      return false;
    }
    if ((await permissions.check('location')) === 'granted') return true;
    const status = await permissions.request('location');
    if (status === 'blocked') {
      const message = 'Please, grant location permission and try again.';
      offerSettings('Location Permission Blocked', message, links.openAppSettings).catch(
        ignoreFailure,
      );
    }
    return status === 'granted';
  } catch {
    return false;
  }
}
