import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import { MP_HOST } from '@/config/constants';
import { isRecord } from '@/platform/isRecord';
import { OFFLINE, INVALID_RESPONSE, type BaseQueryError } from '../BaseQueryError';
import { API_NAME } from '../serviceNames';

interface CatalogueRequest {
  path: string;
  params: Record<string, unknown>;
  headers?: Record<string, string>;
}

type Result<Reply> =
  { data: Reply; error?: undefined } | { data?: undefined; error: BaseQueryError };

/**
 * Sends a request for a parts list, facets or a category. Fails if `isComplete` rejects the response. An
 * empty record may come as null or as an empty list.
 */
export async function requestCatalogue<Reply extends object>(
  { path, params, headers }: CatalogueRequest,
  context: Pick<BaseQueryApi, 'dispatch' | 'getState' | 'signal'>,
  isComplete: (reply: Partial<Reply>) => boolean = () => true,
): Promise<Result<Reply>> {
  const request = { url: MP_HOST + path, params };
  const options = { api: API_NAME.MARKETPLACE, headers };
  // Import axios only now: it is large, and the first screen doesn't need it.
  const client = await import('../mpAxiosQuery').catch(() => undefined);
  if (!client) return { error: OFFLINE };
  const result = await client.mpAxiosQuery<Reply>(request, context, undefined, options);
  if (result.error) return { error: result.error };
  const data = isRecord(result.data) ? result.data : ({} as Reply);
  return isComplete(data) ? { data } : { error: INVALID_RESPONSE };
}
