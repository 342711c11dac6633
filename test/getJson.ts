import { requestWithToken } from './requestAsCustomer';

export type Query = Record<string, string | number>;

/** Sends a GET request to the customer API as a guest. */
export async function getJson<T>(path: string, query: Query = {}): Promise<T> {
  const entries = Object.entries(query).map(([key, value]) => [key, String(value)]);
  return (await requestWithToken()('GET', `${path}?${new URLSearchParams(entries)}`)).body as T;
}
