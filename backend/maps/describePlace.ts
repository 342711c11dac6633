/*
 * Describes a place's address as typed parts and as one line. The first piece of the street counts
 * as the route, further pieces after a comma as sublocalities.
 */
import type { MapPlace } from '../seeds/mapPlaces';

export interface AddressPart {
  name: string;
  short: string;
  types: string[];
}

/** The parts of a place's address, in the order in which they stand in it. */
export function getAddressParts({ street, city, state, country, pin }: MapPlace): AddressPart[] {
  const part = (name: string, type: string, short = name) => ({ name, short, types: [type] });
  return [
    ...street.split(', ').map((name, index) => part(name, index === 0 ? 'route' : 'sublocality')),
    part(city, 'locality'),
    part(state, 'administrative_area_level_1'),
    part(country.name, 'country', country.code),
    ...(pin ? [part(pin, 'postal_code')] : []),
  ];
}

/**
 * Trimming removes the space that a missing PIN would leave before the comma.
 */
export const getFullAddress = ({ street, city, state, country, pin = '' }: MapPlace) =>
  `${street}, ${city}, ${`${state} ${pin}`.trim()}, ${country.name}`;
