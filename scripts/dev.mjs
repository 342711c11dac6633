// npm run dev: the same as npm start, with live reload of the app and the backend.
import { ensureInstalled } from './install.mjs';
import { run } from './run.mjs';

const PORT = process.env.PORT ?? '4100';
const PAGE_PORT = '8081';

ensureInstalled();
await Promise.all([
  run('tsx', ['watch', 'backend/main.ts'], { PORT, PAGE_URL: `http://localhost:${PAGE_PORT}` }),
  run('expo', ['start', '--web', '--port', PAGE_PORT], {
    EXPO_PUBLIC_LOCAL_BACKEND_URL: `http://localhost:${PORT}`,
  }),
]);
