import { setSmartSearchVisibility } from '@/store/smartSearchActions';
import type { AppDispatch } from '@/store/store';
import { getSmartSearch } from './getSmartSearch';
import type { LookwellSearch } from './lookwellApi';

/** Opens the search sheet, which shows what is found. */
export const openSmartSearch = (search: LookwellSearch) => (dispatch: AppDispatch) => {
  void dispatch(getSmartSearch(search));
  dispatch(setSmartSearchVisibility(true));
};
