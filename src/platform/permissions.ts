import { Platform } from 'react-native';
import {
  check,
  checkNotifications,
  PERMISSIONS,
  request,
  requestMultiple,
  requestNotifications,
  type Permission as SystemPermission,
} from 'react-native-permissions';

export type Permission = 'camera' | 'location' | 'microphone' | 'notifications' | 'storage';

/** "denied" may be asked for again; "blocked" only the customer can change, in the system settings. */
export type PermissionStatus = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';

export interface Permissions {
  check(permission: Permission): Promise<PermissionStatus>;
  /** Asks the customer where the system still allows that. */
  request(permission: Permission): Promise<PermissionStatus>;
}

const { ANDROID, IOS } = PERMISSIONS;

/** "storage" is writing to the shared folders of older Androids; iOS has no such permission. */
const systemPermissions: Record<
  Exclude<Permission, 'notifications'>,
  SystemPermission | undefined
> = Platform.OS === 'ios'
  ? {
      camera: IOS.CAMERA,
      location: IOS.LOCATION_WHEN_IN_USE,
      microphone: IOS.MICROPHONE,
      storage: undefined,
    }
  : {
      camera: ANDROID.CAMERA,
      location: ANDROID.ACCESS_FINE_LOCATION,
      microphone: ANDROID.RECORD_AUDIO,
      storage: ANDROID.WRITE_EXTERNAL_STORAGE,
    };

export const permissions: Permissions = {
  async check(permission) {
    if (permission === 'notifications') return (await checkNotifications()).status;
    const systemPermission = systemPermissions[permission];
    return systemPermission ? check(systemPermission) : 'granted';
  },
  async request(permission) {
    if (permission === 'notifications') {
      return (await requestNotifications(['alert', 'sound'])).status;
    }
    const systemPermission = systemPermissions[permission];
    if (!systemPermission) return 'granted';
    if (permission !== 'storage') return request(systemPermission);
    const answers = await requestMultiple([systemPermission, ANDROID.READ_EXTERNAL_STORAGE]);
    return answers[systemPermission] ?? 'denied';
  },
};
