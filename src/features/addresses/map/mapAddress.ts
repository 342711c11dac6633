import type { GeolocationResult } from '@/api/records/places';

// Google's services have different names for the same fields. These functions read both formats.

/** The whole address in one line. */
export const getFormattedAddress = (found: GeolocationResult): string =>
  'formattedAddress' in found ? found.formattedAddress : found.formatted_address;

interface AddressPart {
  name: string;
  shortName: string;
  types: string[];
}

export const getAddressComponents = (found: GeolocationResult): AddressPart[] =>
  'addressComponents' in found
    ? found.addressComponents
    : found.address_components.map(({ long_name, short_name, types }) => ({
        name: long_name,
        shortName: short_name,
        types,
      }));
