import type { SerializedError } from '@reduxjs/toolkit';
import { Messages } from '@/config/Messages';
import { isRecord } from '@/platform/isRecord';
import type { ApiErrorBody } from './records/ApiErrorBody';

/** How a request fails. The status to act on stands in `data`: the backend repeats it there. */
export interface BaseQueryError {
  status?: number | 'FETCH_ERROR' | 'PARSING_ERROR';
  /** The HTTP status of a response that couldn't be parsed. */
  originalStatus?: number;
  data: ApiErrorBody;
}

/**
 * The error that a request settles with. A `SerializedError` comes from an exception or an abort, and
 * has no `data`.
 */
export type RequestError = BaseQueryError | SerializedError;

/** Creates the error for a request that the app couldn't send. */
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

/** The error of an aborted request. `isAborted` checks the outer `name`, which `TIMED_OUT` lacks. */
export const ABORTED: BaseQueryError & { name: string } = { name: 'AbortError', data: {} };

/** Every field of an error body may be missing, so any record counts as one. */
export const isErrorBody = (body: unknown): body is ApiErrorBody => isRecord(body);

/** Error handlers need a body, so an error without a readable one gets a general text. */
export function bodyOf(data: unknown, name: string): ApiErrorBody {
  return isErrorBody(data) ? data : { name, detail: Messages.requestError };
}

/** The error of a response that lacks required data. */
export const INVALID_RESPONSE: BaseQueryError = { data: bodyOf(undefined, 'ParsingError') };

/** A gateway responds with these when it gives up waiting for the backend. */
const GATEWAY_STATUSES = [408, 502, 504];

/** Prefer the status in the body: our own time-outs have no other. Some bodies lack it. */
const statusOf = (error: RequestError): number =>
  'data' in error ? Number(error.data.status) || Number(error.status) : NaN;

/**
 * Whether the request may have been processed although no usable response came. Never true for requests
 * that weren't sent: their status is 503.
 */
export function isResponseLost(error: RequestError): boolean {
  if (!('data' in error)) return false;
  const status = statusOf(error);
  return !(status >= 400) || GATEWAY_STATUSES.includes(status);
}

const OWN_FAILURES = [OFFLINE, NO_TOKEN, TOKEN_FAILED].map(({ data }) => data.name);

/** Whether the backend failed with a 5xx: it may have made a part of the change. */
export const isServerError = (failure: BaseQueryError): boolean =>
  statusOf(failure) >= 500 && !OWN_FAILURES.includes(failure.data.name);

/** Replaces the text of a lost response: the change may have been made. Other errors stay as they are. */
export const explainLostResponse = (failure: BaseQueryError): BaseQueryError =>
  isResponseLost(failure)
    ? { ...failure, data: { ...failure.data, detail: Messages.responseLost } }
    : failure;

/** 404 and 409: the screen showed stale data. */
const isOutdated = (error: RequestError): boolean => [404, 409].includes(statusOf(error));

/**
 * Client errors that a retry may get past: after a new sign-in (401, 403), a time-out (408) or rate
 * limiting (429).
 */
const PASSING_STATUSES = [401, 403, 408, 429];

/** Whether the backend will never carry out the same request, and has not done so before. */
export function isPermanentError(error: RequestError): boolean {
  const status = statusOf(error);
  return status >= 400 && status < 500 && !PASSING_STATUSES.includes(status);
}

/** Whether to refetch after a failed change: it may have been made, or the screen showed stale data. */
export const mayHaveChanged = (error: RequestError): boolean =>
  isResponseLost(error) || isOutdated(error);

/** Whether a request was aborted: don't show or report that as an error. */
export const isAborted = (error: unknown): boolean =>
  typeof error === 'object' && error !== null && 'name' in error && error.name === 'AbortError';

const isBaseQueryError = (error: unknown): error is BaseQueryError =>
  isRecord(error) && isErrorBody(error.data);

/** The body to show and report for any error of a request, with its status if it has one. */
export const toErrorBody = (error: unknown): ApiErrorBody =>
  isBaseQueryError(error)
    ? { ...error.data, status: statusOf(error) || undefined }
    : bodyOf(undefined, 'RequestError');
