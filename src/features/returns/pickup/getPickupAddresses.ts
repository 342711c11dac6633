import type { CustomerAddress, StateListEntry } from '@/api/records/customer';
import type { OrderAddress } from '@/api/records/orders';
import type { ReturnsPackage } from '../ReturnsPackage';

const normalizeText = (text: unknown) =>
  String(text ?? '')
    .trim()
    .replace(/\s+/g, ' ')
    .toLowerCase();

const COMPARED = [
  'pin',
  'contactPhone',
  'cityName',
  'addressLine',
  'contactFirstName',
  'contactLastName',
] as const;

/** Whether two addresses have the same contact and place, apart from case and spaces. */
export const isIdenticalAddress = (one: OrderAddress, other: OrderAddress) =>
  COMPARED.every((field) => normalizeText(one[field]) === normalizeText(other[field]));

const toPickupAddress = (saved: CustomerAddress, states: StateListEntry[]): OrderAddress => {
  const state = states.find(({ name }) => name === saved.state);
  return {
    addressLine: saved.address,
    cityName: saved.city,
    contactFirstName: saved.first_name ?? '',
    contactLastName: saved.last_name ?? '',
    contactPhone: saved.phone ?? '',
    pin: saved.pin,
    state: state && { name: state.name, abbr: state.abbr },
    stateName: saved.state,
    title: saved.title,
  };
};

/**
 * The pickup addresses to choose from: the saved ones, and those that prepared items were delivered to.
 * Returns none if no address is saved.
 */
export function getPickupAddresses(
  saved: CustomerAddress[],
  states: StateListEntry[],
  packages: ReturnsPackage[],
): OrderAddress[] {
  if (saved.length === 0) return [];
  const addresses = saved.map((address) => toPickupAddress(address, states));
  for (const { address } of packages.flatMap(({ items }) => items)) {
    if (!address || addresses.some((known) => isIdenticalAddress(known, address))) continue;
    const { geoLocation: _place, ...facts } = address;
    addresses.push(facts);
  }
  return addresses;
}
