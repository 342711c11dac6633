import { remoteConfig } from '@/platform/remoteConfig';
import { REMOTE_CONFIG_KEYS } from '../remoteConfigKeys';

/** The configured text for a search that was refused with this status, if there is one. */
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
