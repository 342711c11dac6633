import type { LookwellResult, RecentSearch } from '@/api/records/lookwell';
import type { AppThunk } from '@/store/AppThunk';
import { setManualSearchList } from '@/store/smartSearchActions';

const MOST_KEPT = 6;
const MOST_SHOWN = 5;

const isSameText = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

/** Adds a search to the recent ones, with its result if it had one. A search in the list keeps its place. */
export const addManualSearchList =
  (text: string, manualSmartSearch?: LookwellResult): AppThunk =>
  (dispatch, getState) => {
    const term = text.trim().replace(/\s+/g, ' ');
    const { manualSearchList } = getState().user;
    if (!term || manualSearchList.some((known) => isSameText(known.term, term))) return;
    const entry = { term, ...(manualSmartSearch && { manualSmartSearch }) };
    dispatch(setManualSearchList([entry, ...manualSearchList].slice(0, MOST_KEPT)));
  };

/** A search that is run again becomes the newest. */
export const moveToFront =
  (entry: RecentSearch): AppThunk =>
  (dispatch, getState) => {
    const others = getState().user.manualSearchList.filter(({ term }) => term !== entry.term);
    dispatch(setManualSearchList([entry, ...others]));
  };

/** The recent searches to show below a field with this text. */
export const getShownSearches = (list: RecentSearch[], text: string): RecentSearch[] =>
  list.filter(({ term }) => !isSameText(term, text)).slice(0, MOST_SHOWN);
