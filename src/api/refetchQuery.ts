import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import type { AppThunk } from '@/store/AppThunk';
import { isAborted } from './BaseQueryError';
import { FORCE_REFETCH } from './forceRefetch';

type Thunk<Result> = ThunkAction<Result, unknown, unknown, UnknownAction>;

interface Query<Args, Result> {
  getRunningQuery: (args: Args) => Thunk<PromiseLike<Result> | undefined>;
  initiate: (args: Args, options: typeof FORCE_REFETCH) => Thunk<PromiseLike<Result>>;
}

/**
 * Refetches a query after a change. A running request may predate the change, and RTK Query would join
 * it: wait for it first. If a sign-out aborted it, don't refetch.
 */
export const refetchQuery =
  <Args, Result extends { error?: unknown }>(
    query: Query<Args, Result>,
    args: Args,
  ): AppThunk<Promise<Result>> =>
  async (dispatch) => {
    const running = await dispatch(query.getRunningQuery(args));
    if (running && isAborted(running.error)) return running;
    const result = await dispatch(query.initiate(args, FORCE_REFETCH));
    // After an error, RTK Query still returns the previous `data`.
    return result.error ? { ...result, data: undefined } : result;
  };
