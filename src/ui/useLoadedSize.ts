import type { ImageLoadEventData } from 'expo-image';
import { useState } from 'react';

/**
 * Returns the size of the picture at `url`, undefined until it has loaded, and a handler for its load events.
 *
 * Only the first event counts. Android loads a picture again whenever its view changes size, and reports the
 * size to which it has scaled the picture down. Rounding changes that shape a little each time: a view that
 * took its own shape from every event might load forever.
 */
export function useLoadedSize(url?: string) {
  const [loaded, setLoaded] = useState<{ url?: string; width: number; height: number }>();
  const setSize = ({ source: { width, height } }: ImageLoadEventData) =>
    setLoaded((first) => (first && first.url === url ? first : { url, width, height }));
  return [loaded?.url === url ? loaded : undefined, setSize] as const;
}
