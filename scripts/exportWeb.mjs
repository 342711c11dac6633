import { createHash } from 'node:crypto';
import { existsSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { filesBelow } from './files.mjs';
import { run } from './run.mjs';

const SOURCES = [
  'src',
  'public',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  'scripts/exportWeb.mjs',
];
const TEST = /\.test\.tsx?$/;

const SCRIPTS = /<script src="[^"]+" defer><\/script>/g;
const SHARED_SCRIPT = /<script src="([^"]+\/__common-[^"]+)" defer><\/script>/;

function digestOf(sources, env) {
  const digest = createHash('sha256');
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  digest.update(JSON.stringify([settings.sort(), env]));
  for (const file of sources.flatMap(filesBelow).filter((name) => !TEST.test(name))) {
    digest.update(file).update(readFileSync(file));
  }
  return digest.digest('hex');
}

/**
 * Expo's page loads the chunk that later screens share before the first screen. This replaces its
 * script tag by a meta tag: src/platform/importModule.js loads the chunk after the first screen.
 */
function deferSharedCode(folder) {
  const file = join(folder, 'index.html');
  const page = readFileSync(file, 'utf8');
  const deferred = page.replace(SHARED_SCRIPT, '<meta name="shared-code" content="$1" />');
  // Two scripts are left: the bundler's runtime and the app.
  if (deferred.match(SCRIPTS)?.length > 2) {
    throw new Error(`The page loads other scripts than deferSharedCode() knows:\n${page}`);
  }
  writeFileSync(file, deferred);
}

function compress(folder) {
  for (const file of filesBelow(folder).filter((name) => /\.(html|js|ttf)$/.test(name))) {
    writeFileSync(`${file}.gz`, gzipSync(readFileSync(file)));
  }
}

/** Builds a browser page into a folder. Returns false if the sources haven't changed since the last build. */
export async function exportWeb(folder, { moreSources = [], env = {} } = {}) {
  const stamp = `${folder}.stamp`;
  const digest = digestOf([...SOURCES, ...moreSources], env);
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === digest) return false;
  // Keep the old build until the new one is complete: it may be being served.
  const fresh = `${folder}.${process.pid}`;
  await run('expo', ['export', '--platform', 'web', '--output-dir', fresh], { CI: '1', ...env });
  deferSharedCode(fresh);
  compress(fresh);
  rmSync(folder, { recursive: true, force: true });
  renameSync(fresh, folder);
  writeFileSync(stamp, digest);
  return true;
}
