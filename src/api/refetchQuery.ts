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
 * Asks a query after something has changed. The same question may be under way already: its answer
 * may be older than the change, and until it is there no second one is sent; nor afterwards, if the
 * first was given up because the customer has signed out.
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
    // A request that fails still hands on the answer before it.
    return answer.error ? { ...answer, data: undefined } : answer;
  };
