/*
 * Checks that `readPhoneNumber` brings different spellings of one number to the same result, and
 * gives null for text that isn't a valid number of the chosen country.
 */
import { readPhoneNumber } from './phoneNumber';

const ASHAS = { national: '9847012345', international: '+919847012345' };

// The first column only names the case. The Ukrainian row is a valid number, refused because its
// country isn't the default IN.
test.each([
  ['ten digits', '9847012345', ASHAS],
  ['the national form', '098470 12345', ASHAS],
  ['the international form', '+91 98470-12345', ASHAS],
  ['Hindi digits', '९८४७०१२३४५', ASHAS],
  ['a copy from an iPhone’s contacts', '\u202d+91 98470 12345\u202c', ASHAS],
  ['a digit too few', '984701234', null],
  ['a digit too many', '98470123456', null],
  ['a number that the plan lacks', '5551234567', null],
  ['a Ukrainian number', '+380501234567', null],
  ['a number within other text', 'call 9847012345', null],
  ['an e-mail address', '9847012345@tarvel.example', null],
  ['nothing', '', null],
])('%s: "%s" is read as %j', (_, text, number) => {
  expect(readPhoneNumber(text)).toEqual(number);
});

// The country is a condition, not just a hint for missing prefixes.
test('with the country UA, only Ukrainian numbers are read', () => {
  const number = { national: '501234567', international: '+380501234567' };
  expect(readPhoneNumber('501234567', 'UA')).toEqual(number);
  expect(readPhoneNumber('9847012345', 'UA')).toBeNull();
});
