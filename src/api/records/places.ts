import type { GeoPoint } from './customer';

/** The address found for a point on the map, as the geocoding service returns it. */
export interface GeocodedAddress {
  formatted_address: string;
  address_components: { long_name: string; short_name: string; types: string[] }[];
  geometry: { location: { lat: number; lng: number } };
}

/** The same address, as the phone's places service returns it. */
export interface PlaceAddress {
  formattedAddress: string;
  addressComponents: { name: string; shortName: string; types: string[] }[];
  coordinate: GeoPoint;
}

export type GeolocationResult = GeocodedAddress | PlaceAddress;

/** If Google refuses the request (its key, quota or arguments), `error_message` says why. */
export interface GoogleReply {
  status: PlacesAutocompleteStatus;
  error_message?: string;
}

export type PlacesAutocompleteStatus =
  | 'OK'
  | 'ZERO_RESULTS'
  | 'REQUEST_DENIED'
  | 'INVALID_REQUEST'
  | 'OVER_QUERY_LIMIT'
  | 'UNKNOWN_ERROR';

export interface GeocodingReply extends GoogleReply {
  results?: GeocodedAddress[];
}

/** A place that the typed text may mean. */
export interface PlaceSuggestion {
  place_id: string;
  structured_formatting: { main_text: string; secondary_text?: string };
}

export interface AutocompleteReply extends GoogleReply {
  predictions?: PlaceSuggestion[];
}

export interface TextSearchReply extends GoogleReply {
  results?: { place_id: string; name: string; formatted_address: string }[];
}

/** One place by its id. */
export interface PlaceDetails {
  id: string;
  formattedAddress?: string;
  location?: GeoPoint;
  addressComponents?: { longText: string; shortText: string; types: string[] }[];
}
