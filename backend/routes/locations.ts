/*
 * Answers a status check, the list of states and the lookup of a PIN, which ends in a 404 when
 * findPin has no result.
 */
import { Hono } from 'hono';
import { findPin } from '../customers/places';
import { HttpError } from '../HttpError';
import { STATES } from '../seeds/locations';

export const locationRoutes = new Hono()
  .get('/app/status', (c) => c.json({ status: 200 }))
  .get('/location/state-list', (c) =>
    c.json({ items: STATES.map(({ name, abbr }) => ({ name, abbr })) }),
  )
  .get('/shipping/pin/:pin', (c) => {
    const pin = findPin(c.req.param('pin'));
    if (!pin) throw new HttpError(404, 'NotFound', 'Wrong PIN');
    return c.json(pin);
  });
