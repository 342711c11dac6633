import type { RootState } from './rootReducer';
import type { SmartSearchState } from './smartSearchReducer';

/**
 * Whether the search sheet is still open with this result. The customer may have closed the sheet or
 * started another search since.
 */
export const isSearchResultCurrent = (
  { smartSearch }: Pick<RootState, 'smartSearch'>,
  result: SmartSearchState['result'],
): boolean => smartSearch.visible && !smartSearch.fetching && smartSearch.result === result;
