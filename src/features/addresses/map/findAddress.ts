import type { AxiosResponse } from 'axios';
import type { GeoPoint } from '@/api/records/customer';
import type { GeocodingReply, GeolocationResult, PlaceAddress } from '@/api/records/places';
import { addressLookup, getCoordinatesFromAddress, getPlaceDetails } from './googlePlaces';

/** 'refused': Google rejects the app's requests. 'unavailable': this request failed or found nothing. */
export type LookupFailure = 'refused' | 'unavailable';

type LookupResult = { address: GeolocationResult } | { failure: LookupFailure };

async function readLookup(request: Promise<AxiosResponse<GeocodingReply>>): Promise<LookupResult> {
  try {
    const { data } = await request;
    if (data.error_message) return { failure: 'refused' };
    const address = data.results?.[0];
    return address ? { address } : { failure: 'unavailable' };
  } catch {
    return { failure: 'unavailable' };
  }
}

/** The address of a point on the map. */
export const findAddressAt = ({ latitude, longitude }: GeoPoint): Promise<LookupResult> =>
  readLookup(addressLookup(latitude, longitude));

/** A place on the map with its address. */
export interface FoundPlace {
  at: GeoPoint;
  address: GeolocationResult;
}

/** Where an address lies; null when Google doesn't know. */
export async function findByAddress(text: string): Promise<FoundPlace | null> {
  try {
    const { data } = await getCoordinatesFromAddress(text);
    const address = data.results?.[0];
    if (!address) return null;
    const { lat, lng } = address.geometry.location;
    return { at: { latitude: lat, longitude: lng }, address };
  } catch {
    return null;
  }
}

/** The place of a suggestion. Null if the request fails. */
export async function findById(placeId: string): Promise<FoundPlace | null> {
  try {
    const { data } = await getPlaceDetails(placeId);
    const { location, formattedAddress = '', addressComponents = [] } = data;
    if (!location) return null;
    const address: PlaceAddress = {
      formattedAddress,
      addressComponents: addressComponents.map(({ longText, shortText, types }) => ({
        name: longText,
        shortName: shortText,
        types,
      })),
      coordinate: location,
    };
    return { at: location, address };
  } catch {
    return null;
  }
}
