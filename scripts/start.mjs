// npm start: installs what is missing, builds the browser version and serves it with the backend.
import { ensureInstalled } from './install.mjs';
import { run } from './run.mjs';

ensureInstalled();
const { buildWeb, WEB_ROOT } = await import('./build-web.mjs');
await buildWeb();
await run('tsx', ['backend/main.ts'], { WEB_ROOT });
