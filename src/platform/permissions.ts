import { Platform } from 'react-native';
import {
  checkMultiple,
  checkNotifications,
  PERMISSIONS,
  requestMultiple,
  requestNotifications,
  type Permission as SystemPermission,
} from 'react-native-permissions';

export type Permission = 'camera' | 'location' | 'microphone' | 'notifications' | 'storage';

/** "denied" can be requested again. "blocked" can be changed only by the customer, in the system settings. */
export type PermissionStatus = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';

export interface Permissions {
  /** Never "blocked" on Android: only `request` finds that out there. */
  check(permission: Permission): Promise<PermissionStatus>;
  /** Asks the customer where the system still allows that. */
  request(permission: Permission): Promise<PermissionStatus>;
}

const { ANDROID, IOS } = PERMISSIONS;

/**
 * One permission of each list is enough: on Android the customer may allow only the approximate location.
 * "storage" allows writing to the shared folders on Android 10 and older; iOS has no such permission.
 */
const systemPermissions: Record<
  Exclude<Permission, 'notifications'>,
  SystemPermission[]
> = Platform.OS === 'ios'
  ? {
      camera: [IOS.CAMERA],
      location: [IOS.LOCATION_WHEN_IN_USE],
      microphone: [IOS.MICROPHONE],
      storage: [],
    }
  : {
      camera: [ANDROID.CAMERA],
      location: [ANDROID.ACCESS_FINE_LOCATION, ANDROID.ACCESS_COARSE_LOCATION],
      microphone: [ANDROID.RECORD_AUDIO],
      storage: [ANDROID.WRITE_EXTERNAL_STORAGE],
    };

/** From the best to the worst. */
const STATUSES = ['granted', 'limited', 'denied', 'blocked'] as const;

const findBest = (
  wanted: SystemPermission[],
  statuses: Partial<Record<SystemPermission, PermissionStatus>>,
): PermissionStatus =>
  STATUSES.find((status) => wanted.some((name) => statuses[name] === status)) ?? 'unavailable';

export const permissions: Permissions = {
  async check(permission) {
    if (permission === 'notifications') return (await checkNotifications()).status;
    const wanted = systemPermissions[permission];
    return wanted.length > 0 ? findBest(wanted, await checkMultiple(wanted)) : 'granted';
  },
  async request(permission) {
    if (permission === 'notifications') {
      return (await requestNotifications(['alert', 'sound'])).status;
    }
    const wanted = systemPermissions[permission];
    if (wanted.length === 0) return 'granted';
    const requested =
      permission === 'storage' ? [...wanted, ANDROID.READ_EXTERNAL_STORAGE] : wanted;
    return findBest(wanted, await requestMultiple(requested));
  },
};
