import type { GeoPoint } from '../../src/api/records/customer';
import { hasWord, wordsOf } from '../catalogue/words';
import { MAP_PLACES, type MapPlace } from '../seeds/mapPlaces';

const distance = (place: MapPlace, { latitude, longitude }: GeoPoint) =>
  Math.hypot(place.latitude - latitude, place.longitude - longitude);

/** The place nearest to a point, however far away it is. */
export const findNearestPlace = (point: GeoPoint): MapPlace | undefined =>
  MAP_PLACES.toSorted((a, b) => distance(a, point) - distance(b, point))[0];

const allWords = ({ name, street, city, state, pin = '' }: MapPlace) =>
  [name, street, city, state, pin].join(' ');

/** The places that have all words of a text, or words that begin like them. */
export const findPlaces = (text: string): MapPlace[] =>
  MAP_PLACES.filter((place) => wordsOf(text).every((word) => hasWord(allWords(place), word)));

/** Finds an address by its PIN, or else by the first three digits. Without a PIN, by its words. */
export function findAddress(text: string): MapPlace | undefined {
  const [pin] = text.match(/\b\d{6}\b/) ?? [];
  if (!pin) return findPlaces(text)[0];
  return (
    MAP_PLACES.find((place) => place.pin === pin) ??
    MAP_PLACES.find((place) => place.pin?.startsWith(pin.slice(0, 3)))
  );
}
