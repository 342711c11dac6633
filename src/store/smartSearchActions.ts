import type { LookwellResult, RecentSearch } from '@/api/records/lookwell';
import {
  CLEAR_SMART_SEARCH,
  GET_SMART_SEARCH_ATTEMPT,
  GET_SMART_SEARCH_ERROR,
  GET_SMART_SEARCH_SUCCESS,
  SET_MANUAL_SEARCH_LIST,
  SET_RETRY_UPLOAD_BUTTON,
  SET_SMART_SEARCH_TERM,
  SET_SMART_SEARCH_VISIBILITY,
} from './actionTypes';

/** Also shows the search sheet. */
export const getSmartSearchAttempt = () => ({ type: GET_SMART_SEARCH_ATTEMPT });

/** Also replays the response that was saved with a recent search. */
export const getSmartSearchSuccess = (payload: LookwellResult) => ({
  type: GET_SMART_SEARCH_SUCCESS,
  payload,
});

/** Also hides the search sheet. */
export const getSmartSearchError = () => ({ type: GET_SMART_SEARCH_ERROR });

/** Recent searches stay. */
export const clearSmartSearch = () => ({ type: CLEAR_SMART_SEARCH });

export const setSmartSearchTerm = (term: string | null) => ({ type: SET_SMART_SEARCH_TERM, term });

export const setRetryUploadButton = (showRetryUploadButton: boolean) => ({
  type: SET_RETRY_UPLOAD_BUTTON,
  showRetryUploadButton,
});

export const setSmartSearchVisibility = (visible: boolean) => ({
  type: SET_SMART_SEARCH_VISIBILITY,
  visible,
});

/** Replaces the recent searches, newest first. */
export const setManualSearchList = (list: RecentSearch[]) => ({
  type: SET_MANUAL_SEARCH_LIST,
  list,
});
