import type { Permission, Permissions, PermissionStatus } from './permissions';
import { outside } from './standIns.web';

const QUESTIONS: Record<Permission, string> = {
  camera: 'Allow Tarvel to take pictures?',
  location: 'Allow Tarvel to use this device’s location?',
  microphone: 'Allow Tarvel to record audio?',
  notifications: 'Allow Tarvel to send you notifications?',
  storage: 'Allow Tarvel to save files on this device?',
};

const check = (permission: Permission): PermissionStatus =>
  outside.permissions[permission] ?? 'denied';

export const permissions: Permissions = {
  check: async (permission) => check(permission),
  async request(permission) {
    if (!(permission in outside.permissions)) {
      const isAllowed = globalThis.confirm?.(QUESTIONS[permission]);
      outside.permissions[permission] = isAllowed ? 'granted' : 'denied';
    }
    return check(permission);
  },
};
