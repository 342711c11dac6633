// Builds the browser version into dist/web, when the sources changed since the last build.
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { gzipSync } from 'node:zlib';
import { filesBelow } from './files.mjs';
import { run } from './run.mjs';

export const WEB_ROOT = 'dist/web';
const STAMP = 'dist/web.stamp';
const SOURCES = ['src', 'public', 'app.config.ts', 'babel.config.js', 'package-lock.json'];

function sourcesDigest() {
  const digest = createHash('sha256');
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  digest.update(JSON.stringify(settings.sort()));
  for (const file of SOURCES.flatMap(filesBelow).filter((name) => !/\.test\.tsx?$/.test(name))) {
    digest.update(file).update(readFileSync(file));
  }
  return digest.digest('hex');
}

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
  const digest = sourcesDigest();
  if (existsSync(STAMP) && readFileSync(STAMP, 'utf8') === digest) return;
  console.log('Building the browser version…');
  rmSync(WEB_ROOT, { recursive: true, force: true });
  await run('expo', ['export', '--platform', 'web', '--output-dir', WEB_ROOT], { CI: '1' });
  writeFileSync(STAMP, digest);
  printSizes();
}

if (import.meta.url === pathToFileURL(process.argv[1]).href) await buildWeb();
