import { spawn } from 'node:child_process';
import { delimiter, dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { Failure } from './Failure.mjs';

/** The repository's folder, in which `run` starts every command. */
export const root = dirname(dirname(fileURLToPath(import.meta.url)));

const STOP_TIMEOUT_MS = 5_000;

process.on('uncaughtException', (error) => {
  console.error(error instanceof Failure ? `\n${error.message}` : error);
  process.exit(1);
});

const running = new Set();
const endAll = () => running.forEach((child) => child.kill());
process.on('exit', endAll);

let isStopped = false;
const stop = () => {
  isStopped = true;
  if (running.size === 0) process.exit(130);
  setTimeout(() => process.exit(130), STOP_TIMEOUT_MS);
};
// Ctrl-C reaches the child processes by itself, SIGTERM doesn't.
process.on('SIGINT', stop);
process.on('SIGTERM', () => {
  endAll();
  stop();
});

/** Runs npm or the command of an installed package. Rejects if the exit code isn't 0. */
export function run(command, args, env = {}) {
  return new Promise((resolve, reject) => {
    const binaries = join(root, 'node_modules', '.bin');
    const child = spawn(command, args, {
      cwd: root,
      stdio: ['ignore', 'inherit', 'inherit'],
      env: { ...process.env, PATH: binaries + delimiter + process.env.PATH, ...env },
      shell: process.platform === 'win32',
    });
    running.add(child);
    child.on('error', reject);
    child.on('exit', (code) => {
      running.delete(child);
      if (isStopped) {
        if (running.size === 0) process.exit(130);
      } else if (code === 0) resolve();
      else reject(new Failure(`"${command} ${args.join(' ')}" has failed.`));
    });
  });
}
