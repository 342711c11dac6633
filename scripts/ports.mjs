import { createServer } from 'node:net';
import { once } from 'node:events';
import { Failure } from './Failure.mjs';

/** The local backend's port. `npm run dev` serves the page on the next one. */
export const PORT = Number(process.env.PORT ?? 4100);

export async function ensureFree(port) {
  const server = createServer().listen(port);
  try {
    await once(server, 'listening');
  } catch {
    throw new Failure(
      `Port ${port} is taken, perhaps by this app. Set PORT to use another: PORT=4200 npm start`,
    );
  }
  server.close();
  await once(server, 'close');
}
