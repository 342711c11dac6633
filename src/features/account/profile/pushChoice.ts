import { CleverTapService } from '@/analytics/CleverTapService';
import { deviceStorage } from '@/platform/deviceStorage';
import { permissions } from '@/platform/permissions';

const KEY = 'notificationPermission';

export const areNotificationsAllowed = async () =>
  (await permissions.check('notifications')) === 'granted';

/** Saves whether the customer wants push notifications, and tells CleverTap, which sends them. */
export function savePushChoice(isWanted: boolean): void {
  deviceStorage.set(KEY, isWanted ? 'granted' : 'denied');
  CleverTapService.setUserProperties({ 'MSG-push': isWanted });
}

/**
 * Whether the customer wants push notifications: never without the phone's permission, whatever was saved.
 */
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
