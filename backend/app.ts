import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { Control } from './control';
import { Refusal } from './refusal';
import { vehicleRoutes } from './routes/vehicles';
import { createWorld } from './world';

/** All the services that the app talks to, each under a path of its own. */
export function createApp(webRoot?: string): Hono {
  const world = createWorld();
  const control = new Control();

  const app = new Hono();
  app.use(cors({ origin: '*', exposeHeaders: ['x-request-id'], maxAge: 600 }));
  app.use(control.middleware);
  app.route('/test-control', control.routes);
  app.route('/marketplace', vehicleRoutes(world));

  if (webRoot) app.use(serveStatic({ root: webRoot }));
  app.get('/', (c) => c.text('The Tarvel backend is running.'));

  app.notFound((c) =>
    c.json(
      { name: 'NotFound', detail: `Nothing answers ${c.req.method} ${c.req.path}`, status: 404 },
      404,
    ),
  );
  app.onError((error, c) => {
    if (error instanceof Refusal) return c.json(error.body, error.status);
    console.error(error);
    return c.json({ name: 'ServerError', detail: 'Internal server error', status: 500 }, 500);
  });
  return app;
}
