import { useState } from 'react';
import type { PageType, SearchParameters } from '@/api/records/catalogue';
import type { AppThunk } from '@/store/AppThunk';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectSearchParameters } from '@/store/selectors';
import { setSearchParameters } from '../setSearchParameters';

const readQuery: AppThunk<SearchParameters> = (_dispatch, getState) =>
  getState().parts.searchParameters;

/** See `setSearchParameters`. */
interface Options {
  merge?: boolean;
  pageType?: PageType;
  fetchList?: boolean;
}

/**
 * The store holds one query for all catalogue screens. This hook remembers the screen's own, so that the
 * screen can store it again when it regains focus and `isStored` is false. Do that in the next tick: a
 * caller that stores a query for a new screen opens that screen right after.
 */
export function useScreenQuery() {
  const dispatch = useAppDispatch();
  const stored = useAppSelector(selectSearchParameters);
  // Each stored query is a new object, so it is enough to compare references.
  const [query, setQuery] = useState(stored);

  /** Calls `setSearchParameters`, and remembers the resulting query as this screen's own. */
  const storeQuery = (
    searchParameters: SearchParameters,
    { merge, pageType, fetchList }: Options,
  ) => {
    dispatch(setSearchParameters(searchParameters, merge, pageType, fetchList));
    setQuery(dispatch(readQuery));
  };
  return { query, isStored: query === stored, storeQuery };
}
