import { SET_GOOGLE_ERROR, SET_GOOGLE_UNAVAILABLE } from './actionTypes';

/** The places service refused a request: its key, its quota or the request itself. */
export const setGooglePlacesError = (payload: boolean) => ({ type: SET_GOOGLE_ERROR, payload });

/** The places service could not be reached. */
export const setGooglePlacesUnavailable = (payload: boolean) => ({
  type: SET_GOOGLE_UNAVAILABLE,
  payload,
});
