import { FRESH_REQUEST } from '@/api/freshRequest';
import { devConsoleLog } from '@/app/devConsoleLog';
import { showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import {
  getSmartSearchAttempt,
  getSmartSearchError,
  getSmartSearchSuccess,
  setRetryUploadButton,
  setSmartSearchTerm,
} from '@/store/smartSearchActions';
import { lookwellApi, type LookwellSearch } from './lookwellApi';

/**
 * Searches for the search sheet, which comes up with it. The car that the sheet knows is kept unless
 * the search names another. Does nothing while a search is under way, and never fails.
 */
export const getSmartSearch =
  (search: LookwellSearch): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { query, fetching } = getState().smartSearch;
    const { action, term } = search;
    const knownVehicle = Number(query?.vehicle) > 0 ? query?.vehicle : undefined;
    devConsoleLog('[smartSearch/getSmartSearch] Get lookwell data...');
    if (fetching) return;

    dispatch(getSmartSearchAttempt());
    dispatch(setRetryUploadButton(!action));
    if (!action && term) dispatch(setSmartSearchTerm(term));

    const { data, error } = await dispatch(
      lookwellApi.endpoints.getLookwell.initiate(
        { ...search, vehicle: search.vehicle || knownVehicle },
        FRESH_REQUEST,
      ),
    );
    if (data) {
      dispatch(getSmartSearchSuccess(data));
      return;
    }
    devConsoleLog('[smartSearch/getSmartSearch] Error', error);
    dispatch(getSmartSearchError());
    if (error && 'originalStatus' in error && Number(error.originalStatus) >= 500) {
      const message = 'Service temporarily unavailable. Try again later';
      dispatch(showTimeoutAlert({ type: 'error', message }));
    }
  };
