import type { BaseQueryApi, QueryReturnValue } from '@reduxjs/toolkit/query';
import { create, isAxiosError, type AxiosResponse } from 'axios';
import type { RootState } from '@/store/rootReducer';
import { ABORTED, isErrorBody, OFFLINE, type BaseQueryError } from './BaseQueryError';
import { checkInternet } from './checkInternet';
import { createTokenRenewal } from './createTokenRenewal';
import { getHost } from './getHost';
import { reportAxiosHttp431 } from './reportAxiosHttp431';
import { requestHeaders } from './requestHeaders';
import { DEFAULT_TIMEOUT, type RequestOptions } from './RequestOptions';
import { serializeParams } from './serializeParams';

export interface AxiosRequest {
  url: string;
  method?: string;
  params?: Record<string, unknown>;
  data?: unknown;
  /** The endpoint's name. Those in `PUBLIC_API` are called without the customer's token. */
  endpoint?: string;
}

const client = create({
  withCredentials: false,
  responseType: 'json',
  // Reject a response that isn't JSON, instead of returning its text as the data.
  transitional: { silentJSONParsing: false },
  paramsSerializer: { serialize: serializeParams },
});

const renewToken = createTokenRenewal();

function describe(error: unknown): BaseQueryError {
  const { response, name, message } = isAxiosError<unknown>(error)
    ? error
    : { response: undefined, name: 'Error', message: String(error) };
  // A response that can't be parsed may have status 200.
  const status = response && response.status >= 300 ? response.status : 500;
  return { status, data: isErrorBody(response?.data) ? response.data : { name, message } };
}

/**
 * The base query for the catalogue's lists, searches and facets. Like `mpBaseQuery` it never throws,
 * but it sends the request even if the token can't be renewed.
 */
export async function mpAxiosQuery<Reply>(
  request: string | AxiosRequest,
  context: Pick<BaseQueryApi, 'dispatch' | 'getState' | 'signal'>,
  _extraOptions: object | undefined,
  options: RequestOptions,
): Promise<QueryReturnValue<Reply, BaseQueryError, { response: AxiosResponse<Reply> }>> {
  const args: AxiosRequest = typeof request === 'string' ? { url: request } : request;
  const { method = 'GET', params, data, endpoint = '' } = args;
  const { signal } = context;
  const url = args.url.startsWith('http') ? args.url : getHost(options) + args.url;
  if (!(await checkInternet())) return { error: OFFLINE };
  await renewToken(context);
  try {
    const response = await client.request<Reply>({
      url,
      method,
      params,
      data,
      signal,
      timeout: options.timeout || DEFAULT_TIMEOUT,
      headers: requestHeaders(context.getState() as RootState, { url, endpoint }, options),
    });
    return { data: response.data, meta: { response } };
  } catch (error) {
    if (signal.aborted) return { error: ABORTED };
    reportAxiosHttp431('axios-marketplace', error);
    return { error: describe(error) };
  }
}
