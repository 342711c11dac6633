import { push } from '@/api/navigationService';
import { showErrorText } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { selectServiceState, type ServiceState } from '@/store/serviceReducer';
import type { AddressesRoutes } from './routes';

export const GOOGLE_PLACES_ERROR_MESSAGE =
  'Service is currently not available. You can proceed without delivery location';

/** False after a failed request to Google. The forms then don't require a map location. */
export function selectHasPlaces(state: { service: ServiceState }): boolean {
  const { isGooglePlacesError, isGooglePlacesUnavailable } = selectServiceState(state);
  return !isGooglePlacesError && !isGooglePlacesUnavailable;
}

/** Opens the map to choose a location, or shows an error if Google is unavailable. */
export const openLocationPicker =
  (params: AddressesRoutes['LocationPicker']): AppThunk =>
  (dispatch, getState) => {
    if (selectHasPlaces(getState())) push('LocationPicker', params);
    else dispatch(showErrorText(GOOGLE_PLACES_ERROR_MESSAGE));
  };
