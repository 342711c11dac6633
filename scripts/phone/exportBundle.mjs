import { rmSync } from 'node:fs';
import { filesBelow } from '../files.mjs';
import { run } from '../run.mjs';

/** Bundles the phone app into a folder, and returns the files. */
export async function exportBundle(folder, options, platform = 'android') {
  rmSync(folder, { recursive: true, force: true });
  const command = ['export', '--platform', platform, '--output-dir', folder, ...options];
  await run('expo', command, { CI: '1' });
  return filesBelow(folder);
}
