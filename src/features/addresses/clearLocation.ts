import { setGeolocationResult } from '@/store/accountActions';

/** Forgets the place that was chosen on the map. */
export const clearLocation = () =>
  setGeolocationResult({
    geolocationResult: null,
    geolocationCoordinates: null,
    geolocationConfirmed: false,
  });
