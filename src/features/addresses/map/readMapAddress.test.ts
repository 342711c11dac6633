/*
 * Checks how a found address is reduced to the street, town and PIN of a form, in both formats
 * that Google's services use. Characters are filtered with the real `ADDRESS` pattern, so a change
 * to that pattern can alter the results here.
 */
import type { PlaceAddress } from '@/api/records/places';
import { ADDRESS } from '@/ui/ValidationPatterns';
import { readMapAddress } from './readMapAddress';

/**
 * Each part is a pair of type and name, and their order is the order in which `readMapAddress`
 * handles them.
 */
const place = (formattedAddress: string, ...parts: [string, string][]): PlaceAddress => ({
  formattedAddress,
  addressComponents: parts.map(([type, name]) => ({ name, shortName: name, types: [type] })),
  coordinate: { latitude: 0, longitude: 0 },
});

const STATE = 'administrative_area_level_1';

// In the Goa case, the PIN goes first, leaving `4 Goa Road, Panaji, Goa `. Cutting at the last
// `Goa` then spares the street, and trimming removes the final comma.
test.each([
  [
    'state, PIN and country are left out of the address',
    place(
      '12, MG Road, Bengaluru, Karnataka 560001, India',
      [STATE, 'Karnataka'],
      ['postal_code', '560001'],
    ),
    { address: '12, MG Road, Bengaluru', pin: '560001' },
  ],
  [
    'a street named after its state keeps its name',
    place('4 Goa Road, Panaji, Goa 403001, India', ['postal_code', '403001'], [STATE, 'Goa']),
    { address: '4 Goa Road, Panaji', pin: '403001' },
  ],
  [
    'a plus code is left out',
    place('2HFQ+F9, Sector 5-B, Noida, India', ['plus_code', '2HFQ+F9'], ['country', 'India']),
    { address: 'Sector 5-B, Noida, India', pin: undefined },
  ],
  [
    'characters that no address may hold are dropped, but a long dash becomes a short one',
    place('Flat #3 & 4, 14–16 पथ Rd!, Pune', ['locality', 'Pune']),
    { address: 'Flat #3 & 4, 14-16  Rd, Pune', pin: undefined },
  ],
  ['without components the address is empty', place('Somewhere'), { address: '', pin: undefined }],
])('%s', (_what, found, expected) => {
  // `toEqual` treats an undefined `pin` like a missing one.
  expect(readMapAddress(found, ADDRESS)).toEqual(expected);
});

test('an address in the Geocoding API’s format is read, too', () => {
  const found = {
    formatted_address: 'MG Road, Pune, Maharashtra 411001, India',
    address_components: [{ long_name: 'Maharashtra', short_name: 'MH', types: [STATE] }],
    geometry: { location: { lat: 0, lng: 0 } },
  };
  // The cut at `Maharashtra` also removes the PIN after it, but `pin` stays undefined because no
  // component has the type `postal_code`.
  expect(readMapAddress(found, ADDRESS)).toEqual({ address: 'MG Road, Pune' });
});
