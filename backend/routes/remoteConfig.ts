/*
 * Serves the world's remote config and lets tests change it. Both routes work on the same
 * `world.remoteConfig`, so a change shows in the next read.
 */
import { Hono } from 'hono';
import { toText } from '../seeds/remoteConfig';
import type { World } from '../world';

export const remoteConfigRoutes = (world: World) =>
  new Hono().get('/', (c) => {
    const site = new URL(c.req.url).origin;
    const values = Object.entries(world.remoteConfig);
    // The placeholder is filled in per request, so stored texts stay independent of the host and
    // port.
    return c.json(
      Object.fromEntries(values.map(([key, text]) => [key, text.replaceAll('{site}', site)])),
    );
  });

/** Lets a test set values; null takes one away. */
export const remoteConfigControl = (world: World) =>
  new Hono().patch('/', async (c) => {
    const changes = await c.req.json<Record<string, unknown>>();
    for (const [key, value] of Object.entries(changes)) {
      // Keys that the request doesn't name keep their values.
      if (value === null) delete world.remoteConfig[key];
      else world.remoteConfig[key] = toText(value);
    }
    return c.body(null, 204);
  });
