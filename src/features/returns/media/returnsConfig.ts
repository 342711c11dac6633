import { REMOTE_CONFIG_KEYS } from '@/api/remoteConfigKeys';
import { remoteConfig } from '@/platform/remoteConfig';

/** A kind of photo that returns need. */
export interface PhotoType {
  type: string;
  title: string;
  /** The most photos of it. One is needed at least. */
  count: number;
}

/** What the marketplace asks for when something is returned. */
export interface ReturnsConfig {
  photoText: string;
  videoText: string;
  /** Absent when nobody can tell. */
  photoTypes?: PhotoType[];
}

interface StoredConfig {
  photo?: { description?: string; types?: PhotoType[] };
  video?: { description?: string };
}

/** Reads what is known on the device, without asking for newer values. Rejects when that is nothing. */
export async function readReturnsConfig(): Promise<ReturnsConfig> {
  // What was known before is there even when this fails.
  await remoteConfig.ensureInitialized().catch(() => undefined);
  const text = remoteConfig.getString(REMOTE_CONFIG_KEYS.CONFIG_RETURNS);
  const { photo, video }: StoredConfig = JSON.parse(text);
  return {
    photoText: photo?.description ?? '',
    videoText: video?.description ?? '',
    photoTypes: (photo?.types ?? []).filter(({ count }) => count > 0),
  };
}
