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
  PARSING_ERROR,
  type BaseQueryError,
} from './BaseQueryError';
import type { createBaseQuery } from './createBaseQuery';
import { onApiError } from './onApiError';
import type { ApiErrorBody } from './records/ApiErrorBody';

type BaseQuery = ReturnType<typeof createBaseQuery>;
type OnQueryStarted<Reply> = NonNullable<TypedQueryOnQueryStarted<Reply, unknown, BaseQuery>>;
/** What an endpoint's start callback is given, as far as it is needed here. */
export type StartedRequest<Reply> = Pick<
  Parameters<OnQueryStarted<Reply>>[1],
  'dispatch' | 'queryFulfilled' | 'requestId'
> & { startReason?: QueryStartReason };
/** What requests are about whose answers may overtake one another. */
type Subject = 'garage' | 'profile' | 'wishlists';
type Reaction = UnknownAction | ((dispatch: AppDispatch, getState: () => RootState) => void);

export interface Reactions<Reply> {
  /** The endpoint's name. */
  name: string;
  /**
   * What it raises only an outcome lowers again. So the endpoint needs a cache lifetime: without one
   * its request is given up as soon as the screen that asked is closed.
   */
  attempt?: Reaction;
  success?: (reply: Reply) => Reaction;
  error?: (failure: BaseQueryError) => Reaction;
  /**
   * Asks anew for what the request changes: when it has succeeded, and when nobody knows what the
   * customer has now, because the answer was lost or the refusal says that her screen is outdated.
   * After any other failure nothing has changed, and what she has typed stays.
   * `isNewest` says that nobody has asked about the same subject meanwhile: what was asked may have
   * followed another change, of which the answer to this one is silent.
   */
  reload?: (hasSucceeded: boolean, isNewest: boolean) => Reaction | undefined;
  /**
   * Nobody has asked for it: the app looks by itself whether something is new. Only its success shows.
   * A failure leaves everything as it is, but for a refusal that ends the sign-in. What the cache asks
   * by itself is always quiet.
   */
  isQuiet?: boolean;
  /**
   * What the answer tells of. One that is older than what she has is dropped: it would undo what she has
   * done since. The answer to a change always counts.
   */
  subject?: Subject;
  /** Tell the customer of a failure. */
  showAlert?: boolean | ((failure: ApiErrorBody) => boolean);
  /** Only a signed-in customer may make the request. */
  private?: boolean;
  /**
   * Give up the endpoint's older requests, which ask for something else. One that nobody has asked
   * for doesn't.
   */
  replacesOlder?: boolean;
  /** Record a failure among the customer's events, too. */
  sendDebugEvent?: boolean;
}

/** Numbers the requests, and once more the changes when they are answered. */
let newest = 0;
/** The number of the last request about each subject. */
const asked: Partial<Record<Subject, number>> = {};
/** The number of what she has of each subject. */
const held: Partial<Record<Subject, number>> = {};

/** The ids of the requests under way that only a signed-in customer may make. */
const privateRequests = new Set<string>();

/** Whether a request under way must be given up when the customer signs out. */
export const isPrivateRequest = (requestId?: string) =>
  requestId !== undefined && privateRequests.has(requestId);

const isSignedIn = (): AppThunk<boolean> => (_dispatch, getState) =>
  Boolean(getState().user.access_token);

/** The cache asks anew by itself: the app is in front again, or the line is back. */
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

  // A guest's refusal says nothing about a sign-in that came meanwhile.
  const isCustomers = isPrivate && dispatch(isSignedIn());
  const loadAgain = (hasSucceeded: boolean) => {
    const reaction = reload?.(hasSucceeded, !subject || asked[subject] === turn);
    if (reaction) dispatch(reaction);
  };
  const turn = ++newest;
  if (subject) asked[subject] = turn;
  // What was asked while a change was under way may not know of it.
  const isOutdated = () => Boolean(subject && !reload && turn < (held[subject] ?? 0));
  const fail = (failure: BaseQueryError) => {
    const isSilent = isQuiet || isOutdated();
    const told = reload ? explainLostResponse(failure) : failure;
    const { data } = told;
    if (error && !isSilent) dispatch(error(told));
    const isShown = typeof showAlert === 'function' ? showAlert(toErrorBody(told)) : showAlert;
    dispatch(
      onApiError({
        error: data,
        name,
        showAlert: isShown && !isSilent,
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
      if (subject) held[subject] = reload ? ++newest : turn;
      try {
        const reaction = success?.(data);
        if (reaction) dispatch(reaction);
      } catch (mistake) {
        // She only reads that it has failed: the cause is for the app's developers.
        if (mistake instanceof Error) void CrashlyticsService.recordError(mistake, name);
        return fail(PARSING_ERROR);
      }
      loadAgain(true);
    },
    (reason) => {
      privateRequests.delete(requestId);
      if (isAborted(reason.error)) return;
      fail(reason.isUnhandledError ? PARSING_ERROR : reason.error);
    },
  );
}
