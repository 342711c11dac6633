import type { MiddlewareHandler } from 'hono';

const emptyAsNull = (_name: string, value: unknown) =>
  Array.isArray(value) && value.length === 0 ? null : value;

/**
 * Of all that a shop may answer this one says what an app gets wrong most easily: a list without
 * entries is null, and what makes something answers with 201.
 */
export const asShop: MiddlewareHandler = async (c, next) => {
  await next();
  if (!c.res.ok || !c.res.headers.get('Content-Type')?.includes('json')) return;
  const answer: unknown = JSON.parse(await c.res.text(), emptyAsNull);
  c.res = c.json(answer, c.req.method === 'POST' ? 201 : 200);
};
