import type { LookwellResult, RecentSearch } from '@/api/records/lookwell';
import type { ActionOf } from './ActionOf';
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
import type * as smartSearchActions from './smartSearchActions';

/** The guided search under way in the search sheet. It is not saved. */
export interface SmartSearchState {
  query: LookwellResult['query'] | null;
  result: LookwellResult['result'] | null;
  /** As typed. */
  term: string | null;
  fetching: boolean;
  fetched: boolean;
  error: boolean;
  visible: boolean;
  /**
   * True after a search for a text or a photo, false after a chosen option. While it is true, the sheet
   * offers another photo if it didn't recognise the last one, and ignores a term that is too short.
   */
  showRetryUploadButton: boolean;
  /** Not saved. Read `manualSearchList` of the user state instead. */
  manualSearchList: RecentSearch[];
}

export const initialState: SmartSearchState = {
  query: null,
  result: null,
  term: null,
  fetching: false,
  fetched: false,
  error: false,
  visible: false,
  showRetryUploadButton: false,
  manualSearchList: [],
};

export function smartSearchReducer(
  state = initialState,
  action: ActionOf<typeof smartSearchActions>,
): SmartSearchState {
  switch (action.type) {
    case GET_SMART_SEARCH_ATTEMPT:
      return { ...state, fetching: true, fetched: false, error: false, visible: true };
    case GET_SMART_SEARCH_SUCCESS: {
      const { query, result } = action.payload;
      // A new object each time, even for a replayed response: the sheet handles each object only once.
      const reply = { query, result: { ...result } };
      return { ...state, ...reply, fetching: false, fetched: true, error: false };
    }
    case GET_SMART_SEARCH_ERROR: {
      // If the sheet was closed meanwhile, nobody waits for the search: don't report an error.
      const error = state.visible;
      return { ...state, fetching: false, fetched: false, error, visible: false };
    }
    case SET_SMART_SEARCH_TERM:
      return { ...state, term: action.term };
    case SET_SMART_SEARCH_VISIBILITY:
      return { ...state, visible: action.visible, error: false };
    case SET_RETRY_UPLOAD_BUTTON:
      return { ...state, showRetryUploadButton: action.showRetryUploadButton };
    case SET_MANUAL_SEARCH_LIST:
      return { ...state, manualSearchList: action.list };
    case CLEAR_SMART_SEARCH:
      return { ...initialState, manualSearchList: state.manualSearchList };
    default:
      return state;
  }
}
