// Installs the packages that the lock file names and that aren't there. Needs nothing but Node.js.
import { existsSync, readFileSync } from 'node:fs';
import { Failure } from './Failure.mjs';
import { run } from './run.mjs';

/** The oldest release of each Node.js that the packages can do with; of later ones any will do. */
const OLDEST = { 20: 19, 22: 13 };

const packagesIn = (file) =>
  existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')).packages : {};

/** npm notes what it has installed, as the last thing it does. */
function isComplete() {
  const installed = packagesIn('node_modules/.package-lock.json');
  return Object.entries(packagesIn('package-lock.json')).every(
    ([path, { version, optional }]) => !path || optional || installed[path]?.version === version,
  );
}

export async function ensureInstalled() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 24 && !(minor >= OLDEST[major])) {
    throw new Failure(`This is Node.js ${process.version}: install 20.19, 22.13, 24 or later.`);
  }
  if (isComplete()) return;
  console.log('Installing packages…');
  await run('npm', ['ci', '--include=dev']);
}
