// Builds the browser version into dist/web, if the sources have changed since the last build.
import { readFileSync, statSync } from 'node:fs';
import { basename, join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { exportWeb } from './exportWeb.mjs';
import { filesBelow } from './files.mjs';

export const WEB_ROOT = 'dist/web';

function printSizes() {
  const page = readFileSync(join(WEB_ROOT, 'index.html'), 'utf8');
  const scripts = filesBelow(WEB_ROOT).filter((file) => file.endsWith('.js'));
  const sizeOf = (files) =>
    Math.round(files.reduce((sum, file) => sum + statSync(`${file}.gz`).size, 0) / 1024);
  const named = (tag) =>
    scripts.filter((file) => page.match(tag)?.some((text) => text.includes(basename(file))));
  console.log(
    `Scripts, compressed: ${sizeOf(named(/<script src[^>]+>/g))} kB for the first screen, ` +
      `${sizeOf(named(/<meta name="shared-code"[^>]+>/g))} kB more that the others share, ` +
      `${sizeOf(scripts)} kB in ${scripts.length} chunks altogether`,
  );
}

export async function buildWeb() {
  if (await exportWeb(WEB_ROOT)) printSizes();
}

if (import.meta.url === pathToFileURL(process.argv[1]).href) await buildWeb();
