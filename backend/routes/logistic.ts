/*
 * Lists pickup points, narrowed to the requested ids if the query has any `id[]`.
 */
import { Hono } from 'hono';
import { PICKUP_POINTS } from '../seeds/pickupPoints';

export const logisticRoutes = new Hono().get('/logistic/kiosk', (c) => {
  const ids = c.req.queries('id[]')?.map(Number);
  return c.json(ids ? PICKUP_POINTS.filter(({ id }) => ids.includes(id)) : PICKUP_POINTS);
});
