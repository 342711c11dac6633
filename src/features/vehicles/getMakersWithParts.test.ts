/*
 * Checks that the headings, which have negative ids, stay only while a featured maker is left:
 * Tata is featured and listed twice, Kia is not.
 */
import { getMakersWithParts } from './getMakersWithParts';

const popular = { id: -1, name: 'Popular carmakers' };
const all = { id: -2, name: 'Carmakers in alphabetical order' };
const kia = { id: 1, name: 'Kia' };
const tata = { id: 2, name: 'Tata' };
const rows = [popular, { ...tata, isFeatured: true }, all, kia, tata];

test('without a popular maker the list needs no headings', () => {
  expect(getMakersWithParts(rows, [kia])).toEqual([kia]);
  expect(getMakersWithParts(rows, [tata])).toEqual([popular, rows[1], all, tata]);
});
