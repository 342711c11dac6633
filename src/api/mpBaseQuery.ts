import {
  fetchBaseQuery,
  type BaseQueryApi,
  type FetchArgs,
  type FetchBaseQueryError,
  type FetchBaseQueryMeta,
  type QueryReturnValue,
} from '@reduxjs/toolkit/query';
import { bodyOf, ABORTED, OFFLINE, TIMED_OUT, type BaseQueryError } from './BaseQueryError';
import { checkInternet } from './checkInternet';
import { createTokenRenewal } from './createTokenRenewal';
import { getHost } from './getHost';
import { prepareHeaders } from './prepareHeaders';
import { DEFAULT_TIMEOUT, type RequestOptions } from './RequestOptions';

type Result = QueryReturnValue<unknown, BaseQueryError, FetchBaseQueryMeta>;

const renewToken = createTokenRenewal();

function describe(error: FetchBaseQueryError): BaseQueryError {
  const { status, data } = error;
  if (typeof status === 'number') return { status, data: bodyOf(data, 'HttpError') };
  if (status === 'PARSING_ERROR') {
    return { status, originalStatus: error.originalStatus, data: bodyOf(data, 'ParsingError') };
  }
  return { status: 'FETCH_ERROR', data: bodyOf(data, 'FetchError') };
}

async function send(
  request: FetchArgs,
  context: BaseQueryApi,
  extraOptions: object,
  options: RequestOptions,
): Promise<Result> {
  const query = fetchBaseQuery({
    baseUrl: getHost(options),
    credentials: 'omit',
    prepareHeaders: prepareHeaders(options.version, options.bodyFormData, options.headers),
  });
  try {
    const { error, data, meta } = await query(request, context, extraOptions);
    return error ? { error: describe(error), meta } : { data, meta };
  } catch (error) {
    return { error: describe({ status: 'FETCH_ERROR', error: String(error) }) };
  }
}

/**
 * Sends a request, without the checks of `mpBaseQuery`. It has its own time-out: on a phone, a time-out of
 * `fetchBaseQuery` looks like a lost connection.
 *
 * Aborting a query also aborts its fetch: on a dead connection, each fetch would block one of the few
 * sockets for a minute. The fetch of a request that changes something goes on.
 */
export async function timeoutBaseQuery(
  request: string | FetchArgs,
  context: BaseQueryApi,
  extraOptions: object | undefined,
  options: RequestOptions,
): Promise<Result> {
  const controller = new AbortController();
  const { signal } = controller;
  const args: FetchArgs = typeof request === 'string' ? { url: request } : request;
  const onlyReads = options.onlyReads || !args.method || args.method === 'GET';
  if (onlyReads && context.signal.aborted) return { error: ABORTED };

  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeOutOrAbort = new Promise<Result>((resolve) => {
    const failWith = (error: BaseQueryError) => () => {
      resolve({ error });
      controller.abort();
    };
    timer = setTimeout(failWith(TIMED_OUT), options.timeout || DEFAULT_TIMEOUT);
    if (onlyReads) context.signal.addEventListener('abort', failWith(ABORTED));
  });
  const result = await Promise.race([
    send({ ...args, signal }, context, extraOptions ?? {}, options),
    timeOutOrAbort,
  ]);
  clearTimeout(timer);
  return result;
}

/**
 * The base query of all APIs, which a `queryFn` may also call itself. It never throws: every failure is
 * returned as `error`.
 */
export async function mpBaseQuery(
  request: string | FetchArgs,
  context: BaseQueryApi,
  extraOptions: object | undefined,
  options: RequestOptions,
): Promise<Result> {
  if (!(await checkInternet())) return { error: OFFLINE };
  const error = await renewToken(context);
  return error ? { error } : timeoutBaseQuery(request, context, extraOptions, options);
}
