/*
 * Serves the home page's slides, a list of articles in pages, and single pages by their slug.
 */
import { Hono } from 'hono';
import { HttpError } from '../HttpError';
import { articles, SLIDES } from '../seeds/content';
import { pageText } from '../seeds/pages';

/** The texts and pictures that the marketplace's editors look after. */
export const contentRoutes = new Hono()
  .get('/cms/slider/home', (c) => c.json({ items: SLIDES }))
  .get('/cms/page/list', (c) => {
    const limit = Number(c.req.query('page[limit]') ?? articles.length);
    // Despite its name, page[offset] is a page number that starts at 1: page 3 with a limit of 10
    // begins at index 20.
    const first = (Number(c.req.query('page[offset]') ?? 1) - 1) * limit;
    const found = articles.filter(({ featured }) => featured || !c.req.query('filter[featured]'));
    // The size counts all matches before the cut, so the app can work out how many pages there
    // are.
    return c.json({ items: found.slice(first, first + limit), list: { size: found.length } });
  })
  .get('/cms/page/:slug', (c) => {
    const content = pageText(c.req.param('slug'));
    if (!content) throw new HttpError(404, 'NotFound', 'There is no such page');
    return c.json({ content });
  });
