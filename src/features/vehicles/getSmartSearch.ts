import { FORCE_REFETCH } from '@/api/forceRefetch';
import { devConsoleLog } from '@/config/devConsoleLog';
import { Messages } from '@/config/Messages';
import { showErrorText } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import {
  getSmartSearchAttempt,
  getSmartSearchError,
  getSmartSearchSuccess,
  setRetryUploadButton,
  setSmartSearchTerm,
} from '@/store/smartSearchActions';
import { lookwellApi, type LookwellSearch } from './lookwellApi';

/** The request whose answer the sheet waits for, or the last one that it has waited for. */
let awaited: { abort: () => void } | undefined;

interface Options {
  /** Takes the place of a search that is under way, in place of being dropped. */
  replacesRunning?: boolean;
}

/**
 * Searches for the search sheet, which comes up with it. The car that the sheet knows is kept unless
 * the search names another. Does nothing while a search is under way, and never fails.
 */
export const getSmartSearch =
  (search: LookwellSearch, { replacesRunning = false }: Options = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { query, fetching, error: hasFailed } = getState().smartSearch;
    const { action, term } = search;
    devConsoleLog('[smartSearch/getSmartSearch] Get lookwell data...');
    if (fetching) {
      if (!replacesRunning) return;
      awaited?.abort();
    }

    dispatch(getSmartSearchAttempt());
    dispatch(setRetryUploadButton(!action));
    // The words of a search that has failed wait for another try with words, and belong to no other.
    if (!action && (term || hasFailed)) dispatch(setSmartSearchTerm(term || null));

    const request = dispatch(
      lookwellApi.endpoints.getLookwell.initiate(
        { ...search, vehicle: search.vehicle || query?.vehicle },
        FORCE_REFETCH,
      ),
    );
    awaited = request;
    const { data, error } = await request;
    if (awaited !== request) return;
    if (data) {
      dispatch(getSmartSearchSuccess(data));
      return;
    }
    devConsoleLog('[smartSearch/getSmartSearch] Error', error);
    dispatch(getSmartSearchError());
    // She has closed the sheet, and with it given up the search.
    if (!getState().smartSearch.error) return;
    const isUnavailable = error && 'originalStatus' in error && Number(error.originalStatus) >= 500;
    const message = 'Service temporarily unavailable. Try again later';
    dispatch(showErrorText(isUnavailable ? message : Messages.requestError));
  };
