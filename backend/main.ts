/*
 * Starts the backend with settings from the environment, then prints its address and a sign-in.
 * `PAGE_URL` replaces the backend's own URL in that message.
 */
import { EMAILS, PASSWORD } from './seeds/customers';
import { startBackend } from './startBackend';

async function main() {
  const backend = await startBackend({
    port: Number(process.env.PORT),
    webRoot: process.env.WEB_ROOT,
    parts: Number(process.env.PARTS ?? 20_000),
    log: console.log,
    isUnderTest: false,
  });
  console.log(`\n  Tarvel runs at ${process.env.PAGE_URL ?? backend.url}`);
  console.log(`  Sign in as ${EMAILS.plain} with the password ${PASSWORD}\n`);
}

void main();
