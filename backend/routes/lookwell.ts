import { Hono } from 'hono';
import { answerSearch } from '../lookwell/answerSearch';
import type { World } from '../world';

/** The smart search. It names its own address as the caller knows it, without the scheme. */
export const lookwellRoutes = ({ catalogue }: World) =>
  new Hono().get('/', (c) => {
    const address = `//${new URL(c.req.url).host}/lookwell`;
    return c.json(answerSearch(catalogue, { query: c.req.query(), address }));
  });
