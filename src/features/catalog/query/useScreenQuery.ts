import { useState } from 'react';
import type { SearchParameters } from '@/api/records/catalogue';
import type { AppThunk } from '@/store/AppThunk';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectSearchParameters } from '@/store/selectors';
import { setSearchParameters } from '../setSearchParameters';

const readQuery: AppThunk<SearchParameters> = (_dispatch, getState) =>
  getState().parts.searchParameters;

/**
 * The catalogue has one query, but each of its screens in the history has one of its own: the one that
 * it finds at first. A screen in front is to store its own again when another one's is there
 * (`isStored`), but not before the next tick: whoever stores a query for a new screen has opened that
 * screen by then.
 */
export function useScreenQuery() {
  const dispatch = useAppDispatch();
  const stored = useAppSelector(selectSearchParameters);
  // Each stored query is a new record, so that it is enough to know the record again.
  const [query, setQuery] = useState(stored);

  /** Stores a query as this screen's, in the way of `setSearchParameters`. */
  const storeQuery = (...parameters: Parameters<typeof setSearchParameters>) => {
    dispatch(setSearchParameters(...parameters));
    setQuery(dispatch(readQuery));
  };
  return { query, isStored: query === stored, storeQuery };
}
