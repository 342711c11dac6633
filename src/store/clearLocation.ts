import { setGeolocationResult } from './accountActions';

/** Forgets the place that was chosen on the map. */
export const clearLocation = () =>
  setGeolocationResult({
    geolocationResult: null,
    geolocationCoordinates: null,
    geolocationConfirmed: false,
  });
