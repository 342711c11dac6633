/*
 * Supplies the pieces of a hand-made request: options with headers and a JSON body, a reader for
 * the response, a race against a timer and a time-out suited to the connection. The caller
 * combines them, passing the options to `fetch` and the response to `checkStatus`. Client data and
 * the token come from the state that is passed in, and nothing is kept between calls.
 */
import { Messages } from '@/config/Messages';
import type { ConnectionInfo } from '@/platform/network';
import type { RootState } from '@/store/rootReducer';
import { authorizationHeader } from './authorizationHeader';
import { isErrorBody } from './BaseQueryError';
import { clientHeaders } from './clientHeaders';
import { DEFAULT_TIMEOUT } from './RequestOptions';

interface TimeoutOptions {
  timeout?: number;
  onTimeout?: () => void;
}

const OTHER_TIMEOUT = 25_000;
const OTHER_CELLULAR_TIMEOUT = 30_000;
const CELLULAR_TIMEOUTS: Record<string, number> = { '4g': 32_000, '3g': 37_000, '2g': 49_000 };

/** Helpers for requests that are sent with `fetch` itself, not through RTK Query. */
export const legacyFetchClient = {
  composeHeaders(url: string, state: RootState): Record<string, string> {
    // Takes the first match and only one digit: `/v2/` gives `v2`, whereas `/v10/` gives nothing
    // and the header is left out.
    const version = /\/(v\d)\//.exec(url)?.[1];
    return {
      Accept: 'application/json',
      'Content-Type': 'application/json',
      ...clientHeaders(state.core),
      ...(version && { 'Accept-Version': version }),
      ...(url.includes('/customer/api/') && { 'X-Api': 'CustomerAPI' }),
      ...authorizationHeader(state.user, url),
    };
  },

  get: (url: string, state: RootState) => ({
    method: 'GET',
    headers: legacyFetchClient.composeHeaders(url, state),
  }),

  post: (url: string, state: RootState, body: unknown) => ({
    method: 'POST',
    headers: legacyFetchClient.composeHeaders(url, state),
    body: JSON.stringify(body),
  }),

  put: (url: string, state: RootState, body: unknown) => ({
    method: 'PUT',
    headers: legacyFetchClient.composeHeaders(url, state),
    body: JSON.stringify(body),
  }),

  /**
   * Returns the body. An error response rejects with its body, or with `{ status }` if that has no status.
   */
  async checkStatus<Reply>(response: Response): Promise<Reply> {
    // Parsed before the status is checked, so a body that isn't JSON rejects with the parser's
    // error, whatever the status.
    const body: unknown = await response.json();
    if (response.ok) return body as Reply;
    throw isErrorBody(body) && body.status ? body : { status: response.status };
  },

  /** Rejects if the time-out comes first. That doesn't abort the request: the caller has to. */
  async timeoutPromise<Result>(
    promise: Promise<Result>,
    limit: number | TimeoutOptions = {},
  ): Promise<Result> {
    // `||` makes 0 in a record mean the default, but a plain number is taken literally, so 0 there
    // sets a timer of 0 ms.
    const { timeout, onTimeout }: TimeoutOptions =
      typeof limit === 'number'
        ? { timeout: limit }
        : { ...limit, timeout: limit.timeout || DEFAULT_TIMEOUT };
    let timer: ReturnType<typeof setTimeout> | undefined;
    const timedOut = new Promise<never>((_resolve, reject) => {
      timer = setTimeout(() => {
        onTimeout?.();
        reject(new Error(Messages.timeOut));
      }, timeout);
    });
    try {
      return await Promise.race([promise, timedOut]);
    } finally {
      // Runs whichever side wins; otherwise a late timer would call `onTimeout` for a request that
      // has already ended.
      clearTimeout(timer);
    }
  },

  getTimeout(connectionInfo?: ConnectionInfo | null): number {
    if (connectionInfo?.type !== 'cellular') return OTHER_TIMEOUT;
    // A generation that is unknown or has no entry, such as 5g, ends at 30,000 ms.
    const generation = connectionInfo.details?.cellularGeneration ?? '';
    return CELLULAR_TIMEOUTS[generation] ?? OTHER_CELLULAR_TIMEOUT;
  },
};
