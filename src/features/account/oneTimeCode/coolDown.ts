import { deviceStorage } from '@/platform/deviceStorage';

const KEY = 'otpCoolDown';
const COOL_DOWN_MS = 15 * 60 * 1000;

/** The milliseconds until another code may be tried, after too many wrong ones. */
export function getCoolDown(): number {
  const end = Number(deviceStorage.getString(KEY) ?? 0);
  const left = end - Date.now();
  // More time left than a full cool-down: the phone's clock was set back since it started.
  return left > COOL_DOWN_MS ? 0 : Math.max(0, left);
}

export function startCoolDown(): number {
  deviceStorage.set(KEY, String(Date.now() + COOL_DOWN_MS));
  return COOL_DOWN_MS;
}
