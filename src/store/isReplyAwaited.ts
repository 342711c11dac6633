import type { RootState } from './rootReducer';
import type { SmartSearchState } from './smartSearchReducer';

/**
 * Whether the search sheet still waits for what a reply leads to. The customer may have closed it, or
 * searched for something else.
 */
export const isReplyAwaited = (
  { smartSearch }: Pick<RootState, 'smartSearch'>,
  result: SmartSearchState['result'],
): boolean => smartSearch.visible && !smartSearch.fetching && smartSearch.result === result;
