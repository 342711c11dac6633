// npm start: installs what is missing, builds the browser version and serves it with the backend.
import { ensureInstalled } from './install.mjs';
import { ensureFree, PORT } from './ports.mjs';
import { run } from './run.mjs';

await ensureFree(PORT);
await ensureInstalled();
const { buildWeb, WEB_ROOT } = await import('./build-web.mjs');
await buildWeb();
await run('tsx', ['backend/main.ts'], { PORT: String(PORT), WEB_ROOT });
