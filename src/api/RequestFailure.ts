import { Messages } from '@/app/Messages';
import { isRecord } from '@/platform/isRecord';
import type { ApiFailure } from './records/ApiFailure';

/** How a request fails. The status to act on stands in `data`: the backend repeats it there. */
export interface RequestFailure {
  status?: number | 'FETCH_ERROR' | 'PARSING_ERROR';
  /** The status of an answer that couldn't be read. */
  originalStatus?: number;
  data: ApiFailure;
}

/** A failure of the app's own, before anything was sent. */
function notSent(name: string, detail: string): RequestFailure {
  return { status: 503, data: { name, detail, status: 503 } };
}

export const OFFLINE = notSent(
  'OfflineError',
  "You're offline. Check internet connection and try again.",
);
export const NO_TOKEN = notSent('IdTokenResultError', 'No refresh token');
export const TOKEN_FAILED = notSent('IdTokenError', 'Token refresh error');

export const TIMED_OUT: RequestFailure = {
  data: { name: 'AbortError', detail: 'Request timed out. Try again later', status: 408 },
};

/** Every field of a refusal may be missing, so any record can be one. */
export const isApiFailure = (body: unknown): body is ApiFailure => isRecord(body);

/** Handlers report what the body says, so a failure without a readable one gets a body here. */
export function bodyOf(data: unknown, name: string): ApiFailure {
  return isApiFailure(data) ? data : { name, detail: Messages.requestError };
}

/** An answer that lacks what it should hold. */
export const UNREADABLE: RequestFailure = { data: bodyOf(undefined, 'ParsingError') };

/** Whether a request ended because nobody wants its answer any more: there is nothing to tell then. */
export const isGivenUp = (error: unknown): boolean =>
  typeof error === 'object' && error !== null && 'name' in error && error.name === 'AbortError';

/** What to say of a failed request, also of one that was given up before it had an answer. */
export const failureOf = (error: unknown): ApiFailure =>
  bodyOf(isApiFailure(error) && 'data' in error ? error.data : undefined, 'RequestError');
