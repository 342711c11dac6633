import Constants from 'expo-constants';
import { createMMKV } from 'react-native-mmkv';
import type { DeviceInfo } from './deviceInfo';
import { standInState } from './standIns.web';

const UNIQUE_ID_KEY = 'uniqueId';

function readUniqueId(): string {
  const storage = createMMKV({ id: 'device' });
  const kept = storage.getString(UNIQUE_ID_KEY);
  if (kept) return kept;
  const made = `browser-${Math.random().toString(36).slice(2)}`;
  storage.set(UNIQUE_ID_KEY, made);
  return made;
}

/** Describes the browser as an up-to-date Android phone. */
export const deviceInfo: DeviceInfo = {
  uniqueId: readUniqueId(),
  appVersion: Constants.expoConfig?.version ?? '1.0.0',
  packageName: 'com.tarvel.shop',
  brand: 'Browser',
  model: 'Browser',
  systemName: 'Android',
  systemVersion: '15',
  get androidApiLevel() {
    return standInState.androidApiLevel;
  },
  isEmulator: false,
  hasNotch: false,
};
