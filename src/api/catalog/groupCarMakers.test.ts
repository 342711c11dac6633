/*
 * Checks how a flat list of makers becomes a list with headings and a second list of those with a
 * `vin_url`.
 */
import type { CarMakerReply } from '../records/vehicles';
import { groupCarMakers } from './groupCarMakers';

const maker = (id: number, name: string, is_featured = false, vin_url?: string): CarMakerReply => ({
  id,
  name,
  slug: name.toLowerCase(),
  is_featured,
  vin_url,
});

const tata = maker(1, 'Tata', true, 'https://tata');
const audi = maker(2, 'Audi', false, 'https://audi');
const honda = maker(3, 'Honda', true);

test('popular makers come first, and again among all', () => {
  const { carMakers, carMakers_vin } = groupCarMakers([tata, audi, honda]);
  // Honda and Tata occur twice with the same id, and only the first entry has `isFeatured`, so an
  // id alone doesn't identify a row.
  expect(carMakers).toEqual([
    { id: -1, name: 'Popular carmakers' },
    { id: 3, name: 'Honda', isFeatured: true, slug: 'honda' },
    { id: 1, name: 'Tata', isFeatured: true, slug: 'tata' },
    { id: -2, name: 'Carmakers in alphabetical order' },
    { id: 2, name: 'Audi', slug: 'audi' },
    { id: 3, name: 'Honda', slug: 'honda' },
    { id: 1, name: 'Tata', slug: 'tata' },
  ]);
  // Unlike the list with headings, this one keeps the order of the input.
  expect(carMakers_vin).toEqual([tata, audi]);
});

test('without popular makers there is one heading, without makers none', () => {
  // Heading ids follow their position: the alphabetical heading was -2 above and is -1 when it
  // stands alone.
  expect(groupCarMakers([audi]).carMakers).toEqual([
    { id: -1, name: 'Carmakers in alphabetical order' },
    { id: 2, name: 'Audi', slug: 'audi' },
  ]);
  expect(groupCarMakers()).toEqual({ carMakers: [], carMakers_vin: [] });
});
