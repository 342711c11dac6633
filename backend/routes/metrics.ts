import { Hono } from 'hono';

/** The shop's own event tracking. Nothing is stored: tests check the logged requests. */
export const metricsRoutes = new Hono().post('/track/:event{add-to-cart|product-view}', (c) =>
  c.json({ success: true }),
);
