import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import type { AppThunk } from '@/store/AppThunk';
import { isAborted } from './BaseQueryError';
import { FORCE_REFETCH } from './forceRefetch';

type Thunk<Result> = ThunkAction<Result, unknown, unknown, UnknownAction>;

interface Query<Question, Answer> {
  getRunningQuery: (question: Question) => Thunk<PromiseLike<Answer> | undefined>;
  initiate: (question: Question, options: typeof FORCE_REFETCH) => Thunk<PromiseLike<Answer>>;
}

/**
 * Refetches a query after a change. A running request may predate the change, and RTK Query would join
 * it: wait for it first. If a sign-out aborted it, don't refetch.
 */
export const refetchQuery =
  <Question, Answer extends { error?: unknown }>(
    query: Query<Question, Answer>,
    question: Question,
  ): AppThunk<Promise<Answer>> =>
  async (dispatch) => {
    const running = await dispatch(query.getRunningQuery(question));
    if (running && isAborted(running.error)) return running;
    const answer = await dispatch(query.initiate(question, FORCE_REFETCH));
    // After an error, RTK Query still returns the previous `data`.
    return answer.error ? { ...answer, data: undefined } : answer;
  };
