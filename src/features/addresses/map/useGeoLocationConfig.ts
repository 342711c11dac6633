import { REMOTE_CONFIG_KEYS } from '@/api/remoteConfigKeys';
import { useRemoteRecord } from '@/platform/useRemoteConfig';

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
export const useGeoLocationConfig = (): GeoLocationConfig | null =>
  useRemoteRecord(REMOTE_CONFIG_KEYS.CONFIG_GEO_LOCATION);
