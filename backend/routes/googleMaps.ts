/*
 * Imitates Google's geocoding and places services with the places seeded in the backend. A request
 * needs a key parameter; without one, the middleware answers with the refusal before any route
 * runs. The handlers pass the query to geocode, complete or search, which look up places and wrap
 * them in the reply's format. The status is derived from the number of results.
 */
import { Hono } from 'hono';
import type {
  AutocompleteReply,
  GeocodingReply,
  GoogleReply,
  TextSearchReply,
} from '../../src/api/records/places';
import { getAddressParts, getFullAddress } from '../maps/describePlace';
import { findAddress, findNearestPlace, findPlaces } from '../maps/findPlaces';
import type { MapPlace } from '../seeds/mapPlaces';

const MOST_SUGGESTIONS = 5;

/**
 * Also sent when the key is present but empty. Its value isn't compared with anything.
 */
const REFUSAL = {
  status: 'REQUEST_DENIED',
  error_message: 'You must use an API key to authenticate each request.',
} satisfies GoogleReply;

const statusOf = (results: unknown[]) => (results.length > 0 ? 'OK' : 'ZERO_RESULTS');

const toGeocodedAddress = (place: MapPlace) => ({
  formatted_address: getFullAddress(place),
  address_components: getAddressParts(place).map(({ name, short, types }) => ({
    long_name: name,
    short_name: short,
    types,
  })),
  geometry: { location: { lat: place.latitude, lng: place.longitude } },
});

/**
 * Coordinates win if both parameters are given. The text 9.5,76.3 is split into latitude 9.5 and
 * longitude 76.3, and the nearest place is described; otherwise the address is searched. There is
 * at most one result.
 */
function geocode(address = '', latlng?: string): GeocodingReply {
  const [latitude = 0, longitude = 0] = latlng?.split(',').map(Number) ?? [];
  const place = latlng ? findNearestPlace({ latitude, longitude }) : findAddress(address);
  const results = place ? [toGeocodedAddress(place)] : [];
  return { status: statusOf(results), results };
}

function complete(input = ''): AutocompleteReply {
  // Filtering comes before the cut to five, so places abroad don't use up suggestions.
  const inIndia = findPlaces(input).filter(({ country }) => country.code === 'IN');
  const predictions = inIndia.slice(0, MOST_SUGGESTIONS).map((place) => ({
    place_id: place.id,
    structured_formatting: { main_text: place.name, secondary_text: getFullAddress(place) },
  }));
  return { status: statusOf(predictions), predictions };
}

/** The text search finds all places that match any of the words. */
function search(query = ''): TextSearchReply {
  // A place that matches two words is listed once, thanks to the set. Spaces at either end of the
  // query yield empty words, which are skipped.
  const found = new Set(query.split(/\s+/).flatMap((word) => (word ? findPlaces(word) : [])));
  const results = [...found].map((place) => ({
    place_id: place.id,
    name: place.name,
    formatted_address: getFullAddress(place),
  }));
  return { status: statusOf(results), results };
}

/**
 * Google's older web services for addresses and places. They report errors with status 200 and a
 * message in the body.
 */
export const googleMapsRoutes = new Hono()
  .use(async (c, next) => (c.req.query('key') ? next() : c.json(REFUSAL)))
  .get('/maps/api/geocode/json', (c) => {
    const { address, latlng } = c.req.query();
    return c.json(geocode(address, latlng));
  })
  .get('/maps/api/place/autocomplete/json', (c) => c.json(complete(c.req.query('input'))))
  .get('/maps/api/place/queryautocomplete/json', (c) => c.json(complete(c.req.query('input'))))
  .get('/maps/api/place/textsearch/json', (c) => c.json(search(c.req.query('query'))))
  .get('/maps/api/place/findplacefromtext/json', (c) => {
    // This service has the same search behind it but calls its list candidates.
    const { status, results } = search(c.req.query('input'));
    return c.json({ status, candidates: results });
  });
