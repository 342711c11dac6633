import { Hono } from 'hono';
import { html } from 'hono/html';
import { sitePage } from '../sites/sitePage';

/** The page "/pages/static/return-policy/" is headed "Return policy". */
function titleOf(path: string): string {
  const words = path.split('/').filter(Boolean).at(-1)?.replace(/[-_]/g, ' ') ?? '';
  return words.charAt(0).toUpperCase() + words.slice(1);
}

const SECTIONS = 'best_offers|brands|catalog|checkout|damaged_parts|u|vehicles|wishlist';

/** The shop's web site. It serves only the text pages. Links to all other pages open the app. */
export const siteRoutes = new Hono()
  .get('/pages/*', (c) =>
    c.html(sitePage(titleOf(c.req.path), html`<p>The shop's own site shows this page.</p>`)),
  )
  .get(`/:section{${SECTIONS}}/*`, (c) =>
    c.redirect(`/?${new URLSearchParams({ link: c.req.url })}`),
  );
