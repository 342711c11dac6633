import { createServer } from 'node:net';
import { once } from 'node:events';
import { Failure } from './Failure.mjs';

/** Where the backend runs; `npm run dev` has its page on the port after it. */
export const PORT = Number(process.env.PORT ?? 4100);

/** Says so at once when something else runs there. */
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
