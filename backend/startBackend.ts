import { createAdaptorServer } from '@hono/node-server';
import type { Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { createApp, type AppOptions } from './app';

export interface Backend {
  url: string;
  stop(): Promise<void>;
}

interface BackendOptions extends AppOptions {
  /** 0 takes a free port. */
  port?: number;
}

export async function startBackend({
  port = 0,
  ...options
}: BackendOptions = {}): Promise<Backend> {
  const server = createAdaptorServer({ fetch: createApp(options).fetch }) as Server;
  // Never close idle connections: on a busy machine, one could close just as the next request is
  // sent on it.
  server.keepAliveTimeout = 0;
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, resolve);
  });
  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    async stop() {
      const closed = new Promise((resolve) => server.close(resolve));
      server.closeAllConnections();
      await closed;
    },
  };
}
