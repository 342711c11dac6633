import { Hono } from 'hono';
import type { World } from '../world';

/** The engagement service's app inbox. */
export const engagementRoutes = (world: World) =>
  new Hono()
    .get('/inbox', (c) => c.json(world.inbox))
    .post('/inbox/read', (c) => {
      world.inbox = world.inbox.map((message) => ({ ...message, isRead: true }));
      return c.json(world.inbox);
    });
