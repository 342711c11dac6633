import { Hono } from 'hono';
import { html } from 'hono/html';

/** The page "/pages/static/return-policy/" is headed "Return policy". */
function titleOf(path: string): string {
  const words = path.split('/').filter(Boolean).at(-1)?.replace(/[-_]/g, ' ') ?? '';
  return words.charAt(0).toUpperCase() + words.slice(1);
}

const SECTIONS = 'best_offers|brands|catalog|checkout|damaged_parts|u|vehicles|wishlist';

/** The shop's web site. It shows only its texts; every other page opens in the app. */
export const siteRoutes = new Hono()
  .get('/pages/*', (c) => {
    const title = titleOf(c.req.path);
    return c.html(
      html`<!doctype html>
        <html lang="en">
          <head>
            <meta name="viewport" content="width=device-width" />
            <title>${title}</title>
          </head>
          <body style="font: 16px/1.5 sans-serif; max-width: 40em; margin: auto; padding: 1em">
            <h1>${title}</h1>
            <p>The shop's own site shows this page.</p>
          </body>
        </html>`,
    );
  })
  .get(`/:section{${SECTIONS}}/*`, (c) =>
    c.redirect(`/?${new URLSearchParams({ link: c.req.url })}`),
  );
