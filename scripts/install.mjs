// Installs the packages of the lock file if any is missing. Uses no package itself.
import { existsSync, readFileSync } from 'node:fs';
import { Failure } from './Failure.mjs';
import { run } from './run.mjs';

/** The lowest minor version of each supported Node.js major below 24. */
const LOWEST_MINOR = { 20: 19, 22: 13 };

const packagesIn = (file) =>
  existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')).packages : {};

/** Compares the lock file with npm's list of installed packages, which npm writes last. */
function isComplete() {
  const installed = packagesIn('node_modules/.package-lock.json');
  return Object.entries(packagesIn('package-lock.json')).every(
    ([path, { version, optional }]) => !path || optional || installed[path]?.version === version,
  );
}

export async function ensureInstalled() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 24 && !(minor >= LOWEST_MINOR[major])) {
    throw new Failure(`This is Node.js ${process.version}: install 20.19, 22.13, 24 or later.`);
  }
  if (isComplete()) return;
  console.log('Installing packages…');
  await run('npm', ['ci', '--include=dev']);
}
