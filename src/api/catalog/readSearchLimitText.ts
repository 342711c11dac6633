import { remoteConfig } from '@/platform/remoteConfig';
import { REMOTE_CONFIG_KEYS } from '../remoteConfigKeys';

/** What to tell a customer whose search was refused with a status, where there is a text for it. */
export function readSearchLimitText(status: number | string | undefined): string | undefined {
  try {
    const texts: Partial<Record<string, string>> | null = JSON.parse(
      remoteConfig.getString(REMOTE_CONFIG_KEYS.CONFIG_TARVEL_POINTS_SEARCH),
    );
    return texts?.[String(status)];
  } catch {
    return undefined;
  }
}
