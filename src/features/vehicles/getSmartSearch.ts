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

/** The request whose response the sheet waits for, or the last one. */
let awaited: { abort: () => void } | undefined;

interface Options {
  /** Aborts a running search. Without this, the new search is dropped instead. */
  replacesRunning?: boolean;
}

/**
 * Sends a search and opens the search sheet. Keeps the car of the last search, unless the new one names
 * another. Never rejects: an error is shown as a toast.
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
    // Store the new text. If there is none, clear the text that a failed search has left for the next try.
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
    // The sheet was closed, which aborts the search: show no error.
    if (!getState().smartSearch.error) return;
    const isUnavailable = error && 'originalStatus' in error && Number(error.originalStatus) >= 500;
    const message = 'Service temporarily unavailable. Try again later';
    dispatch(showErrorText(isUnavailable ? message : Messages.requestError));
  };
