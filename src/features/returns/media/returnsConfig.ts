import { REMOTE_CONFIG_KEYS } from '@/api/remoteConfigKeys';
import { remoteConfig } from '@/platform/remoteConfig';

/** A kind of photo that returns need. */
export interface PhotoType {
  type: string;
  title: string;
  /** The maximum number of photos. At least one is required. */
  count: number;
}

/** What the marketplace asks for when something is returned. */
export interface ReturnsConfig {
  photoText: string;
  videoText: string;
  /** Undefined if the configuration can't be read. */
  photoTypes?: PhotoType[];
}

interface StoredConfig {
  photo?: { description?: string; types?: PhotoType[] };
  video?: { description?: string };
}

/**
 * Reads the last remote configuration on the device, without fetching a newer one. Rejects if there is none.
 */
export async function readReturnsConfig(): Promise<ReturnsConfig> {
  const text = remoteConfig.getString(REMOTE_CONFIG_KEYS.CONFIG_RETURNS);
  const { photo, video }: StoredConfig = JSON.parse(text);
  return {
    photoText: photo?.description ?? '',
    videoText: video?.description ?? '',
    photoTypes: (photo?.types ?? []).filter(({ count }) => count > 0),
  };
}
