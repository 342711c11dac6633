import { links } from './links';
import { systemAlert } from './systemAlert';

const OPEN_SETTINGS = 'OPEN SETTINGS';

/** Offers to open the app's page in the system settings, or another one, in an alert. Never rejects. */
export async function offerSettings(
  title: string,
  message: string,
  openSettings = links.openAppSettings,
): Promise<void> {
  try {
    const answer = await systemAlert.ask(title, message, ['CANCEL', OPEN_SETTINGS]);
    if (answer === OPEN_SETTINGS) await openSettings();
  } catch {
    // The device can't open this page of its settings.
  }
}
