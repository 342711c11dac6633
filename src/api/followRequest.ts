import type { UnknownAction } from '@reduxjs/toolkit';
import type { QueryStartReason, TypedQueryOnQueryStarted } from '@reduxjs/toolkit/query';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import type { AppThunk } from '@/store/AppThunk';
import type { RootState } from '@/store/rootReducer';
import type { AppDispatch } from '@/store/store';
import { abortRequests } from './abortRequests';
import {
  toErrorBody,
  isAborted,
  mayHaveChanged,
  explainLostResponse,
  INVALID_RESPONSE,
  type BaseQueryError,
} from './BaseQueryError';
import type { createBaseQuery } from './createBaseQuery';
import { onApiError } from './onApiError';
import type { ApiErrorBody } from './records/ApiErrorBody';

type BaseQuery = ReturnType<typeof createBaseQuery>;
type OnQueryStarted<Reply> = NonNullable<TypedQueryOnQueryStarted<Reply, unknown, BaseQuery>>;
/** The fields of `onQueryStarted`'s second argument that are used here. */
export type StartedRequest<Reply> = Pick<
  Parameters<OnQueryStarted<Reply>>[1],
  'dispatch' | 'queryFulfilled' | 'requestId'
> & { startReason?: QueryStartReason };
/** Data that several requests load or change, so that a late response could overwrite newer data. */
type Subject = 'garage' | 'profile' | 'wishlists';
type Reaction = UnknownAction | ((dispatch: AppDispatch, getState: () => RootState) => void);

export interface Reactions<Reply> {
  /**
   * The name under which a failure is reported. It may differ from the endpoint's name, except with
   * `replacesOlder`, which finds the endpoint's pending requests by it.
   */
  name: string;
  /**
   * Sets the loading state when the request starts. Only `success` or `error` resets it, so the endpoint
   * needs a cache lifetime: with `keepUnusedDataFor: 0`, closing the screen aborts the request, and the
   * loading state never ends.
   */
  attempt?: Reaction;
  success?: (reply: Reply) => Reaction;
  error?: (failure: BaseQueryError) => Reaction;
  /**
   * Refetches what the request changes: on success, and on failures that leave the server's state
   * unknown (no usable response, 404, 409). `isNewest` is false if another request about the same
   * `subject` has started since.
   */
  reload?: (hasSucceeded: boolean, isNewest: boolean) => Reaction | undefined;
  /**
   * A background refresh: no `attempt`, no `error`, no alert. With `private`, a 403 still ends the session.
   * Refetches on focus and reconnect are always quiet.
   */
  isQuiet?: boolean;
  /**
   * The data in the response. If newer data has arrived since the request started, the response is
   * dropped, unless the request is a change (has `reload`).
   */
  subject?: Subject;
  /** Tell the customer of a failure. */
  showAlert?: boolean | ((failure: ApiErrorBody) => boolean);
  /** Only a signed-in customer may make the request. */
  private?: boolean;
  /** Abort the endpoint's pending requests, which have other arguments. Quiet requests never do. */
  replacesOlder?: boolean;
  /** Also record a failure as a CleverTap event. */
  sendDebugEvent?: boolean;
}

/**
 * The last sequence number. Each request gets one at its start, and a change another one at its response:
 * loads that started before that response may have data from before the change.
 */
let lastNumber = 0;
/** The number of the newest request about each subject. */
const newestRequests: Partial<Record<Subject, number>> = {};
/** The number of the response that the state holds for each subject. */
const storedResponses: Partial<Record<Subject, number>> = {};

/** The ids of the pending requests that only a signed-in customer may make. */
const privateRequests = new Set<string>();

/** Whether a pending request must be aborted at sign-out. */
export const isPrivateRequest = (requestId?: string) =>
  requestId !== undefined && privateRequests.has(requestId);

const isSignedIn = (): AppThunk<boolean> => (_dispatch, getState) =>
  Boolean(getState().user.access_token);

/** RTK Query refetched by itself, on focus or reconnect. */
export const isAutoRefetch = ({ startReason }: Pick<StartedRequest<unknown>, 'startReason'>) =>
  startReason === 'focus' || startReason === 'reconnect';

/** Copies the outcome of a request into the states that screens read, and reports its failure. */
export function followRequest<Reply>(
  request: StartedRequest<Reply>,
  { name, attempt, success, error, reload, subject, showAlert, ...reactions }: Reactions<Reply>,
) {
  const { dispatch, queryFulfilled, requestId } = request;
  const { private: isPrivate, replacesOlder, sendDebugEvent } = reactions;
  const isQuiet = reactions.isQuiet || isAutoRefetch(request);
  if (replacesOlder && !isQuiet) dispatch(abortRequests(name));

  // Read this at the start: a 403 for a guest's request must not end a session that started meanwhile.
  const isCustomers = isPrivate && dispatch(isSignedIn());
  const loadAgain = (hasSucceeded: boolean) => {
    const reaction = reload?.(hasSucceeded, !subject || newestRequests[subject] === number);
    if (reaction) dispatch(reaction);
  };
  const number = ++lastNumber;
  if (subject) newestRequests[subject] = number;
  // True if the state holds newer data, which this response would overwrite.
  const isOutdated = () => Boolean(subject && !reload && number < (storedResponses[subject] ?? 0));
  const fail = (failure: BaseQueryError) => {
    const isSilent = isQuiet || isOutdated();
    const explained = reload ? explainLostResponse(failure) : failure;
    if (error && !isSilent) dispatch(error(explained));
    const shouldAlert =
      typeof showAlert === 'function' ? showAlert(toErrorBody(explained)) : showAlert;
    dispatch(
      onApiError({
        error: explained.data,
        name,
        showAlert: shouldAlert && !isSilent,
        private: isCustomers,
        sendDebugEvent,
      }),
    );
    if (mayHaveChanged(failure)) loadAgain(false);
  };

  if (isPrivate) privateRequests.add(requestId);
  if (attempt && !isQuiet) dispatch(attempt);
  queryFulfilled.then(
    ({ data }) => {
      privateRequests.delete(requestId);
      if (isOutdated()) return;
      if (subject) storedResponses[subject] = reload ? ++lastNumber : number;
      try {
        const reaction = success?.(data);
        if (reaction) dispatch(reaction);
      } catch (mistake) {
        // The customer sees a general error. The cause goes to the crash log.
        if (mistake instanceof Error) void CrashlyticsService.recordError(mistake, name);
        return fail(INVALID_RESPONSE);
      }
      loadAgain(true);
    },
    (reason) => {
      privateRequests.delete(requestId);
      if (isAborted(reason.error)) return;
      fail(reason.isUnhandledError ? INVALID_RESPONSE : reason.error);
    },
  );
}
