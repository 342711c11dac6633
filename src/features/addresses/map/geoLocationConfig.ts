import { REMOTE_CONFIG_KEYS } from '@/api/remoteConfigKeys';
import { isRecord } from '@/platform/isRecord';
import { remoteConfig } from '@/platform/remoteConfig';
import { useRemoteConfig } from '@/platform/useRemoteConfig';

/** How much the map and the search for places ask Google. Everything may be missing. */
export interface GeoLocationConfig {
  /** Milliseconds between the last key and the question for places. */
  delayPlaceInput?: number;
  /** Places can't be searched by their names. */
  disablePlaceInput?: boolean;
  /** Milliseconds between a move of the map and the question for its address. */
  delayMapDragendGeocode?: number;
  /** The address is looked up only when she asks for it. */
  disableMapDragendGeocode?: boolean;
  /** The title of the button with which she asks. */
  textLinkShowLocation?: string;
}

/** Null where nothing that can be read is set. */
function parseConfig(text: string): GeoLocationConfig | null {
  try {
    const config: unknown = JSON.parse(text);
    return isRecord(config) ? config : null;
  } catch {
    return null;
  }
}

/** The text is what is kept: when it comes again unchanged, nothing is drawn anew. */
export const useGeoLocationConfig = (): GeoLocationConfig | null =>
  parseConfig(
    useRemoteConfig(() => remoteConfig.getString(REMOTE_CONFIG_KEYS.CONFIG_GEO_LOCATION)),
  );
