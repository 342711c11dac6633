import { push } from '@/api/navigationService';
import { showErrorText } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { selectServiceState, type ServiceState } from '@/store/serviceReducer';
import type { AddressesRoutes } from './routes';

export const GOOGLE_PLACES_ERROR_MESSAGE =
  'Service is currently not available. You can proceed without delivery location';

/** Whether Google has answered so far. Where it hasn't, the forms do without a place on the map. */
export function selectHasPlaces(state: { service: ServiceState }): boolean {
  const { isGooglePlacesError, isGooglePlacesUnavailable } = selectServiceState(state);
  return !isGooglePlacesError && !isGooglePlacesUnavailable;
}

/** Lets her choose a place on the map, or tells her that she can't for now. */
export const openLocationPicker =
  (params: AddressesRoutes['LocationPicker']): AppThunk =>
  (dispatch, getState) => {
    if (selectHasPlaces(getState())) push('LocationPicker', params);
    else dispatch(showErrorText(GOOGLE_PLACES_ERROR_MESSAGE));
  };
