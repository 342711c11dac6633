import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import { MP_HOST } from '@/config/constants';
import { isRecord } from '@/platform/isRecord';
import { OFFLINE, INVALID_RESPONSE, type BaseQueryError } from '../BaseQueryError';
import { API_NAME } from '../serviceNames';

interface Question {
  path: string;
  params: Record<string, unknown>;
  headers?: Record<string, string>;
}

type Answer<Reply> =
  { data: Reply; error?: undefined } | { data?: undefined; error: BaseQueryError };

/**
 * Sends a request for a parts list, facets or a category. Fails if `isWhole` rejects the response. An
 * empty record may come as null or as an empty list.
 */
export async function requestCatalogue<Reply extends object>(
  { path, params, headers }: Question,
  context: Pick<BaseQueryApi, 'dispatch' | 'getState' | 'signal'>,
  isWhole: (reply: Partial<Reply>) => boolean = () => true,
): Promise<Answer<Reply>> {
  const request = { url: MP_HOST + path, params };
  const options = { api: API_NAME.MARKETPLACE, headers };
  // Import axios only now: it is large, and the first screen doesn't need it.
  const client = await import('../mpAxiosQuery').catch(() => undefined);
  if (!client) return { error: OFFLINE };
  const answer = await client.mpAxiosQuery<Reply>(request, context, undefined, options);
  if (answer.error) return { error: answer.error };
  const data = isRecord(answer.data) ? answer.data : ({} as Reply);
  return isWhole(data) ? { data } : { error: INVALID_RESPONSE };
}
