import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import { MP_HOST } from '@/app/constants';
import { isRecord } from '@/platform/isRecord';
import { OFFLINE, UNREADABLE, type RequestFailure } from '../RequestFailure';
import { API_NAME } from '../serviceNames';

interface Question {
  path: string;
  params: Record<string, unknown>;
  headers?: Record<string, string>;
}

type Answer<Reply> =
  { data: Reply; error?: undefined } | { data?: undefined; error: RequestFailure };

/**
 * Sends a request for a list, facets or a category. Only an answer with status 200 has data, and it
 * must hold what the caller goes on with.
 */
export async function askCatalogue<Reply extends object>(
  { path, params, headers }: Question,
  context: Pick<BaseQueryApi, 'dispatch' | 'getState' | 'signal'>,
  isWhole: (reply: Partial<Reply>) => boolean = () => true,
): Promise<Answer<Reply>> {
  const request = { url: MP_HOST + path, params };
  const options = { api: API_NAME.MARKETPLACE, headers };
  // Its client is large, and the first screen asks for no list.
  const client = await import('../mpAxiosQuery').catch(() => undefined);
  if (!client) return { error: OFFLINE };
  const reply = await client.mpAxiosQuery<Reply>(request, context, undefined, options);
  const { data, error, meta } = reply;
  if (error) return { error };
  const status = meta?.response.status;
  if (status === 200 && isRecord(data) && isWhole(data)) return { data };
  return { error: { status, ...UNREADABLE } };
}
