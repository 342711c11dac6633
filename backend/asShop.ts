import type { MiddlewareHandler } from 'hono';
import { isRecord } from '../src/platform/isRecord';

type Revive = (name: string, value: unknown) => unknown;

/** A record names all the fields that its neighbours have. */
function alignFields(records: object[]): object[] {
  const missing = Object.fromEntries(
    records.flatMap((record) => Object.keys(record)).map((field) => [field, null]),
  );
  return records.map((record) => ({ ...missing, ...record }));
}

const asSerialised: Revive = (name, value) => {
  if (name === 'packQty' && value === 1) return null;
  if (!Array.isArray(value)) return value;
  if (value.length === 0) return null;
  return value.every(isRecord) ? alignFields(value) : value;
};

const answerWith =
  (revive: Revive): MiddlewareHandler =>
  async (c, next) => {
    await next();
    if (!c.res.ok || !c.res.headers.get('Content-Type')?.includes('json')) return;
    const answer: unknown = JSON.parse(await c.res.text(), revive);
    c.res = c.json(answer, c.req.method === 'POST' ? 201 : 200);
  };

/**
 * Of all that a shop may answer this one says what an app gets wrong most easily: what is missing is
 * null, a list without entries and the pack size of single pieces, too, and what makes something
 * answers with 201.
 */
export const asShop = answerWith(asSerialised);

/** The smart search hands ids back as texts, as they stood in the address that asked for them. */
export const asSearch = answerWith((name, value) =>
  typeof value === 'number' ? String(value) : asSerialised(name, value),
);
