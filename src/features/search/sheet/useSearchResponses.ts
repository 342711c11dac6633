import { useEffect, useEffectEvent } from 'react';
import { metricsMainSearch } from '@/analytics/dataLayer';
import { FirebaseService } from '@/analytics/FirebaseService';
import { push } from '@/api/navigationService';
import type { LookwellResult } from '@/api/records/lookwell';
import { requestFacets } from '@/features/catalog/requestFacets';
import type { AppThunk } from '@/store/AppThunk';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { isSearchResultCurrent } from '@/store/isSearchResultCurrent';
import { selectSmartSearchState } from '@/store/selectors';
import { addManualSearchList } from '../manualSearchList';
import { openSearchResult } from '../openSearchResult';
import { isLongEnough, showTermError } from '../searchTerm';
import { searchPartNumber, showSearchError, normalizePartNumber } from './searchPartNumber';

interface Options {
  /** Called before the catalogue opens with the search's final result. */
  onAnswer: (answer: LookwellResult) => void;
  /** Called with the cleaned text if it is too short for a part number. */
  onShortTerm: (term: string) => void;
  close: () => void;
}

const isAwaited =
  ({ result }: LookwellResult): AppThunk<boolean> =>
  (_dispatch, getState) =>
    isSearchResultCurrent(getState(), result);

/**
 * Handles the responses of the smart search. A final result opens the catalogue; an empty response starts
 * a search by part number. Returns whether one of these is in progress.
 */
export function useSearchResponses({ onAnswer, onShortTerm, close }: Options): boolean {
  const dispatch = useAppDispatch();
  const { query, result, term, fetched, visible } = useAppSelector(selectSmartSearchState);

  const words = term ?? query?.term ?? '';
  const searchQuery = normalizePartNumber(words);
  const isNothingUnderstood = result !== null && Object.keys(result).length === 0;
  const opensCatalogue = isNothingUnderstood ? isLongEnough(searchQuery) : Boolean(result?.answer);

  const openAnswer = (answer: LookwellResult) => {
    const names = (answer.result.filters ?? []).map(({ name }) => name);
    dispatch(addManualSearchList(names.join(' '), answer));
    onAnswer(answer);
    close();
    dispatch(openSearchResult(answer));
  };

  const openPartNumber = async (reply: LookwellResult) => {
    const error = await dispatch(searchPartNumber(searchQuery));
    if (!dispatch(isAwaited(reply))) return;
    close();
    if (error) {
      dispatch(showSearchError(error));
      return;
    }
    dispatch(requestFacets({ searchParams: { searchQuery }, refresh: true }));
    void FirebaseService.logEvent('search_by_pn', { term: searchQuery });
    void metricsMainSearch('Part Number');
    push('Catalog');
  };

  const follow = useEffectEvent(() => {
    if (!query || !result || !fetched || !visible) return;
    if (opensCatalogue) {
      if (isNothingUnderstood) void openPartNumber({ query, result });
      else openAnswer({ query, result });
    } else if (isNothingUnderstood && words) {
      onShortTerm(searchQuery);
      dispatch(showTermError());
    }
  });
  // Each response is a new object, so that it is handled exactly once.
  useEffect(() => follow(), [result]);
  return fetched && opensCatalogue;
}
