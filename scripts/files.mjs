import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';

/** Every file below a folder, in a fixed order; a file gives itself. */
export function filesBelow(path) {
  if (!statSync(path).isDirectory()) return [path];
  return readdirSync(path)
    .sort()
    .flatMap((name) => filesBelow(join(path, name)));
}
