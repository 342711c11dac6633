import type { SerializedError } from '@reduxjs/toolkit';
import { Messages } from '@/config/Messages';
import { isRecord } from '@/platform/isRecord';
import type { ApiErrorBody } from './records/ApiErrorBody';

/** How a request fails. The status to act on stands in `data`: the backend repeats it there. */
export interface BaseQueryError {
  status?: number | 'FETCH_ERROR' | 'PARSING_ERROR';
  /** The status of an answer that couldn't be read. */
  originalStatus?: number;
  data: ApiErrorBody;
}

/** The error that a request settles with. A fault of the app itself has no `data`. */
export type RequestError = BaseQueryError | SerializedError;

/** A failure of the app's own, before anything was sent. */
function notSent(name: string, detail: string): BaseQueryError {
  return { status: 503, data: { name, detail, status: 503 } };
}

export const OFFLINE = notSent(
  'OfflineError',
  "You're offline. Check internet connection and try again.",
);
export const NO_TOKEN = notSent('IdTokenResultError', 'No refresh token');
export const TOKEN_FAILED = notSent('IdTokenError', 'Token refresh error');

export const TIMED_OUT: BaseQueryError = {
  data: { name: 'AbortError', detail: 'Request timed out. Try again later', status: 408 },
};

/** Of a request that was ended because nobody wants its answer any more. `isAborted` knows it. */
export const ABORTED: BaseQueryError & { name: string } = { name: 'AbortError', data: {} };

/** Every field of a refusal may be missing, so any record can be one. */
export const isErrorBody = (body: unknown): body is ApiErrorBody => isRecord(body);

/** Handlers report what the body says, so a failure without a readable one gets a body here. */
export function bodyOf(data: unknown, name: string): ApiErrorBody {
  return isErrorBody(data) ? data : { name, detail: Messages.requestError };
}

/** An answer that lacks what it should hold. */
export const PARSING_ERROR: BaseQueryError = { data: bodyOf(undefined, 'ParsingError') };

/** Answers of something on the way, which gave up waiting for the backend. */
const GATEWAY_STATUSES = [408, 502, 504];

/** A body may lack the status, and a time-out of the app's own has it there alone. */
const statusOf = (error: RequestError): number =>
  'data' in error ? Number(error.data.status) || Number(error.status) : NaN;

/**
 * Whether the backend may have carried a request out all the same: no answer has come, or none that
 * can be read. What the app couldn't send has a status of its own.
 */
export function isResponseLost(error: RequestError): boolean {
  if (!('data' in error)) return false;
  const status = statusOf(error);
  return !(status >= 400) || GATEWAY_STATUSES.includes(status);
}

const OWN_FAILURES = [OFFLINE, NO_TOKEN, TOKEN_FAILED].map(({ data }) => data.name);

/** Whether the backend has failed at its work, and may have done a part of it. */
export const isServerError = (failure: BaseQueryError): boolean =>
  statusOf(failure) >= 500 && !OWN_FAILURES.includes(failure.data.name);

/** Says of a lost answer that nobody knows what has become of the change. Others stay as they are. */
export const explainLostResponse = (failure: BaseQueryError): BaseQueryError =>
  isResponseLost(failure)
    ? { ...failure, data: { ...failure.data, detail: Messages.answerLost } }
    : failure;

/** Whether a refusal says that the customer has been shown something that is over. */
const isOutdated = (error: RequestError): boolean => [404, 409].includes(statusOf(error));

/** Refusals that the same request may not meet later: after a new sign-in, or when less is going on. */
const PASSING_STATUSES = [401, 403, 408, 429];

/** Whether the backend will never carry out the same request, and has not done so before. */
export function isPermanentError(error: RequestError): boolean {
  const status = statusOf(error);
  return status >= 400 && status < 500 && !PASSING_STATUSES.includes(status);
}

/** Whether a change that has failed may have been made all the same, or was about something that is over. */
export const mayHaveChanged = (error: RequestError): boolean =>
  isResponseLost(error) || isOutdated(error);

/** Whether a request ended because nobody wants its answer any more: there is nothing to tell then. */
export const isAborted = (error: unknown): boolean =>
  typeof error === 'object' && error !== null && 'name' in error && error.name === 'AbortError';

const isBaseQueryError = (error: unknown): error is BaseQueryError =>
  isRecord(error) && isErrorBody(error.data);

/**
 * What to say of a failed request, also of one that was given up before it had an answer. The status
 * is there, wherever the backend has given it.
 */
export const toErrorBody = (error: unknown): ApiErrorBody =>
  isBaseQueryError(error)
    ? { ...error.data, status: statusOf(error) || undefined }
    : bodyOf(undefined, 'RequestError');
