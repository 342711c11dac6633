import { execFileSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import { Failure } from './Failure.mjs';

/** Debian's package of Chromium without a window. It starts much faster than the full browser. */
const SHELL = 'chromium-headless-shell';
const NAMES = [SHELL, 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const MAC_CHROME = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome';

function isExecutable(path) {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/** The Chromium to drive: the one in CHROMIUM_PATH, else the first name that is found on PATH. */
export function findChromium() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const onPath = NAMES.flatMap((name) => folders.map((folder) => join(folder, name)));
  return [process.env.CHROMIUM_PATH, ...onPath, MAC_CHROME].find(
    (path) => path && isExecutable(path),
  );
}

function installChromium() {
  console.log('Installing Chromium for the browser tests…');
  const install = (...args) =>
    execFileSync('apt-get', args, {
      stdio: ['ignore', 'ignore', 'inherit'],
      timeout: 10 * 60_000,
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    });
  try {
    install('update');
    install('install', '-y', '--no-install-recommends', SHELL);
  } catch {
    // apt-get has printed why.
  }
}

/** Finds Chromium, or installs Debian's package where that needs no password. */
export function ensureChromium() {
  const isDebianRoot = process.getuid?.() === 0 && isExecutable('/usr/bin/apt-get');
  if (!findChromium() && isDebianRoot) installChromium();
  const found = findChromium();
  if (found) return found;
  throw new Failure(
    'The browser tests need Chromium: install it, or set CHROMIUM_PATH to its executable.',
  );
}
