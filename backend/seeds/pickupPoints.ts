/*
 * Turns a short table of collection points into the records of the checkout API. The ids aren't
 * written down but counted from the order of the rows, starting at 1. A row of any state but Delhi
 * gets Bengaluru as its city.
 */
import type { PickupPoint } from '../../src/api/records/checkout';

type PointSeed = [
  name: string,
  state: string,
  pin: number,
  addressLine: string,
  latitude: number,
  longitude: number,
  hasPhoto: boolean,
];

/**
 * Add new points at the end. Sellers refer to them by number, so `[3]` means Residency Road for as
 * long as that row stays third.
 */
const SEEDS: PointSeed[] = [
  ['Karol Bagh', 'Delhi', 110005, 'Shop 4, Naiwala Gali, Karol Bagh', 28.6519, 77.1909, true],
  ['Okhla', 'Delhi', 110020, '22 Okhla Estate Marg, Phase 3', 28.5503, 77.2719, false],
  [
    'Residency Road',
    'Karnataka',
    560025,
    '7 Residency Road, Shanthala Nagar',
    12.9698,
    77.6068,
    true,
  ],
];

/** Where parts can be collected. Sellers name the points by their ids. */
export const PICKUP_POINTS: PickupPoint[] = SEEDS.map(
  ([name, state, pin, addressLine, latitude, longitude, hasPhoto], index) => ({
    id: index + 1,
    name,
    address: {
      pin,
      addressLine,
      cityName: state === 'Delhi' ? 'New Delhi' : 'Bengaluru',
      state: { name: state },
    },
    location: { latitude, longitude },
    businessHours: 'Monday to Saturday, 10:00 to 19:00',
    photo: hasPhoto ? 'kiosk/shop.svg' : '',
  }),
);
