import type { MiddlewareHandler } from 'hono';
import { isRecord } from '../src/platform/isRecord';

type Reviver = (name: string, value: unknown) => unknown;

/** Gives all records of a list the same fields: null where a record lacks one. */
function alignFields(records: object[]): object[] {
  const missing = Object.fromEntries(
    records.flatMap((record) => Object.keys(record)).map((field) => [field, null]),
  );
  return records.map((record) => ({ ...missing, ...record }));
}

const toShopValue: Reviver = (name, value) => {
  if (name === 'packQty' && value === 1) return null;
  if (!Array.isArray(value)) return value;
  if (value.length === 0) return null;
  return value.every(isRecord) ? alignFields(value) : value;
};

const transformJson =
  (reviver: Reviver): MiddlewareHandler =>
  async (c, next) => {
    await next();
    if (!c.res.ok || !c.res.headers.get('Content-Type')?.includes('json')) return;
    const body: unknown = JSON.parse(await c.res.text(), reviver);
    c.res = c.json(body, c.req.method === 'POST' ? 201 : 200);
  };

/**
 * Serialises responses as awkwardly as a real shop may: null for an empty list, for a pack size of
 * 1 and for a field that only other records of the list have, and status 201 for every POST.
 */
export const serializeLikeShop = transformJson(toShopValue);

/**
 * Like `serializeLikeShop`, but with every number as a string: the smart search returns ids as they stand in
 * the URL.
 */
export const serializeLikeSearch = transformJson((name, value) =>
  typeof value === 'number' ? String(value) : toShopValue(name, value),
);
