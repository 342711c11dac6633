/*
 * Answers a text search and a lookup by id from the places in MAP_PLACES. The middleware is
 * registered ahead of both routes, so a request without the key header or the field mask header
 * never reaches them. Both routes shape a place through toDetails, which gives the same set of
 * fields whatever the mask asks for.
 */
import { Hono } from 'hono';
import type { PlaceDetails } from '../../src/api/records/places';
import { getAddressParts, getFullAddress } from '../maps/describePlace';
import { findPlaces } from '../maps/findPlaces';
import { MAP_PLACES, type MapPlace } from '../seeds/mapPlaces';

/**
 * The status stands in the body as well as on the response, so callers pass the same number twice.
 */
const refuse = (status: 400 | 403 | 404, message: string) => ({ error: { code: status, message } });

const toDetails = (place: MapPlace) => ({
  id: place.id,
  displayName: { text: place.name, languageCode: 'en' },
  formattedAddress: getFullAddress(place),
  location: { latitude: place.latitude, longitude: place.longitude },
  addressComponents: getAddressParts(place).map(({ name, short, types }) => ({
    longText: name,
    shortText: short,
    types,
  })),
});

/** Google's newer service for places. */
export const googlePlacesRoutes = new Hono()
  .use(async (c, next) => {
    if (!c.req.header('X-Goog-Api-Key')) return c.json(refuse(403, 'The API key is missing'), 403);
    if (!c.req.header('X-Goog-FieldMask')) return c.json(refuse(400, 'No fields asked for'), 400);
    return next();
  })
  .post('/v1/places:searchText', async (c) => {
    const { textQuery } = await c.req.json<{ textQuery: string }>();
    return c.json({ places: findPlaces(textQuery).map(toDetails) });
  })
  .get('/v1/places/:id', (c) => {
    const place = MAP_PLACES.find(({ id }) => id === c.req.param('id'));
    if (!place) return c.json(refuse(404, 'There is no such place'), 404);
    return c.json(toDetails(place) satisfies PlaceDetails);
  });
