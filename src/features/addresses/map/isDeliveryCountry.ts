import type { GeolocationResult } from '@/api/records/places';
import { settings } from '@/config/settings';
import { getAddressComponents } from './mapAddress';

/** Test builds also accept the countries where the developers and testers are. */
const getCountries = () => (settings.ENV === 'production' ? ['in'] : ['in', 'ua', 'us']);

/** Whether the shop delivers to the country of an address. */
export const isDeliveryCountry = (address: GeolocationResult): boolean =>
  getAddressComponents(address).some(
    ({ shortName, types }) =>
      types.includes('country') && getCountries().includes(shortName.toLowerCase()),
  );
