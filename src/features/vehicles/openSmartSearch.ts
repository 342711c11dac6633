import type { AppThunk } from '@/store/AppThunk';
import { setSmartSearchVisibility } from '@/store/smartSearchActions';
import { getSmartSearch } from './getSmartSearch';
import type { LookwellSearch } from './lookwellApi';

/** Opens the search sheet, which shows what is found. */
export const openSmartSearch =
  (search: LookwellSearch): AppThunk =>
  (dispatch) => {
    void dispatch(getSmartSearch(search));
    dispatch(setSmartSearchVisibility(true));
  };
