import { REMOTE_CONFIG_KEYS } from '@/api/remoteConfigKeys';
import { useRemoteRecord } from '@/platform/useRemoteConfig';

/** Limits the requests that the map and the search for places send to Google. Every field may be missing. */
export interface GeoLocationConfig {
  /** Milliseconds between the last keystroke and the request for suggestions. */
  delayPlaceInput?: number;
  /** Hides the search field for places. */
  disablePlaceInput?: boolean;
  /** Milliseconds between the end of a drag and the request for the address at the map's centre. */
  delayMapDragendGeocode?: number;
  /** Loads the address at the map's centre only when a link is pressed or the location is confirmed. */
  disableMapDragendGeocode?: boolean;
  /** The title of the link that loads the address. */
  textLinkShowLocation?: string;
}

/** Null if the remote configuration has no valid value. */
export const useGeoLocationConfig = (): GeoLocationConfig | null =>
  useRemoteRecord(REMOTE_CONFIG_KEYS.CONFIG_GEO_LOCATION);
