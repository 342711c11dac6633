import { REMOTE_CONFIG_KEYS } from '@/api/remoteConfigKeys';
import { deviceInfo } from '@/platform/deviceInfo';
import { remoteConfig } from '@/platform/remoteConfig';
import { checkVersion } from './checkVersion';

/** The newest version in the store, as the marketplace announces it. */
interface Release {
  releaseDate?: string;
  appVersion?: string;
  /** How many days after the release everybody must have it. */
  waitingDays?: number | string;
}

const DAY_MS = 24 * 60 * 60 * 1000;

/** Whether the installed version may no longer be used. False if the announcement can't be read. */
export async function isUpdateRequired(): Promise<boolean> {
  try {
    await remoteConfig.fetchAndActivate();
    const announcement = remoteConfig.getString(REMOTE_CONFIG_KEYS.CONFIG_APP_RELEASE);
    const { releaseDate, appVersion, waitingDays }: Release = JSON.parse(announcement);
    if (!releaseDate || !appVersion) return false;
    const isOlder = checkVersion({
      currentVersion: deviceInfo.appVersion,
      latestVersion: appVersion,
    });
    const dueAt = new Date(releaseDate).getTime() + Number(waitingDays ?? 0) * DAY_MS;
    return isOlder && dueAt < Date.now();
  } catch {
    return false;
  }
}
