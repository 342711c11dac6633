import type { GeoPoint } from './customer';

/** The address found for a point on the map, as the geocoding service answers it. */
export interface GeocodedAddress {
  formatted_address: string;
  address_components: { long_name: string; short_name: string; types: string[] }[];
  geometry: { location: { lat: number; lng: number } };
}

/** The same, as the phone's places service gives it. */
export interface PlaceAddress {
  formattedAddress: string;
  addressComponents: { name: string; shortName: string; types: string[] }[];
  coordinate: GeoPoint;
}

export type GeolocationResult = GeocodedAddress | PlaceAddress;
