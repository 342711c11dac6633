/*
 * Serves the messages held in the world and marks them all as read on request.
 */
import { Hono } from 'hono';
import type { World } from '../world';

/** The engagement service's app inbox. */
export const engagementRoutes = (world: World) =>
  new Hono()
    .get('/inbox', (c) => {
      const messages = JSON.stringify(world.inbox);
      // Replacing in the finished JSON reaches the placeholder in any field, however deeply
      // nested, and makes links point to the host that was asked.
      return c.body(messages.replaceAll('{site}', new URL(c.req.url).origin), 200, {
        'Content-Type': 'application/json',
      });
    })
    .post('/inbox/read', (c) => {
      world.inbox = world.inbox.map((message) => ({ ...message, isRead: true }));
      return c.json(world.inbox);
    });
