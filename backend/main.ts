import { EMAILS, PASSWORD } from './seeds/customers';
import { startBackend } from './startBackend';

async function main() {
  const port = Number(process.env.PORT ?? 4100);
  const backend = await startBackend({
    port,
    webRoot: process.env.WEB_ROOT,
    parts: Number(process.env.PARTS ?? 20_000),
    log: console.log,
  });
  console.log(`\n  Tarvel runs at ${process.env.PAGE_URL ?? backend.url}`);
  console.log(`  Sign in as ${EMAILS.plain} with the password ${PASSWORD}\n`);
}

main().catch((error: NodeJS.ErrnoException) => {
  const isTaken = error.code === 'EADDRINUSE';
  console.error(isTaken ? 'That port is taken: choose another with PORT=4200 npm start' : error);
  process.exit(1);
});
