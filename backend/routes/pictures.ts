import { Hono } from 'hono';
import { HttpError } from '../HttpError';
import { drawPicture } from '../pictures/drawPicture';

/** The beginning of each path, with the "/cache/{size}" of a resized picture. */
const PREFIX = /^\/pictures\/media(\/cache\/\w+)?/;

/** The media host. Its pictures never change, so that a browser keeps them. */
export const pictureRoutes = new Hono().get('/media/*', (c) => {
  const picture = drawPicture(c.req.path.replace(PREFIX, ''));
  if (!picture) throw new HttpError(404, 'NotFound', 'There is no such picture');
  return c.body(picture, 200, {
    'Content-Type': 'image/svg+xml',
    'Cache-Control': 'public, max-age=31536000, immutable',
  });
});
