import type { UnknownAction } from '@reduxjs/toolkit';
import { startAppListening } from '@/store/listeners';

interface Rejected<Query> {
  type: string;
  meta: { condition: boolean; arg: { originalArgs: Query; forceRefetch?: boolean | number } };
}

/**
 * While a query is pending, RTK Query doesn't send it again, nor call `onQueryStarted`. This dispatches
 * an action in that case, so that the state still learns of the latest request.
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
