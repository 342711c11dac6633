/*
 * Checks how typed plates are cleaned up, down to blank and missing text.
 */
import { normalizeNumberPlate } from './normalizeNumberPlate';

test.each([
  [' dl 1aa-2345 ', 'DL1AA2345'],
  ['mh ', 'MH'],
  ['-', '-'],
  ['  ', ''],
  [undefined, ''],
])('%j is looked up as %j', (text, plate) => {
  expect(normalizeNumberPlate(text)).toBe(plate);
});
