import type { AppThunk } from '@/store/AppThunk';
import { setSmartSearchVisibility } from '@/store/smartSearchActions';
import { getSmartSearch } from './getSmartSearch';
import type { LookwellSearch } from './lookwellApi';

/** Starts a search, and opens the search sheet for its results. */
export const openSmartSearch =
  (search: LookwellSearch): AppThunk =>
  (dispatch) => {
    void dispatch(getSmartSearch(search));
    dispatch(setSmartSearchVisibility(true));
  };
