import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';

/** All files below a folder, sorted. For a file, the file itself. */
export function filesBelow(path) {
  if (!statSync(path).isDirectory()) return [path];
  return readdirSync(path)
    .sort()
    .flatMap((name) => filesBelow(join(path, name)));
}
