// npm run dev: the same as npm start, with live reload of the app and the backend.
import { ensureInstalled } from './install.mjs';
import { ensureFree, PORT } from './ports.mjs';
import { run } from './run.mjs';

const PAGE_PORT = PORT + 1;

await ensureFree(PORT);
await ensureFree(PAGE_PORT);
await ensureInstalled();
await Promise.all([
  run('tsx', ['watch', 'backend/main.ts'], {
    PORT: String(PORT),
    PAGE_URL: `http://localhost:${PAGE_PORT}`,
  }),
  run('expo', ['start', '--localhost', '--port', String(PAGE_PORT)], {
    EXPO_PUBLIC_LOCAL_BACKEND_URL: `http://localhost:${PORT}`,
    EXPO_NO_QR_CODE: '1',
  }),
]);
