import { createMMKV } from 'react-native-mmkv';
import { askInDialog } from './askInDialog.web';
import type { Permission, Permissions, PermissionStatus } from './permissions';
import { standInState } from './standIns.web';
import { setInFront } from './systemScreen.web';

const QUESTIONS: Record<Permission, string> = {
  camera: 'Allow Tarvel to take pictures?',
  location: 'Allow Tarvel to use this device’s location?',
  microphone: 'Allow Tarvel to record audio?',
  notifications: 'Allow Tarvel to send you notifications?',
  storage: 'Allow Tarvel to save files on this device?',
};

/** The customer's answers, which are saved as on a phone. */
const answers = createMMKV({ id: 'permissions' });

/** The dialogs shown so far: simultaneous requests for one permission share a dialog. */
const dialogs: Partial<Record<Permission, Promise<void>>> = {};

async function ask(permission: Permission): Promise<void> {
  setInFront(false);
  const answer = await askInDialog({ title: QUESTIONS[permission], buttons: ['Allow', 'Deny'] });
  // Unlike a picker's result, a phone reports this answer only once the app is active again.
  setInFront(true);
  answers.set(permission, answer === 'Allow');
}

const getStatus = (permission: Permission): PermissionStatus =>
  standInState.permissions[permission] ?? (answers.getBoolean(permission) ? 'granted' : 'denied');

export const permissions: Permissions = {
  /** Like Android's: only a request tells that a permission is blocked. */
  async check(permission) {
    const status = getStatus(permission);
    return status === 'blocked' ? 'denied' : status;
  },
  async request(permission) {
    if (permission in standInState.permissions) return getStatus(permission);
    if (answers.getBoolean(permission) === false) return 'blocked';
    if (!answers.contains(permission)) await (dialogs[permission] ??= ask(permission));
    return getStatus(permission);
  },
};
