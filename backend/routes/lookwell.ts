import { Hono } from 'hono';
import { answerSearch } from '../lookwell/answerSearch';
import type { World } from '../world';

/** The smart search. The URLs in its responses have no scheme, and the host that the caller used. */
export const lookwellRoutes = ({ catalogue }: World) =>
  new Hono().get('/', (c) => {
    const address = `//${new URL(c.req.url).host}/lookwell`;
    return c.json(answerSearch(catalogue, { query: c.req.query(), address }));
  });
