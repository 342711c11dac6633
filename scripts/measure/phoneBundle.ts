import { execFileSync } from 'node:child_process';
import { statSync } from 'node:fs';
import { exportBundle } from '../phone/exportBundle.mjs';
import type { Figure } from './Figure';

/** Twice the size of an empty app that contains every SDK. */
const MOST_MB = 2 * 6.4;

async function bundle() {
  const scripts: string[] = await exportBundle('dist/phone-scripts', [
    '--no-bytecode',
    '--no-minify',
  ]);
  const files: string[] = await exportBundle('dist/phone', ['--source-maps', 'external']);
  const sizes = files.filter((file) => file.endsWith('.hbc')).map((file) => statSync(file).size);
  return {
    script: scripts.find((file) => file.endsWith('.js')) ?? '',
    megabytes: sizes.reduce((sum, size) => sum + size, 0) / 1e6,
  };
}
let bundled: ReturnType<typeof bundle> | undefined;

export async function measurePhoneBundle(): Promise<Figure[]> {
  bundled ??= bundle();
  const { script, megabytes } = await bundled;
  // Use a new process each time: within one, the engine would reuse the compiled code.
  const command = ['scripts/measure/timePhoneStart.ts', script];
  const seconds = Number(execFileSync('node_modules/.bin/tsx', command, { encoding: 'utf8' }));
  return [
    { name: 'The phone’s bundle', value: megabytes, unit: 'MB', target: MOST_MB },
    { name: 'It runs until its first screen', value: seconds, unit: 's' },
  ];
}
