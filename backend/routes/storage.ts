/*
 * Keeps uploaded files in memory and serves them back under the place they were put. Reading,
 * writing and deleting all derive the key with `placeOf`, so they agree on it. Guests get past the
 * first check, but writing and deleting also need `signedIn`.
 */
import { Hono } from 'hono';
import { signedIn, signedInOrGuest } from '../customers/signedIn';
import { HttpError } from '../HttpError';
import type { World } from '../world';

/** The bucket and the path of a file: what follows "/storage/". */
const placeOf = (path: string) => decodeURIComponent(path.replace(/^.*?\/storage\//, ''));

/** Firebase Cloud Storage: the files that customers have sent, under "/{bucket}/{path}". */
export function storageRoutes(world: World) {
  // Belongs to this set of routes: creating them again starts with no files.
  const files = new Map<string, File>();
  return new Hono()
    .use(signedInOrGuest(world))
    .get('/*', (c) => {
      const file = files.get(placeOf(c.req.path));
      if (!file) throw new HttpError(404, 'NotFound', 'There is no such file');
      return new Response(file, { headers: { 'Content-Type': file.type } });
    })
    .put('/*', signedIn, async (c) => {
      const { file } = await c.req.parseBody();
      if (!(file instanceof File))
        throw new HttpError(422, 'ValidationError', 'The file is missing');
      const place = placeOf(c.req.path);
      // A second upload to the same place replaces the first.
      files.set(place, file);
      // Drops the bucket: "photos/7/a.jpg" gives the name "a.jpg" and the path "7/a.jpg".
      const [, ...path] = place.split('/');
      return c.json({ name: path.at(-1), path: path.join('/'), createdAt: world.clock.now() });
    })
    .delete('/*', signedIn, (c) => {
      // `delete` returns false if there was nothing under that key, which saves a separate lookup.
      if (!files.delete(placeOf(c.req.path))) {
        throw new HttpError(404, 'NotFound', 'There is no such file');
      }
      return c.body(null, 204);
    });
}
