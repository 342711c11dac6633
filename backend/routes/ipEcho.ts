import { getConnInfo } from '@hono/node-server/conninfo';
import { Hono } from 'hono';

/** Returns the caller's IP address, as public services for this do. */
export const ipEchoRoutes = new Hono().get('/', (c) =>
  c.json({ ip: getConnInfo(c).remote.address }),
);
