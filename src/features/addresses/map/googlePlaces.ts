/*
 * Sends address and place queries to two Google services that take the API key differently.
 * `askMaps` puts it in the query string for the older Maps endpoints, while `placesHeaders` puts
 * it in a header for the v1 Places endpoints. The functions return the axios promise as it is, so
 * callers handle failures and read `data` themselves.
 */
import { axios } from '@/api/patchedAxios';
import type {
  AutocompleteReply,
  GeocodingReply,
  PlaceDetails,
  TextSearchReply,
} from '@/api/records/places';
import { serializeParams } from '@/api/serializeParams';
import { settings } from '@/config/settings';

// Google's web services for addresses. They refuse a request with status 200 and an `error_message`, so
// check for that as well as for a rejected promise.

const { ANDROID_API_KEY: key, ANDROID_APP_ID, GOOGLE_MAPS_URL, GOOGLE_PLACES_URL } = settings;

/** Without a time-out, the map could wait for a response for ever. */
const TIMEOUT_MS = 15_000;

const APP_HEADERS = { 'x-android-package': ANDROID_APP_ID };

/**
 * `Reply` only types the response; nothing checks it at run time. The order of the keys in
 * `params` is their order in the URL, which the test compares as text.
 */
const askMaps = <Reply>(path: string, params: Record<string, string>) =>
  axios.get<Reply>(`${GOOGLE_MAPS_URL}/maps/api/${path}/json`, {
    params,
    headers: APP_HEADERS,
    paramsSerializer: { serialize: serializeParams },
    timeout: TIMEOUT_MS,
  });

export const getCoordinatesFromAddress = (address: string) =>
  askMaps<GeocodingReply>('geocode', { address, key, language: 'en', region: 'in' });

/**
 * Latitude comes first: 18.5 and 73.85 give `18.5,73.85`, with the comma sent as `%2C`.
 */
export const addressLookup = (latitude: number, longitude: number) =>
  askMaps<GeocodingReply>('geocode', {
    latlng: `${latitude},${longitude}`,
    key,
    language: 'en',
    region: 'in',
  });

export const textSearch = (query: string) =>
  askMaps<TextSearchReply>('place/textsearch', { key, language: 'en', region: 'in', query });

/**
 * `components` restricts suggestions to India; `region` alone wouldn't exclude other countries.
 */
export const getAutocomplete = (input: string) =>
  askMaps<AutocompleteReply>('place/autocomplete', {
    components: 'country:in',
    language: 'en',
    region: 'in',
    input,
    key,
  });

export const getQueryAutocomplete = (input: string) =>
  askMaps<AutocompleteReply>('place/queryautocomplete', {
    components: 'country:in',
    language: 'en',
    region: 'in',
    input,
    key,
  });

export const findPlaceFromText = (input: string) =>
  askMaps<unknown>('place/findplacefromtext', {
    key,
    language: 'en',
    inputtype: 'textquery',
    input,
    fields: 'formatted_address,name,place_id',
  });

/**
 * The v1 endpoints reject a request without a field mask, and they return only the fields it
 * names.
 */
const placesHeaders = (fields: string) => ({
  ...APP_HEADERS,
  'X-Goog-Api-Key': key,
  'X-Goog-FieldMask': fields,
});

/**
 * The reply holds a list, so each field in the mask starts with `places.`, unlike in
 * `getPlaceDetails`.
 */
export const placesTextSearch = (textQuery: string) =>
  axios.post<unknown>(
    `${GOOGLE_PLACES_URL}/v1/places:searchText`,
    { textQuery, regionCode: 'in', languageCode: 'en' },
    {
      headers: placesHeaders('places.displayName,places.formattedAddress,places.id'),
      timeout: TIMEOUT_MS,
    },
  );

/**
 * Keep `location` in the mask: `findById` returns null without it.
 */
export const getPlaceDetails = (placeId: string) =>
  axios.get<PlaceDetails>(`${GOOGLE_PLACES_URL}/v1/places/${encodeURIComponent(placeId)}`, {
    params: { regionCode: 'in', languageCode: 'en' },
    headers: placesHeaders('displayName,formattedAddress,id,location,addressComponents'),
    timeout: TIMEOUT_MS,
  });
