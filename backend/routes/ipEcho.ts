import { getConnInfo } from '@hono/node-server/conninfo';
import { Hono } from 'hono';

/** Tells callers the address that they call from, as public services do. */
export const ipEchoRoutes = new Hono().get('/', (c) =>
  c.json({ ip: getConnInfo(c).remote.address }),
);
