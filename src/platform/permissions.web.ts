import { createMMKV } from 'react-native-mmkv';
import type { Permission, Permissions, PermissionStatus } from './permissions';
import { outside } from './standIns.web';

const QUESTIONS: Record<Permission, string> = {
  camera: 'Allow Tarvel to take pictures?',
  location: 'Allow Tarvel to use this device’s location?',
  microphone: 'Allow Tarvel to record audio?',
  notifications: 'Allow Tarvel to send you notifications?',
  storage: 'Allow Tarvel to save files on this device?',
};

/** What she has answered once a device remembers. */
const answers = createMMKV({ id: 'permissions' });

const check = (permission: Permission): PermissionStatus =>
  outside.permissions[permission] ?? (answers.getBoolean(permission) ? 'granted' : 'denied');

export const permissions: Permissions = {
  check: async (permission) => check(permission),
  async request(permission) {
    if (!(permission in outside.permissions) && !answers.contains(permission)) {
      answers.set(permission, Boolean(globalThis.confirm?.(QUESTIONS[permission])));
    }
    return check(permission);
  },
};
