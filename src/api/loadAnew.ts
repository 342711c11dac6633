import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import type { AppThunk } from '@/store/AppThunk';
import { FRESH_REQUEST } from './freshRequest';

type Thunk<Result> = ThunkAction<Result, unknown, unknown, UnknownAction>;

interface Query<Question, Answer> {
  getRunningQuery: (question: Question) => Thunk<PromiseLike<unknown> | undefined>;
  initiate: (question: Question, options: typeof FRESH_REQUEST) => Thunk<PromiseLike<Answer>>;
}

/**
 * Asks a query after something has changed. The same question may be under way already: its answer
 * may be older than the change, and until it is there no second one is sent.
 */
export const loadAnew =
  <Question, Answer>(
    query: Query<Question, Answer>,
    question: Question,
  ): AppThunk<Promise<Answer>> =>
  async (dispatch) => {
    await dispatch(query.getRunningQuery(question));
    return dispatch(query.initiate(question, FRESH_REQUEST));
  };
