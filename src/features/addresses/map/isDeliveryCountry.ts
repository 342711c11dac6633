import type { GeolocationResult } from '@/api/records/places';
import { settings } from '@/config/settings';
import { getAddressComponents } from './mapAddress';

/** Those who build and test the app do so from elsewhere too. */
const getCountries = () => (settings.ENV === 'production' ? ['in'] : ['in', 'ua', 'us']);

/** Whether an address lies where parcels can be sent to at all. */
export const isDeliveryCountry = (address: GeolocationResult): boolean =>
  getAddressComponents(address).some(
    ({ shortName, types }) =>
      types.includes('country') && getCountries().includes(shortName.toLowerCase()),
  );
