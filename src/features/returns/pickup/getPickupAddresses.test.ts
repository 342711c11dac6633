/*
 * Tests how saved addresses and those of earlier deliveries are merged into one list. The two
 * fixtures describe the same place in different spellings, so that the tests can show which
 * differences are ignored and which make a separate address.
 */
import type { CustomerAddress } from '@/api/records/customer';
import type { OrderAddress } from '@/api/records/orders';
import type { ReturnsPackage } from '../ReturnsPackage';
import { getPickupAddresses } from './getPickupAddresses';

const kerala = { name: 'Kerala', abbr: 'KL' };
const states = [{ ...kerala, id: 'Kerala' }];

const saved: CustomerAddress = {
  id: 1,
  type: 'shipping',
  first_name: 'Asha',
  last_name: 'Nair',
  phone: '9847012345',
  address: '14  Marine Drive',
  city: 'Kochi',
  state: 'Kerala',
  pin: 682031,
};
/**
 * Equals `saved` apart from letter case, a trailing space, the double space in the street and a
 * PIN that is text, not a number.
 */
const delivered: OrderAddress = {
  contactFirstName: 'asha ',
  contactLastName: 'NAIR',
  contactPhone: '9847012345',
  addressLine: '14 Marine Drive',
  cityName: 'Kochi',
  state: { name: 'KERALA', abbr: '' },
  pin: '682031',
  title: 'Home',
  geoLocation: { latitude: 10, longitude: 76 },
};
const packageOf = (...addresses: OrderAddress[]) =>
  ({ items: addresses.map((address) => ({ address })) }) as ReturnsPackage;

test('the address of a delivery is offered once, and not at all if it is saved already', () => {
  const office = { ...delivered, addressLine: '7 Residency Road' };
  const offered = getPickupAddresses([saved], states, [
    packageOf(delivered, office),
    packageOf(office),
  ]);
  // The saved spelling is kept, and the office appears once although both packages contain it.
  expect(offered.map(({ addressLine }) => addressLine)).toEqual([
    '14  Marine Drive',
    '7 Residency Road',
  ]);
  // The abbreviation comes from the list of states.
  expect(offered[0]?.state).toEqual(kerala);
  expect(offered[1]).not.toHaveProperty('geoLocation');
});

test.each<[keyof OrderAddress, string]>([
  ['pin', '682032'],
  ['contactPhone', '9847012346'],
  ['cityName', 'Kollam'],
  ['contactFirstName', 'Meera'],
  ['contactLastName', 'Iyer'],
])('another %s makes another address', (field, value) => {
  // One changed field is enough: the saved address and this one are both offered.
  const other = packageOf({ ...delivered, [field]: value });
  expect(getPickupAddresses([saved], states, [other])).toHaveLength(2);
});
