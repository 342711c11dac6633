import { asBearer } from './asCustomer';

export type Query = Record<string, string | number>;

/** A guest's question to the customer API. */
export async function getJson<T>(path: string, query: Query = {}): Promise<T> {
  const entries = Object.entries(query).map(([key, value]) => [key, String(value)]);
  return (await asBearer()('GET', `${path}?${new URLSearchParams(entries)}`)).body as T;
}
