import type { UnknownAction } from '@reduxjs/toolkit';
import { startAppListening } from '@/store/listeners';

interface Rejected<Query> {
  type: string;
  meta: { condition: boolean; arg: { originalArgs: Query; forceRefetch?: boolean | number } };
}

/**
 * A query that is asked for again while it is under way isn't sent twice, and its start callback
 * doesn't run again. This sends an action then, so that the newest wish is known all the same.
 */
export function onDeduplicatedQuery<Query>(
  endpoint: { matchRejected: (action: unknown) => action is Rejected<Query> },
  toAction: (query: Query) => UnknownAction,
) {
  startAppListening({
    matcher: endpoint.matchRejected,
    effect: ({ meta: { condition, arg } }, { dispatch }) => {
      if (condition && arg.forceRefetch) dispatch(toAction(arg.originalArgs));
    },
  });
}
