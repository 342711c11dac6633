import { Hono } from 'hono';

/** The shop's own counters. Tests read what arrived from the list of requests. */
export const metricsRoutes = new Hono().post('/track/:event{add-to-cart|product-view}', (c) =>
  c.json({ success: true }),
);
