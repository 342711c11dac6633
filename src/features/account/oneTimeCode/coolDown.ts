import { deviceStorage } from '@/platform/deviceStorage';

const KEY = 'otpCoolDown';
const COOL_DOWN_MS = 15 * 60 * 1000;

/** For how many more milliseconds no code may be tried, after too many wrong ones. */
export function getCoolDown(): number {
  const end = Number(deviceStorage.getString(KEY) ?? 0);
  const left = end - Date.now();
  // More than a whole one is left when the phone's clock was put right meanwhile.
  return left > COOL_DOWN_MS ? 0 : Math.max(0, left);
}

export function startCoolDown(): number {
  deviceStorage.set(KEY, String(Date.now() + COOL_DOWN_MS));
  return COOL_DOWN_MS;
}
