// Builds the browser version into dist/web, when the sources changed since the last build.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { gzipSync } from 'node:zlib';
import { exportWeb } from './exportWeb.mjs';
import { filesBelow } from './files.mjs';

export const WEB_ROOT = 'dist/web';

function printSizes() {
  const page = readFileSync(join(WEB_ROOT, 'index.html'), 'utf8');
  const scripts = filesBelow(WEB_ROOT).filter((file) => file.endsWith('.js'));
  const sizeOf = (files) =>
    Math.round(files.reduce((sum, file) => sum + gzipSync(readFileSync(file)).length, 0) / 1024);
  const first = scripts.filter((file) => page.includes(file.split(/[\\/]/).pop()));
  console.log(
    `Scripts, compressed: ${sizeOf(first)} kB before the first screen, ` +
      `${sizeOf(scripts)} kB in ${scripts.length} chunks altogether`,
  );
}

export async function buildWeb() {
  if (await exportWeb(WEB_ROOT)) printSizes();
}

if (import.meta.url === pathToFileURL(process.argv[1]).href) await buildWeb();
