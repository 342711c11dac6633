import { createHash } from 'node:crypto';
import { existsSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { filesBelow } from './files.mjs';
import { run } from './run.mjs';

const SOURCES = ['src', 'public', 'app.config.ts', 'babel.config.js', 'package-lock.json'];
const TEST = /\.test\.tsx?$/;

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
 * Builds browser pages into a folder, unless its sources are those of the last build.
 * Says whether it has built.
 */
export async function exportWeb(folder, { moreSources = [], env = {} } = {}) {
  const stamp = `${folder}.stamp`;
  const digest = digestOf([...SOURCES, ...moreSources], env);
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === digest) return false;
  // What stands is served until the new build is whole.
  const fresh = `${folder}.${process.pid}`;
  await run('expo', ['export', '--platform', 'web', '--output-dir', fresh], { CI: '1', ...env });
  rmSync(folder, { recursive: true, force: true });
  renameSync(fresh, folder);
  writeFileSync(stamp, digest);
  return true;
}
