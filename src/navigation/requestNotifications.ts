import { deviceInfo } from '@/platform/deviceInfo';
import { deviceStorage } from '@/platform/deviceStorage';
import { permissions } from '@/platform/permissions';

const REFUSALS_KEY = 'androidPermissionRequestAmount';
const SILENT_REFUSALS = 3;
const ANDROID_13 = 33;

/**
 * Requests the permission for notifications. Returns whether to point the customer to the system
 * settings after a refusal: from Android 13 on, that starts with the fourth refusal.
 */
export async function requestNotifications(): Promise<boolean> {
  const refusals = Number(deviceStorage.getString(REFUSALS_KEY) ?? 0);
  const status = await permissions.request('notifications');
  if (status !== 'denied' && status !== 'blocked') return false;

  const isSilent = (deviceInfo.androidApiLevel ?? 0) >= ANDROID_13 && refusals < SILENT_REFUSALS;
  if (isSilent) deviceStorage.set(REFUSALS_KEY, String(refusals + 1));
  return !isSilent;
}
