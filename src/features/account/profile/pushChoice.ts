import { CleverTapService } from '@/analytics/CleverTapService';
import { deviceStorage } from '@/platform/deviceStorage';
import { permissions } from '@/platform/permissions';

const KEY = 'notificationPermission';

export const areNotificationsAllowed = async () =>
  (await permissions.check('notifications')) === 'granted';

/** Keeps whether she wants push messages, and has the engagement service keep to it. */
export function savePushChoice(isWanted: boolean): void {
  deviceStorage.set(KEY, isWanted ? 'granted' : 'denied');
  CleverTapService.setUserProperties({ 'MSG-push': isWanted });
}

/** Without the phone's permission there are none, whatever she chose before. */
export async function readPushChoice(): Promise<boolean> {
  try {
    const isAllowed = await areNotificationsAllowed();
    const saved = deviceStorage.getString(KEY);
    const isWanted = isAllowed && saved !== 'denied';
    if (!isAllowed || !saved) savePushChoice(isWanted);
    return isWanted;
  } catch {
    return false;
  }
}
