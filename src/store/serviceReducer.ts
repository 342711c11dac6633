import type { ActionOf } from './ActionOf';
import { SET_GOOGLE_ERROR, SET_GOOGLE_UNAVAILABLE } from './actionTypes';
import type * as serviceActions from './serviceActions';

/** While one of these flags is set, the address forms don't offer the map. Each start clears both. */
export interface ServiceState {
  isGooglePlacesError: boolean;
  isGooglePlacesUnavailable: boolean;
}

export const initialState: ServiceState = {
  isGooglePlacesError: false,
  isGooglePlacesUnavailable: false,
};

export function serviceReducer(
  state = initialState,
  action: ActionOf<typeof serviceActions>,
): ServiceState {
  switch (action.type) {
    case SET_GOOGLE_ERROR:
      return { ...state, isGooglePlacesError: action.payload };
    case SET_GOOGLE_UNAVAILABLE:
      return { ...state, isGooglePlacesUnavailable: action.payload };
    default:
      return state;
  }
}

export const selectServiceState = (state: { service: ServiceState }) => state.service;
